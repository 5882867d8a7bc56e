import { Texts } from "../build/generated/texts"
import { DAY, HOUR, MINUTE } from "../src/base/seconds"
import { ActivityState, type ActivityType } from "../src/config/contract/activities"
import { editionsOf, stateOf } from "./activities"
import type { Player } from "./Player"
import { Refusal, refuse, refuseWith, textOf } from "./refuse"

/** Lengths of the units in seconds, and their abbreviations. */
const units = [
  [DAY, Texts.DayLetter],
  [HOUR, Texts.HourLetter],
  [MINUTE, Texts.MinuteLetter],
] as const

/** If an event isn't open, sends the reason and the remaining time to the player, and returns true. */
export function refuseIfShut(player: Player, type: ActivityType): boolean {
  const { world } = player
  const edition = editionsOf(world)[type]
  const state = edition && stateOf(edition, world.seconds())
  if (state === ActivityState.Open) return false
  if (!edition) refuse(player, Refusal.NotOpen)
  else if (state !== ActivityState.Preview) refuseWith(player, Texts.TimeIsUp)
  else refuseWith(player, Texts.BeginsIn, durationText(player, edition.open - world.seconds()))
  return true
}

/** Formats a duration in its largest unit and the next smaller one: "2d 5h", "23h" or "1m". */
function durationText(player: Player, seconds: number): string {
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
