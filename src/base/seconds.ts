/** Lengths of time, in the seconds that the server and the tables count in. */
export const MINUTE = 60
export const HOUR = 60 * MINUTE
export const DAY = 24 * HOUR
export const WEEK = 7 * DAY

/** How long after midnight a time of day is. */
export function sinceMidnight([hour, minute, second]: readonly [hour: number, minute: number, second: number]): number {
  return hour * HOUR + minute * MINUTE + second
}
