import type { Point } from "../../base/V2"
import { registerComponent, withValues } from "../Component"
import { heightOfLine, layOutText, roomBefore, shrinkText, type TextBlock } from "../text/TextBlock"

export interface TextValues {
  text: string
  fontSize: number
  /** 0xRRGGBB. */
  color: number
  bold: boolean
  horizontalAlign: "left" | "center" | "right"
  verticalAlign: "top" | "center" | "bottom"
  /** 0: as the font size asks. */
  lineHeight: number
  outlineColor: number
  /** 0: no outline. */
  outlineWidth: number
}

export const firstText: TextValues = {
  text: "",
  fontSize: 24,
  color: 0x3a2e4d,
  bold: false,
  horizontalAlign: "center",
  verticalAlign: "center",
  lineHeight: 0,
  outlineColor: 0x3a2e4d,
  outlineWidth: 0,
}

export interface LabelValues extends TextValues {
  /** Top and bottom colour of the letters, in place of the plain one. */
  gradient: readonly [number, number] | null
  /**
   * none: the node's box fits the text, which breaks only where it says so. resizeHeight: lines break at the node's
   * width, its height follows. shrink: the letters get smaller until all fits. clamp: what doesn't fit isn't shown.
   */
  overflow: "none" | "resizeHeight" | "shrink" | "clamp"
  /** With "none": the letters get smaller where the box would be wider. 0: it may be as wide as it likes. */
  maxWidth: number
}

/** Shows a text in one style. Its node's size is right as soon as the text is set. */
export class Label extends withValues<LabelValues>({ ...firstText, gradient: null, overflow: "none", maxWidth: 0 }) {
  #block: TextBlock | null = null

  /** The lines as they are drawn. */
  get block(): TextBlock {
    this.#block ??= this.#layOut()
    return this.#block
  }

  /** Whether a point in its node's space lies between its first letter and its last: the node may be far wider. */
  covers(point: Readonly<Point>): boolean {
    const { node } = this
    if (!this.text || !node.holds(point)) return false
    const { width } = this.block
    const left = (node.width - width) * roomBefore[this.horizontalAlign] - node.width * node.anchorX
    return point.x >= left && point.x <= left + width
  }

  override changed(): void {
    this.#block = null
    if (this.node) this.#fitNode()
    super.changed()
  }

  override onResize(): void {
    if (this.overflow === "none") return
    this.#block = null
    this.#fitNode()
  }

  #fitNode(): void {
    if (this.overflow === "none") this.node.setSize(this.block.width, this.block.height)
    else if (this.overflow === "resizeHeight") this.node.setSize(this.node.width, this.block.height)
  }

  #layOut(): TextBlock {
    const { text, overflow, maxWidth } = this
    const { width, height } = this.node
    if (overflow === "none")
      return maxWidth ? shrinkText(text, this, maxWidth, heightOfLine(this)) : layOutText(text, this)
    if (overflow === "shrink") return shrinkText(text, this, width, height)
    return layOutText(text, this, width || Number.POSITIVE_INFINITY)
  }
}

declare module "../Component" {
  interface ComponentNames {
    Label: Label
  }
}
registerComponent("Label", Label)
