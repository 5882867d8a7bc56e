/*
 * Shows one of two legal texts in a scrolling overlay. The opener passes a number, `terms` maps it
 * to a title and a body, and opening writes both into the prefab's nodes.
 */
import { Texts } from "../../../../build/generated/texts"
import { MulLanguageUtil } from "../../../core/util/MulLanguageUtil"
import { Label } from "../../../engine/components/Label"
import { RichText } from "../../../engine/components/RichText"
import { ScrollView } from "../../../engine/components/ScrollView"
import { BaseView } from "../../../ui/view/BaseView"
import { ViewType } from "../../../ui/view/ViewDefine"
import { coloured, NEUTRAL } from "../../shared/colours"

/** Title and body by the parameter of the link in ProtocolView. */
const terms: Readonly<Record<number, readonly [title: Texts, body: Texts]>> = {
  1: [Texts.TermsOfUse, Texts.SampleTermsOfUse],
  2: [Texts.Privacy, Texts.SamplePrivacyPolicy],
}

/** Shows the terms of use or the privacy policy. */
export class ProtocolDescView extends BaseView {
  declare openArgs: [which: number]
  override viewType = ViewType.TopView

  override onAfterOpen(): void {
    const [which] = this.openArgs
    const texts = terms[which]
    // Any number but 1 and 2 leaves both texts as they are.
    if (texts) {
      const [title, body] = texts
      this.need("bg/title", Label).text = GetLanguage(title)
      // A missing language record gives an empty body instead of an error.
      const text = MulLanguageUtil.GetconfigLanguage_Text(body)?.text ?? ""
      this.need("ScrollView/view/content/item", RichText).text = `<b>${coloured(text, NEUTRAL)}</b>`
    }
    this.need("ScrollView", ScrollView).scrollToTop()
  }
}
