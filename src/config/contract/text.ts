/** Kinds of arguments for the texts that the server sends. */
export enum ArgumentKind {
  Plain = 0,
  /** A text id. */
  Text = 1,
  Goods = 2,
  Name = 3,
  Number = 4,
  /** A point in time, in server seconds. */
  Time = 5,
  /** A duration in seconds. */
  TimeLeft = 6,
}
