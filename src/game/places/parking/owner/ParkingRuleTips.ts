import { RichText } from "../../../../engine/components/RichText"
import { BaseView } from "../../../../ui/view/BaseView"

const RULES = [201238, 2012382, 2012383, 2012384]

/** How the stables work; or whatever other text it is opened with. */
export class ParkingRuleTips extends BaseView {
  declare openArgs: [text?: number]

  override onAfterOpen(): void {
    const [text = RULES[0]!] = this.openArgs
    const shown = text === RULES[0] ? RULES : [text]
    this.need("scroll/view/content/txtRules", RichText).text = shown.map(id => GetLanguage(id)).join("<br/><br/>")
  }
}
