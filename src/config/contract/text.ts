/** What the arguments of a text from the server are. */
export enum ArgumentKind {
  Plain = 0,
  /** By its number. */
  Text = 1,
  Goods = 2,
  Name = 3,
  Number = 4,
  /** Server seconds. */
  Time = 5,
  /** Seconds. */
  TimeLeft = 6,
}
