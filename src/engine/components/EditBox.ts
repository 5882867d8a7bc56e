import { registerComponent, withValues } from "../Component"
import { NodeEvent } from "../Node"
import { heightOfLine, layOutText, roomBefore } from "../text/TextBlock"
import type { TextRun } from "../text/TextRun"

interface EditBoxValues {
  text: string
  /** In characters; below 0 without limit. */
  maxLength: number
  /** Shown while it is empty. */
  placeholder: string
  fontSize: number
  color: number
  placeholderColor: number
  horizontalAlign: "left" | "center" | "right"
  multiline: boolean
  password: boolean
  /** Which keyboard a phone shows. */
  keyboard: "text" | "number"
  interactable: boolean
}

/** Between the text and the sides of the box, and its upper and lower edge where it has several lines. */
export const textInset = 16
export const linesInset = 8

/** Where the player really types. It tells the box by `type`, `enter` and `blur`. */
export interface Keyboard {
  open(box: EditBox): void
  /** The box's text has changed. */
  show(box: EditBox): void
  close(box: EditBox): void
}

/** A field that the player types into. */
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
  interactable: true,
}) {
  /** The device's; headless there is none, and tests type. */
  static keyboard: Keyboard | null = null
  /** The player is typing into it. */
  focused = false

  override get text(): string {
    return super.text
  }

  override set text(value: string) {
    super.text = this.maxLength < 0 ? value : cut(value, this.maxLength)
    if (this.focused) EditBox.keyboard?.show(this)
  }

  /** The letters as they are drawn; the device shows those being typed. */
  get runs(): readonly TextRun[] {
    if (this.focused && EditBox.keyboard) return []
    const { node, fontSize, multiline, horizontalAlign } = this
    const shown = this.password ? "•".repeat(this.text.length) : this.text
    const color = shown ? this.color : this.placeholderColor
    const lineHeight = heightOfLine(this)
    const { lines } = layOutText(shown || this.placeholder, this, node.width - textInset * 2)
    const room = node.height - linesInset * 2
    const count = multiline ? Math.min(lines.length, Math.max(Math.floor(room / lineHeight), 1)) : 1
    const top = -node.height * (1 - node.anchorY) + (multiline ? linesInset : (node.height - lineHeight) / 2)
    const share = roomBefore[horizontalAlign]
    return lines.slice(0, count).map(({ text, width }, i) => ({
      text,
      x: textInset - node.width * node.anchorX + (node.width - textInset * 2 - width) * share,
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
    this.changed()
    this.node.emit(NodeEvent.EditBegan, this)
    EditBox.keyboard?.open(this)
  }

  /** The player changed the whole text to this. */
  type(text: string): void {
    const before = this.text
    this.text = text
    if (this.text !== before) this.node.emit(NodeEvent.EditChanged, this)
  }

  blur(): void {
    if (!this.focused) return
    this.focused = false
    this.changed()
    EditBox.keyboard?.close(this)
    this.node.emit(NodeEvent.EditEnded, this)
  }

  /** The return key was pressed. */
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

/** No half of a character may remain. */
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
