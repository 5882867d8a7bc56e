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
import { CardItemList } from "./AutumnDefine"

/** The five cards of the moon festival, and the tasks that bring them. The market takes them too. */
export class ActivityAutumnCardView extends BaseView {
  declare openArgs: [type: number]
  #cards: readonly ItemGrid[] = []
  #tasks!: UIList<TaskLine>

  override onInit(): void {
    this.closesOn("btnClose", "imgMask")
    this.#cards = this.need("cards").children.map(card => new ItemGrid(this, need(card, "itemGrid")))
    this.#tasks = this.addUIList(this.need("scroll", ScrollView), TaskLine)
    this.onClick("btnMarket", () => uiMgr.openNamed("ActivityAutumnStoreView"))
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivityEventDefine.OnActivityInfoTaskUpdate, () => this.#show())
    this.addEvent(BagEventDefine.GOODS_INFO_UPDATE, () => this.#show())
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
    this.#tasks.datas = tasksOf(this.openArgs[0])
  }
}
