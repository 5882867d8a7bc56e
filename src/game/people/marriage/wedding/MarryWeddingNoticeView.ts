import { Texts } from "../../../../../build/generated/texts"
import { WeddingStage } from "../../../../config/contract/marriage"
import { Label } from "../../../../engine/components/Label"
import { BaseView } from "../../../../ui/view/BaseView"

/** Texts by the stage that begins: for a couple of different genders, and for one of the same gender. */
const notices: Readonly<Record<number, readonly number[]>> = {
  [WeddingStage.Main]: [Texts.WeddingBegins, Texts.FeastOfTwoBegins],
  [WeddingStage.Over]: [Texts.WeddingEnds, Texts.FeastOfTwoEnds],
}

/** Announces the start of the ceremony and the end of the party. */
export class MarryWeddingNoticeView extends BaseView {
  override onAfterOpen(): void {
    const cache = ISN("MarryDataCache")
    const texts = notices[cache.GetMarryStageInfo()?.stage ?? 0]
    if (texts) this.need("notice/txtNotice", Label).text = GetLanguage(texts[cache.GetMarrySexType() - 1]!)
    else this.close()
  }
}
