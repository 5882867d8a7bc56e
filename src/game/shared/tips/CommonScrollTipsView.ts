/*
 * Shows a text in the neutral colour inside a scroll view, until `btnEnsure` closes the window.
 * Without an argument the text is empty.
 */
import { RichText } from "../../../engine/components/RichText"
import { BaseView } from "../../../ui/view/BaseView"
import { coloured, NEUTRAL } from "../colours"

/** A window with a long text. */
export class CommonScrollTipsView extends BaseView {
  declare openArgs: [text?: string]

  override onInit(): void {
    this.closesOn("btnEnsure")
  }

  override onAfterOpen(): void {
    const [text = ""] = this.openArgs
    this.need("scroll/view/content/txtContent", RichText).text = coloured(text, NEUTRAL)
  }
}
