/** The items that give experience for the pass of an event. These passes have rankings, in which bots take part. */
export const passItems: readonly (readonly [gtid: number, pass: number])[] = [
  [1042, 6],
  [1057, 8],
  [1060, 11],
  [1913, 15],
  [1146, 30],
  [1153, 31],
]
/** The same for passes without rankings, whose items are converted to experience as soon as a player gets them. */
export const countedAtOnce: typeof passItems = [[1036, 5]]
/** The most experience that a bot gets per day, by pass. Busy players who don't pay get about two thirds of it. */
export const goodDays: Readonly<Record<number, number>> = { 6: 350, 8: 115, 11: 140, 15: 105, 30: 165, 31: 125 }
