import { format } from "../../../base/format"
import { Label } from "../../../engine/components/Label"
import { ScrollView } from "../../../engine/components/ScrollView"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { BagEventDefine } from "../../hero/bag/BagDefine"
import { owned } from "../../shared/prices"
import { ItemGrid } from "../../shared/widgets/ItemGrid"
import { runClock, timeOf, WINDOW_CLOCK } from "../common/clock"
import { TaskLine, tasksOf } from "../common/eventTasks"
import { ActivityEventDefine } from "../framework/ActivityDefine"
import { ActivityAutumnEventDefine, CardItemList } from "./AutumnDefine"

const [COLLECTED, RULES] = [200777, 200747]

/** The five cards of the moon festival, and the tasks that bring them. The market takes them too. */
export class ActivityAutumnCardView extends BaseView {
  declare openArgs: [type: number]
  #cards: readonly ItemGrid[] = []
  #tasks!: UIList<TaskLine>

  override onInit(): void {
    this.closesOn("btnClose", "imgMask")
    this.#cards = this.need("cards").children.map(
      (card, i) =>
        new ItemGrid(this, need(card, "itemGrid"), () => uiMgr.openView("ActivityAutumnOperateView", CardItemList[i]!)),
    )
    this.#tasks = this.addUIList(this.need("scroll", ScrollView), TaskLine)
    this.onClick("btnHelp", () => ISN("MessageView").showBoxTip({ tip: GetLanguage(RULES) }))
    this.onClick("buttons/btnMessages", () => uiMgr.openView("ActivityAutumnCardMsgView"))
    this.onClick("buttons/btnMarket", () => uiMgr.openView("ActivityAutumnStoreView"))
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivityEventDefine.OnActivityInfoTaskUpdate, () => this.#show())
    this.addEvent(BagEventDefine.GOODS_INFO_UPDATE, () => this.#show())
    this.addEvent(ActivityAutumnEventDefine.UpdateActCardInfo, () => this.#show())
  }

  override onAfterOpen(): void {
    const [type] = this.openArgs
    ISN("ActivityControl").send_24_14(type)
    runClock(this, () => timeOf(type), WINDOW_CLOCK)
    this.#show()
  }

  #show(): void {
    for (const [i, card] of this.#cards.entries()) {
      const gtid = CardItemList[i]!
      card.SetItemId(gtid)
      card.SetItemNum(owned(gtid), true)
      need(card.node, "missing").active = !owned(gtid)
    }
    const kinds = CardItemList.filter(card => owned(card)).length
    this.need("txtKinds", Label).text = format(GetLanguage(COLLECTED), `${kinds}/${CardItemList.length}`)
    this.need("buttons/btnMessages/red").active = ISN("ActivityAutumnDataCache").GetNewCardMsgRed() > 0
    this.#tasks.datas = tasksOf(this.openArgs[0])
  }
}
