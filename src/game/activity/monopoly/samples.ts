/*
 * Supplies example arguments for opening the event's windows, and brings a player into a state in
 * which they have something to show.
 */
import { startIfClosed } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"
import { ActivityType } from "../../../config/contract/activities"

const coins = { gtid: 1401, num: 120, type: 0 }

/**
 * Each list follows the `openArgs` of its view. The index of the roulette counts from 1, so 12
 * lights up the last segment, `part11`. Three tries let the police window accept a roll.
 */
export const samples = {
  ActivityMonopolyView: [],
  MonopolyLuckyEventView: [1, coins],
  MonopolyBadEventView: [2, coins],
  MonopolyPrisonView: [3],
  MonopolyTaxView: [5],
  MonopolyPoliceView: [{ id: 4, times: 3 }],
  MonopolyDoubleCardView: [],
  MonopolyStoreView: [ActivityType.Monopoly],
  MonopolyTaskView: [ActivityType.Monopoly],
  MonopolyGiftView: [ActivityType.Monopoly],
  MonopolyRouletteView: [{ id: 6, times: 0 }, 12],
}

/** Gives the player four laps, grown cities and some coins. */
export function prepare(player: Player): void {
  startIfClosed(player.world, ActivityType.Monopoly, 7)
  player.world.command(player, "town 4")
  player.edition("monopoly", ActivityType.Monopoly).earned = 240
  player.saved.goods[1401] = 360
}
