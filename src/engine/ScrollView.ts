import { registerComponent, withValues } from "./Component"
import type { Node } from "./Node"

export interface ScrollViewValues {
  /** The path below its node of what moves. */
  contentPath: string
  horizontal: boolean
  vertical: boolean
  /** Goes on moving after the finger has left. */
  inertia: boolean
  /** Can be pulled past its ends and comes back. */
  bounce: boolean
  /** Answers the mouse wheel. */
  wheel: boolean
}

/** A window on a larger content that the player moves. */
export class ScrollView extends withValues<ScrollViewValues>({
  contentPath: "view/content",
  horizontal: false,
  vertical: true,
  inertia: true,
  bounce: true,
  wheel: true,
}) {
  get content(): Node | null {
    return this.node.find(this.contentPath)
  }
}

declare module "./Component" {
  interface ComponentNames {
    ScrollView: ScrollView
  }
}
registerComponent("ScrollView", ScrollView)
