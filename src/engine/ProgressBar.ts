import { registerComponent, withValues } from "./Component"

export interface ProgressBarValues {
  /** 0 to 1. */
  progress: number
  /** The path below its node of the piece that grows. One with a filled sprite is filled, any other gets longer. */
  bar: string
  vertical: boolean
  /** Grows from the right, or from the top. */
  reverse: boolean
  /** The piece's full length; 0: its length in the prefab. */
  length: number
}

/** Shows how far something has come. */
export class ProgressBar extends withValues<ProgressBarValues>({
  progress: 0,
  bar: "bar",
  vertical: false,
  reverse: false,
  length: 0,
}) {}

declare module "./Component" {
  interface ComponentNames {
    ProgressBar: ProgressBar
  }
}
registerComponent("ProgressBar", ProgressBar)
