import { registerComponent, withValues } from "../Component"

interface ToggleGroupValues {
  /** Whether the player may switch off the one that is on. */
  allowNone: boolean
}

/** Lets one of the toggles right below its node be on at a time. */
export class ToggleGroup extends withValues<ToggleGroupValues>({ allowNone: false }) {}

declare module "../Component" {
  interface ComponentNames {
    ToggleGroup: ToggleGroup
  }
}
registerComponent("ToggleGroup", ToggleGroup)
