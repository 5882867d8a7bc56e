import { registerComponent, withValues } from "../Component"

interface ToggleGroupValues {
  /** Whether the player can switch off the active toggle. */
  allowNone: boolean
}

/** Lets only one toggle among the children of its node be on. */
export class ToggleGroup extends withValues<ToggleGroupValues>({ allowNone: false }) {}

declare module "../Component" {
  interface ComponentNames {
    ToggleGroup: ToggleGroup
  }
}
registerComponent("ToggleGroup", ToggleGroup)
