import { percent } from "../../../base/numbers"
import type { ActivityType } from "../../../config/contract/activities"
import { shareOf } from "../../shared/ladder/lineOf"
import { prizesOf } from "../draw/DrawDefine"
import type { Prize } from "./EventRatesView"

/** The quality of the grand prize whose goods players may choose. */
export const CHOSEN = 5

/** The prizes that the player can still draw: limited ones disappear once they are used up. */
export function drawablePrizes(type: ActivityType): Prize[] {
  const { get_drop } = ISN("HorseCarnivalDataCache").getInfo(type)
  return prizesOf(type).filter(({ id, num }) => !num || (get_drop.get(id) ?? 0) < num)
}

/** The chance of some prizes among all prizes of a pool: "3.13%". */
export function chanceOf(prizes: readonly Prize[], pool: readonly Prize[]): string {
  const weigh = (rows: readonly Prize[]) => rows.reduce((sum, { weight }) => sum + weight, 0)
  return percent((shareOf(weigh(prizes), weigh(pool)) * 100).toFixed(2))
}
