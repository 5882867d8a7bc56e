import type { Player } from "../../../../world/Player"
import { ActivityType } from "../../../config/contract/activities"
import { prepare as dress } from "../../hero/equip/samples"

export const samples = { WeeklyCardView: [], WeeklyCardGainInfoView: [] }

/** Gives the hero equipment, and starts the weekly card's event with a bought card. */
export function prepare(player: Player): void {
  dress(player)
  player.world.command(player, "event 2003 7")
  player.edition("weekCard", ActivityType.WeeklyCard).claimed = {}
}
