import { registerComponent, withValues } from "./Component"

export interface ToggleValues {
  isOn: boolean
  interactable: boolean
  /** The path below its node of what shows only while it is on, and only while it is off. */
  onNode: string
  offNode: string
}

/** A switch. Below a node with a `ToggleGroup` one switches the others off. */
export class Toggle extends withValues<ToggleValues>({
  isOn: false,
  interactable: true,
  onNode: "checkmark",
  offNode: "",
}) {}

declare module "./Component" {
  interface ComponentNames {
    Toggle: Toggle
  }
}
registerComponent("Toggle", Toggle)
