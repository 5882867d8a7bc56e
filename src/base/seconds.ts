/** Durations in seconds, the unit of the server and the tables. */
export const MINUTE = 60
export const HOUR = 60 * MINUTE
export const DAY = 24 * HOUR
export const WEEK = 7 * DAY

/** Returns the seconds from midnight to a time of day. */
export function sinceMidnight([hour, minute, second]: readonly [hour: number, minute: number, second: number]): number {
  return hour * HOUR + minute * MINUTE + second
}
