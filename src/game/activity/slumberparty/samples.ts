import { startIfClosed } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"
import { update } from "../../../base/update"
import { ActivityType } from "../../../config/contract/activities"

export const samples = {
  SlumberPartyView: [],
  SlumberPartyGiftView: [ActivityType.OpenGaCha],
  SlumberPartyStoreView: [ActivityType.OpenGaCha],
  SlumberPartyFightView: [],
}

/** Opens the party. The wheel has been turned 24 times, and two of the rewards for that are claimed. */
export function prepare(player: Player): void {
  startIfClosed(player.world, ActivityType.OpenGaCha, 11)
  update(player.saved.goods, { 1028: 24, 1029: 140, 1030: 35 })
  const wheel = player.edition("drawPools", ActivityType.OpenGaCha)
  update(wheel, { count: 24, since: 24, paid: [1, 2].map(step => ActivityType.OpenGaCha * 100 + step) })
  update(player.edition("pillows", ActivityType.SlumberFight), {
    times: 23,
    paid: { 1: [5], 2: [] },
  })
}
