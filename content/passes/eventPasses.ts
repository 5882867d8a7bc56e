/** What brings an event's pass its experience, and which pass: guests are ranked by it. A new event writes its line here. */
export const passItems: readonly (readonly [gtid: number, pass: number])[] = [
  [1042, 6],
  [1057, 8],
  [1060, 11],
  [1913, 15],
  [1146, 30],
  [1153, 31],
]
/** Passes whose goods count as soon as somebody holds them, without ranks. */
export const countedAtOnce: typeof passItems = [[1036, 5]]
