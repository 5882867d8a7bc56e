import { printLogErr } from "../../base/log"
import { MulLanguageUtil } from "../../core/util/MulLanguageUtil"
import type { Component } from "../../engine/Component"
import type { Node } from "../../engine/Node"

interface GameText extends Component {
  isMirror: boolean
  /** As it is drawn, without what the setter makes of it. */
  readonly values: { horizontalAlign?: unknown }
}

/**
 * Where screens read from right to left the view manager turns them whole. A text is turned back, about its own place, and
 * keeps to the other side.
 */
export function mirrorText(text: GameText): void {
  if (text.isMirror || !isTurned(text.node)) return
  const { node, values } = text
  text.isMirror = true
  values.horizontalAlign = mirrored(values.horizontalAlign)
  node.setScale(-node.scaleX, node.scaleY)
  node.setAnchor(1 - node.anchorX, node.anchorY)
  text.changed()
}

/** Whether a node of mirrored screens is seen as in a mirror: maps aren't turned, nor is what lies in a text. */
export function isTurned(node: Node): boolean {
  let turns = false
  if (uiMirror) for (let above = node.parent; above; above = above.parent) if (above.shownScaleX < 0) turns = !turns
  return turns
}

export function mirrored<T>(align: T): T | "left" | "right" {
  return align === "left" ? "right" : align === "right" ? "left" : align
}

/** A text of the screens themselves, in the player's language. */
export function textOf(languageNo: number): string {
  const row = MulLanguageUtil.GetconfigLanguage_ui_Text(languageNo)
  if (row) return row.text
  printLogErr("LanguageNoEmpty:", languageNo)
  return `LanguageNoEmpty:${languageNo}`
}
