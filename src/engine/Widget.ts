import { registerComponent, withValues } from "./Component"

export interface WidgetValues {
  /** Distance to that edge of the parent's box; null lets go of it. Two opposite edges stretch the node. */
  left: number | null
  right: number | null
  top: number | null
  bottom: number | null
  /** Distance of the middles; counts where neither edge does. */
  centerX: number | null
  centerY: number | null
}

/** Keeps its node at the edges of the parent, however big that gets. */
export class Widget extends withValues<WidgetValues>({
  left: null,
  right: null,
  top: null,
  bottom: null,
  centerX: null,
  centerY: null,
}) {}

declare module "./Component" {
  interface ComponentNames {
    Widget: Widget
  }
}
registerComponent("Widget", Widget)
