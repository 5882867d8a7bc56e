import { registerComponent, withValues } from "./Component"
import { firstText, type TextValues } from "./Label"

export interface RichTextValues extends TextValues {
  /** Lines break here; 0: only where the text says so. */
  maxWidth: number
}

/**
 * Shows a text whose parts differ: `<b>`, `<color=#rrggbb>`, `<outline color=#rrggbb width=2>`, `<br/>`, and
 * `<on click=name param=x>`, a link that tells its parameter. The node's size follows the text.
 */
export class RichText extends withValues<RichTextValues>({ ...firstText, horizontalAlign: "left", maxWidth: 0 }) {}

declare module "./Component" {
  interface ComponentNames {
    RichText: RichText
  }
}
registerComponent("RichText", RichText)
