import type { Point } from "../../base/V2"
import { registerComponent, withValues } from "../Component"
import { alignShare, balanceText, layOutText, lineHeightOf, shrinkText, type TextBlock } from "../text/TextBlock"

export interface TextValues {
  text: string
  fontSize: number
  /** 0xRRGGBB. */
  color: number
  bold: boolean
  horizontalAlign: "left" | "center" | "right"
  verticalAlign: "top" | "center" | "bottom"
  /** 0: derived from the font size. */
  lineHeight: number
  outlineColor: number
  /** 0: no outline. */
  outlineWidth: number
}

export const defaultText: TextValues = {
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
  /** Colours at the top and bottom of the letters, instead of `color`. */
  gradient: readonly [number, number] | null
  /**
   * none: the node takes the size of the text, which breaks only at line breaks. resizeHeight: lines wrap at the node's
   * width, and its height fits the text. shrink: the font gets smaller until the text fits the node. clamp: text that
   * doesn't fit is cut off.
   */
  overflow: "none" | "resizeHeight" | "shrink" | "clamp"
  /** For overflow "none": the font gets smaller if the text is wider than this. 0: no limit. */
  maxWidth: number
}

/** Shows a text in one style. The node's size is updated as soon as the text is set. */
export class Label extends withValues<LabelValues>({ ...defaultText, gradient: null, overflow: "none", maxWidth: 0 }) {
  #block: TextBlock | null = null

  /** The text broken into lines, as it is drawn. */
  get block(): TextBlock {
    this.#block ??= this.#layOut()
    return this.#block
  }

  /** Whether a point of the node's space is within the text. The node may be much wider. */
  containsPoint(point: Readonly<Point>): boolean {
    const { node } = this
    if (!this.text || !node.containsPoint(point)) return false
    const { width } = this.block
    const left = (node.width - width) * alignShare[this.horizontalAlign] - node.width * node.anchorX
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
      return maxWidth ? shrinkText(text, this, maxWidth, lineHeightOf(this)) : layOutText(text, this)
    const block =
      overflow === "shrink" ? shrinkText(text, this, width, height) : layOutText(text, this, width || Infinity)
    return balanceText(block, text, this, width)
  }
}

declare module "../Component" {
  interface ComponentNames {
    Label: Label
  }
}
registerComponent("Label", Label)
