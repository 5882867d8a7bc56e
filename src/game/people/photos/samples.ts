import type { Player } from "../../../../world/Player"
import { update } from "../../../base/update"

export const samples = {
  PlayerCustomeHeadView: () => {
    // The player has seen that the pictures are approved.
    ISN("CustomeHeadDataCache").SendCheckRed()
    return []
  },
}

/** One picture in use, and one that can be used. */
export function prepare(player: Player): void {
  player.data("role").headUrl = "photos/maple.jpg"
  update(player.data("photos"), {
    lastId: 2,
    photos: [
      { id: 1, pos: 1, url: "photos/maple.jpg", state: 1 },
      { id: 2, pos: 2, url: "photos/hill.jpg", state: 1 },
    ],
  })
}
