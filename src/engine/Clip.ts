import { registerComponent, withValues } from "./Component"

export interface ClipValues {
  /** The motion it plays when none is named. */
  clip: string
  playOnLoad: boolean
}

/** Moves its node by one of a few named motions: "drop", "pop", "shake" … */
export class Clip extends withValues<ClipValues>({ clip: "drop", playOnLoad: false }) {
  /** `sample` shows its first moment at once. */
  play(_clip = this.clip, _sample = false): void {}
}

declare module "./Component" {
  interface ComponentNames {
    Clip: Clip
  }
}
registerComponent("Clip", Clip)
