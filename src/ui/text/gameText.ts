import { printLogErr } from "../../base/log"
import { MulLanguageUtil } from "../../core/util/MulLanguageUtil"
import type { Component } from "../../engine/Component"
import { Label } from "../../engine/components/Label"
import type { Node } from "../../engine/Node"

interface GameText extends Component {
  isMirror: boolean
  /** The values as they are drawn, without the conversions of the setters. */
  readonly values: { horizontalAlign?: unknown }
}

/**
 * For right-to-left languages, the view manager mirrors all screens. This mirrors a text back, so that it is readable,
 * and swaps its alignment.
 */
export function mirrorText(text: GameText): void {
  if (text.isMirror || !isMirrored(text.node)) return
  const { node, values } = text
  text.isMirror = true
  values.horizontalAlign = mirrored(values.horizontalAlign)
  node.setScale(-node.scaleX, node.scaleY)
  node.setAnchor(1 - node.anchorX, node.anchorY)
  text.changed()
}

/** In mirrored screens, moves a child of a text to the other side of the text. Call it once for each node. */
export function mirrorChild(child: Node): void {
  if (!uiMirror) return
  child.x = -child.x
  const label = child.get(Label)
  if (label) label.horizontalAlign = mirrored(label.horizontalAlign)
}

/** Whether a node appears mirrored. Maps and the children of texts don't, even in mirrored screens. */
export function isMirrored(node: Node): boolean {
  let turns = false
  if (uiMirror) for (let above = node.parent; above; above = above.parent) if (above.shownScaleX < 0) turns = !turns
  return turns
}

export function mirrored<T>(align: T): T | "left" | "right" {
  return align === "left" ? "right" : align === "right" ? "left" : align
}

/** Returns a text of the table `Language_ui` in the player's language. */
export function textOf(languageNo: number): string {
  const row = MulLanguageUtil.GetconfigLanguage_ui_Text(languageNo)
  if (row) return row.text
  printLogErr("LanguageNoEmpty:", languageNo)
  return `LanguageNoEmpty:${languageNo}`
}
