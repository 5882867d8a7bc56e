import { Texts } from "../build/generated/texts"
import { DAY, HOUR, MINUTE } from "../src/base/seconds"
import { ActivityState, type ActivityType } from "../src/config/contract/activities"
import { editionsOf, stateOf } from "./activities"
import type { Player } from "./Player"
import { Refusal, refuse, refuseWith, textOf } from "./refuse"

/** "d", "h" and "m", with their seconds. */
const units = [
  [DAY, Texts.DayLetter],
  [HOUR, Texts.HourLetter],
  [MINUTE, Texts.MinuteLetter],
] as const

/** When an event doesn't run now, tells the player why and how long to wait, and returns true. */
export function refuseIfShut(player: Player, type: ActivityType): boolean {
  const { world } = player
  const edition = editionsOf(world)[type]
  const state = edition && stateOf(edition, world.seconds())
  if (state === ActivityState.Open) return false
  if (!edition) refuse(player, Refusal.NotOpen)
  else if (state !== ActivityState.Preview) refuseWith(player, Texts.TimeIsUp)
  else refuseWith(player, Texts.BeginsIn, timeFor(player, edition.open - world.seconds()))
  return true
}

/** "2d 5h", "23h" or "1m": by the largest unit that it fills, and the next. */
function timeFor(player: Player, seconds: number): string {
  const first = units.findIndex(([length]) => seconds >= length)
  const shown = first < 0 ? units.slice(-1) : units.slice(first, first + 2)
  let left = Math.max(seconds, units.at(-1)![0])
  const parts = shown.map(([length, name]) => {
    const count = Math.floor(left / length)
    left -= count * length
    return count ? `${count}${textOf(player, name)}` : ""
  })
  return parts.join(" ").trim()
}
