/** What a red dot shows besides itself. */
export enum RedPointType {
  Dot = 1,
  Num = 2,
  /** Shown like `Num`. */
  NumDot = 3,
}
