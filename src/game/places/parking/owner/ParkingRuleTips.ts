/*
 * Shows one text or the whole set of rules, and starts at the top at each opening.
 */
import { Texts } from "../../../../../build/generated/texts"
import { RichText } from "../../../../engine/components/RichText"
import { ScrollView } from "../../../../engine/components/ScrollView"
import { BaseView } from "../../../../ui/view/BaseView"

const RULES = [Texts.ParkingRules, Texts.RobbingRules, Texts.ProtectionRules, Texts.YardRules]

/** The rules of car parks, or another text whose id is given. */
export class ParkingRuleTips extends BaseView {
  declare openArgs: [text?: Texts]

  override onAfterOpen(): void {
    // No argument means the first rule, and the first rule stands for all four. Another id is
    // shown alone.
    const [text = RULES[0]!] = this.openArgs
    const shown = text === RULES[0] ? RULES : [text]
    this.need("scroll/view/content/txtRules", RichText).text = shown.map(id => GetLanguage(id)).join("<br/><br/>")
    this.need("scroll", ScrollView).scrollToTop()
  }
}
