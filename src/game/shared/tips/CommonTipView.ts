/*
 * Shows a text under a title in a scroll view, until `btnEnsure` closes the window. Without a
 * title, the general notice heading is used.
 */
import { Texts } from "../../../../build/generated/texts"
import { Label } from "../../../engine/components/Label"
import { RichText } from "../../../engine/components/RichText"
import { ScrollView } from "../../../engine/components/ScrollView"
import { BaseView } from "../../../ui/view/BaseView"

/** A window with a title and a long text. */
export class CommonTipView extends BaseView {
  declare openArgs: [content: string, title?: string]

  override onInit(): void {
    this.closesOn("btnEnsure")
  }

  override onAfterOpen(): void {
    const [content, title = GetLanguage(Texts.Notice)] = this.openArgs
    this.need("imgTitle/txtTitle", Label).text = title
    this.need("scroll/view/content/txtContent", RichText).text = content
    // Runs after the new text is set, so that reading begins at the top even if the view was
    // scrolled down before.
    this.need("scroll", ScrollView).scrollToTop()
  }
}
