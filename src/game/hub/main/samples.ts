import { startNow } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"
import { ActivityType } from "../../../config/contract/activities"
import { prepare as dress } from "../../hero/equip/samples"
import { prepare as ride } from "../../hero/mount/samples"
import { prepare as takePets } from "../../hero/pet/samples"
import { prepare as learn } from "../../hero/skill/samples"
import { prepare as spreadWings } from "../../hero/wing/samples"

export const samples = {
  /** Already open when the game has started. */
  MainView: () => {},
  MainSheetView: ["right"],
  ActivityOpenListView: [],
}

/** Gives the hero equipment, skills, pets, wings and a mount, and starts two events. */
export function prepare(player: Player): void {
  for (const grow of [dress, learn, takePets, spreadWings, ride]) grow(player)
  player.data("mainChapter").part = 126
  const { world } = player
  startNow(world, ActivityType.Mining, 7)
  startNow(world, ActivityType.Monopoly, 7)
}
