import { Texts } from "../../../../../build/generated/texts"
import { Label } from "../../../../engine/components/Label"
import { BaseView } from "../../../../ui/view/BaseView"
import { MarryDataCache } from "../MarryDataCache"
import { WeddingStage } from "../MarryDefine"

/** By the stage that begins: for a couple of two genders, and for two of one. */
const notices: Readonly<Record<number, readonly number[]>> = {
  [WeddingStage.Main]: [Texts.WeddingBegins, Texts.FeastOfTwoBegins],
  [WeddingStage.Over]: [Texts.WeddingEnds, Texts.FeastOfTwoEnds],
}

/** Seconds until it goes by itself. */
const SHOWN = 5

/** Tells the guests that the couple comes, and that the party is over. */
export class MarryWeddingNoticeView extends BaseView {
  #timer = 0

  override onAfterOpen(): void {
    this.removeTimer(this.#timer)
    this.#timer = this.addTimer(SHOWN, 1, () => this.close())
    const cache = IS(MarryDataCache)
    const texts = notices[cache.GetMarryStageInfo()?.stage ?? 0]
    if (texts) this.need("notice/txtNotice", Label).text = GetLanguage(texts[cache.GetMarrySexType() - 1]!)
    else this.close()
  }
}
