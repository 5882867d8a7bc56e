/*
 * Remembers which round or day of something the player has already seen, as one stored string per
 * name. A name counts as new while its string differs from the current one, and marking overwrites
 * it. Round and day marks share the same keys, so they need different names.
 */
import type { ActivityType } from "../../../config/contract/activities"
import { StorageUtil } from "../../../core/util/StorageUtil"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { heroKey } from "../../shared/heroKey"
import { dateIn, type Zone } from "./dates"

function roundOf(type: ActivityType): string {
  const { id, round } = ISN("ActivityDataCache").GetActivityInfo(type) ?? {}
  // Id 12 in round 3 gives `12#3`.
  return id === undefined ? "" : `${id}#${round}`
}

/** Whether the player hasn't seen this round of an activity yet. See `markRound`. */
export function isRoundNew(name: string, type: ActivityType): boolean {
  const round = roundOf(type)
  // Without activity info, nothing is new, and `markRound` stores nothing.
  return !!round && StorageUtil.get(heroKey(name), false) !== round
}

export function markRound(name: string, type: ActivityType): void {
  const round = roundOf(type)
  if (round) StorageUtil.set(heroKey(name), round)
}

function today(zone: Zone): string {
  const { year, month, day } = dateIn(zone, TimeUtil.serverTime)
  return `#${year}#${month}#${day}`
}

export function isDayNew(name: string, zone: Zone): boolean {
  return StorageUtil.get(heroKey(name), false) !== today(zone)
}

export function markDay(name: string, zone: Zone): void {
  StorageUtil.set(heroKey(name), today(zone))
}
