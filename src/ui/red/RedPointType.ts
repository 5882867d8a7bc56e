/** Whether a red dot shows a number. */
export enum RedPointType {
  Dot = 1,
  Num = 2,
  /** Shown like `Num`. */
  NumDot = 3,
}
