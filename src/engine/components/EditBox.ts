import { registerComponent, withValues } from "../Component"
import { NodeEvent } from "../Node"
import { platform } from "../platform"
import { alignShare, layOutText, lineHeightOf } from "../text/TextBlock"
import type { TextRun } from "../text/TextRun"

interface EditBoxValues {
  text: string
  /** In characters. Negative values mean no limit. */
  maxLength: number
  /** Shown while the box is empty. */
  placeholder: string
  fontSize: number
  color: number
  placeholderColor: number
  horizontalAlign: "left" | "center" | "right"
  multiline: boolean
  password: boolean
  /** The kind of keyboard on phones. */
  keyboard: "text" | "number"
  /** Whether the keyboard leaves names and codes as they are typed, without corrections and capitals. */
  exact: boolean
  interactable: boolean
}

/** Distance from the text to the left and right edges. */
export const textInset = 16
/** Distance from the text to the top and bottom edges of a multiline box. */
export const linesInset = 8

/** The device's text input. It reports to the box with `type`, `enter` and `blur`. */
export interface Keyboard {
  open(box: EditBox): void
  /** Updates the input after the box's text has changed. */
  show(box: EditBox): void
  close(box: EditBox): void
}

/** A text field. */
export class EditBox extends withValues<EditBoxValues>({
  text: "",
  maxLength: -1,
  placeholder: "",
  fontSize: 24,
  color: 0x3a2e4d,
  placeholderColor: 0xa89a86,
  horizontalAlign: "left",
  multiline: false,
  password: false,
  keyboard: "text",
  exact: false,
  interactable: true,
}) {
  /** The device's text input. Null when headless; tests call `type`. */
  static keyboard: Keyboard | null = null
  /** The box into which the player is typing. */
  static current: EditBox | null = null
  /** When the player last typed, in milliseconds. */
  static typedAt = 0
  /** Whether the player is typing into the box. */
  focused = false
  /** Set by the keyboard while something covers the box: the device's own text field would lie above that. */
  isCovered = false

  override get text(): string {
    return super.text
  }

  override set text(value: string) {
    super.text = this.maxLength < 0 ? value : cut(value, this.maxLength)
    if (this.focused) EditBox.keyboard?.show(this)
  }

  /** The drawn text. Empty while the device's own text field shows it. */
  get runs(): readonly TextRun[] {
    if (this.focused && EditBox.keyboard && !this.isCovered) return []
    const { node, fontSize, multiline, horizontalAlign } = this
    const shown = this.password ? "•".repeat(this.text.length) : this.text
    const color = shown ? this.color : this.placeholderColor
    const lineHeight = lineHeightOf(this)
    const { lines } = layOutText(shown || this.placeholder, this, node.width - textInset * 2)
    const room = node.height - linesInset * 2
    const count = multiline ? Math.min(lines.length, Math.max(Math.floor(room / lineHeight), 1)) : 1
    const top = -node.height * (1 - node.anchorY) + (multiline ? linesInset : (node.height - lineHeight) / 2)
    const share = alignShare[horizontalAlign]
    return lines.slice(0, count).map(({ text, width }, i) => ({
      text,
      x: textInset - node.width * node.anchorX + (node.width - textInset * 2 - width) * share,
      share,
      y: top + i * lineHeight,
      fontSize,
      lineHeight,
      bold: false,
      color,
      outlineColor: 0,
      outlineWidth: 0,
    }))
  }

  focus(): void {
    if (this.focused || !this.interactable) return
    this.focused = true
    EditBox.current = this
    this.changed()
    this.node.emit(NodeEvent.EditBegan, this)
    EditBox.keyboard?.open(this)
  }

  /** Sets the text on behalf of the player. */
  type(text: string): void {
    EditBox.typedAt = platform.now()
    const before = this.text
    this.text = text
    if (this.text !== before) this.node.emit(NodeEvent.EditChanged, this)
  }

  blur(): void {
    if (!this.focused) return
    this.focused = false
    // Another box may already have taken the focus.
    if (EditBox.current === this) EditBox.current = null
    this.changed()
    EditBox.keyboard?.close(this)
    this.node.emit(NodeEvent.EditEnded, this)
  }

  /** Handles the return key. */
  enter(): void {
    this.blur()
    this.node.emit(NodeEvent.EditReturn, this)
  }

  override onClick(): void {
    this.focus()
  }

  override onDisable(): void {
    this.blur()
  }
}

/** Shortens a text without splitting a surrogate pair. */
function cut(text: string, length: number): string {
  const kept = text.slice(0, length)
  return /[\ud800-\udbff]$/.test(kept) ? kept.slice(0, -1) : kept
}

declare module "../Component" {
  interface ComponentNames {
    EditBox: EditBox
  }
}
registerComponent("EditBox", EditBox)
