import { registerComponent, withValues } from "./Component"

export interface ButtonValues {
  /** Off, it answers no taps. */
  interactable: boolean
  /** Grey like what hangs below it. It answers all the same. */
  grey: boolean
  /** How far it goes down while it is pressed. */
  sink: number
  /** The path of the picture its sprite shows while it is pressed; "" the same. */
  pressedPicture: string
}

/** Tells `NodeEvent.Click` on its node when it is pressed and released inside. */
export class Button extends withValues<ButtonValues>({
  interactable: true,
  grey: false,
  sink: 5,
  pressedPicture: "",
}) {}

declare module "./Component" {
  interface ComponentNames {
    Button: Button
  }
}
registerComponent("Button", Button)
