import type { RankRow } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { ActivityType } from "../../../config/contract/activities"
import type { Node } from "../../../engine/Node"
import { showRules } from "../../shared/message/showRules"
import { ownHead, showRankHead } from "../../shared/widgets/heads"
import { shortTimeLeftText } from "../common/clock"
import { EventRankView } from "../common/EventRankView"
import { isOpen } from "../common/gate"
import { ActivityEventDefine } from "../framework/ActivityDefine"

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

  protected override timeLeft(): string {
    return shortTimeLeftText(this.type)
  }

  /** Shows a player's head picture without its frame. */
  override showPicture(frame: Node, { head }: Pick<RankRow, "head">): void {
    showRankHead(this, frame, { url: head?.url ?? "", frame_id: 0 })
  }

  override showOwn(own: Partial<Pick<RankRow, "rank" | "score">>): void {
    super.showOwn(own)
    this.showPicture(this.need("content/meRank/imgFrame"), { head: ownHead() })
  }

  override explain(): void {
    showRules(Texts.FlowerRankRules)
  }
}
