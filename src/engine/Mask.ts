import type { SpriteFrame } from "./Asset"
import { registerComponent, withValues } from "./Component"

export interface MaskValues {
  shape: "rectangle" | "ellipse" | "picture"
  /** For "picture": shows only where it is opaque. */
  frame: SpriteFrame | null
}

/** Shows and lets touch what hangs below its node only inside the node's box. */
export class Mask extends withValues<MaskValues>({ shape: "rectangle", frame: null }) {}

declare module "./Component" {
  interface ComponentNames {
    Mask: Mask
  }
}
registerComponent("Mask", Mask)
