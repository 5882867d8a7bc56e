import { Texts } from "../../../../build/generated/texts"
import { showRules } from "../../shared/message/showRules"
import { EventRankView } from "../common/EventRankView"
import { isOpen } from "../common/gate"
import { ActivityEventDefine, ActivityType } from "../framework/ActivityDefine"

/** The text ids of the tabs, for the ranks of received and of given flowers. */
const tabTexts: Readonly<Record<number, readonly number[]>> = {
  [ActivityType.QiXiFlowerRank]: [Texts.Adored, Texts.TheirPrizes],
  [ActivityType.QiXiSendFlowerRank]: [Texts.Givers, Texts.PrizesOfPair],
}

/** The ranks of received and of given flowers. Closes when the event ends. */
export class ActivityValentineRankView extends EventRankView {
  override readonly listFrom = 0

  override registerUpdateHandler(): void {
    super.registerUpdateHandler()
    this.addEvent(ActivityEventDefine.OnActivityInfoUpdate, () => !isOpen(this.openArgs[0]) && this.close())
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    for (const [tab, text] of tabTexts[this.type]?.entries() ?? []) this.tabs.title(tab, GetLanguage(text))
  }

  override explain(): void {
    showRules(Texts.FlowerRankRules)
  }
}
