import type { Point } from "../../base/V2"
import type { SpriteFrame } from "../assets/Asset"
import { registerComponent, withValues } from "../Component"

interface MaskValues {
  shape: "rectangle" | "ellipse" | "picture"
  /** For "picture": the descendants are visible only where this picture is opaque. */
  frame: SpriteFrame | null
}

/** Limits drawing and touches of the descendants to the node's box. */
export class Mask extends withValues<MaskValues>({ shape: "rectangle", frame: null }) {
  /** Whether a point of the node's space is inside the mask. Pictures count as rectangles. */
  containsPoint(point: Readonly<Point>): boolean {
    const { node } = this
    if (this.shape !== "ellipse") return node.containsPoint(point)
    const x = point.x / node.width + node.anchorX - 0.5
    const y = point.y / node.height + node.anchorY - 0.5
    return x * x + y * y <= 0.25
  }
}

declare module "../Component" {
  interface ComponentNames {
    Mask: Mask
  }
}
registerComponent("Mask", Mask)
