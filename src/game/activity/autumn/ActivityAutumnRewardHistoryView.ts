/*
 * Shows what the cleared rounds of the slingshot have brought. Opening the view sends a request,
 * and the rows are filled when the history event arrives, so the view itself keeps no history.
 * `ChapterRow` then picks two kinds of goods out of a round's rewards.
 */
import type { ShotChapter } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { AutumnGoods } from "../../../config/contract/eventGoods"
import { goodsPairs } from "../../../config/pairs"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { AutumnShotEvent } from "./AutumnDefine"

/** Lists the cleared chapters of the slingshot with the sprigs and tickets that each brought. */
export class ActivityAutumnRewardHistoryView extends BaseView {
  #list!: UIList<ChapterRow>

  override onInit(): void {
    this.#list = this.addList("chapters/scroll", ChapterRow)
  }

  override registerUpdateHandler(): void {
    this.addEvent(AutumnShotEvent.OnAutumnShotHistoryBack, chapters => {
      // The event's array is readonly, so the list receives a copy.
      this.#list.datas = [...chapters]
      // The notice depends on the reply: it appears for an empty history and goes away once there
      // is a chapter.
      this.need("chapters/nodeEmpty").active = !chapters.length
    })
  }

  override onAfterOpen(): void {
    netManager.send("act.act_autumn_angry_bird_history_c2s", {})
  }
}

class ChapterRow extends ListItem<ShotChapter> {
  override onRender({ id, reward_list }: ShotChapter): void {
    this.need("txtChapter", Label).text = textWith(Texts.RoundNumber, id)
    // Maps goods ids to counts, so the two purses can look up their goods whatever the order of
    // the rewards.
    const counts = new Map(goodsPairs(reward_list))
    for (const [name, gtid] of [
      ["sprigs", AutumnGoods.PassItem],
      ["tickets", AutumnGoods.Ticket],
    ] as const) {
      this.view.loadGoodsIcon(this.need(`${name}/imgIcon`, Sprite), gtid)
      // A round without these goods shows "+0", so the purse never keeps an old number.
      this.need(`${name}/txtNum`, Label).text = `+${counts.get(gtid) ?? 0}`
    }
  }
}
