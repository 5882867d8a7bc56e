import { registerComponent, withValues } from "./Component"

export interface SliderValues {
  /** 0 to 1. */
  progress: number
  vertical: boolean
  interactable: boolean
  /** The path below its node of the knob that the player moves. */
  handle: string
}

/** A value that the player sets by sliding a knob. */
export class Slider extends withValues<SliderValues>({
  progress: 0,
  vertical: false,
  interactable: true,
  handle: "Handle",
}) {}

declare module "./Component" {
  interface ComponentNames {
    Slider: Slider
  }
}
registerComponent("Slider", Slider)
