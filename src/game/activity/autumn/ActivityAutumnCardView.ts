/*
 * Shows which festival cards the player owns, how many kinds that makes, and the one task to do
 * next. Opening the view requests the task data and draws the stored state at once. Later changes
 * to activities, tasks, the bag or card messages arrive as events that all run the same #show,
 * which redraws everything and so can run in any order.
 */
import { Texts } from "../../../../build/generated/texts"
import { ActivityTaskState, ActivityType } from "../../../config/contract/activities"
import { CardItemList } from "../../../config/contract/eventGoods"
import type { Pairs } from "../../../config/pairs"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { BagEventDefine } from "../../hero/bag/BagDefine"
import { showRules } from "../../shared/message/showRules"
import { owned, ownedText } from "../../shared/prices"
import { ItemGrid } from "../../shared/widgets/ItemGrid"
import { ItemSlots } from "../../shared/widgets/ItemSlots"
import { runClock, timeLeftText, WINDOW_CLOCK } from "../common/clock"
import { TaskLine } from "../common/EventTasksView"
import { tasksOf } from "../common/eventTasks"
import { ActivityEventDefine, type ActivityTaskInfo } from "../framework/ActivityDefine"
import { ActivityAutumnEventDefine } from "./AutumnDefine"

/** Colour of the number of different cards when none is missing. */
const COMPLETE = 0x347112
/** Colour of the number of different cards when some are missing. */
const INCOMPLETE = 0xcf2b2b

/** The five cards of the moon festival, and the next task for collecting them. */
export class ActivityAutumnCardView extends BaseView {
  #cards: readonly ItemGrid[] = []
  #task!: UIList<CardTask>

  override onInit(): void {
    // The position of a slot decides its card: child i stands for CardItemList[i]. A slot beyond
    // the end of that list would pass undefined to the opened view.
    this.#cards = this.need("cards").children.map(
      (card, i) =>
        new ItemGrid(this, need(card, "itemGrid"), () => uiMgr.openView("ActivityAutumnOperateView", CardItemList[i]!)),
    )
    this.#task = this.addList("scroll", CardTask)
    this.onClick("btnHelp", () => showRules(Texts.MoonCardRules))
    this.onClick("btnTips", () => this.#showTips(true))
    this.onClick("tips/mask", () => this.#showTips(false))
    this.onClick("buttons/btnMessages", () => uiMgr.openView("ActivityAutumnCardMsgView"))
    this.onClick("buttons/btnMarket", () => uiMgr.openView("ActivityAutumnStoreView"))
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivityEventDefine.OnActivityListUpdate, this.#show)
    this.addEvent(ActivityEventDefine.OnActivityInfoTaskUpdate, this.#show)
    this.addEvent(BagEventDefine.GOODS_INFO_UPDATE, this.#show)
    this.addEvent(ActivityAutumnEventDefine.UpdateActCardInfo, this.#show)
  }

  override onAfterOpen(): void {
    ISN("ActivityControl").send_24_14(ActivityType.AutumnCard)
    // The clock follows the festival as a whole, while the tasks belong to the separate activity
    // AutumnCard.
    runClock(this, () => timeLeftText(ActivityType.Autumn), WINDOW_CLOCK)
    // Tips left open at an earlier opening must not cover the window again.
    this.#showTips(false)
    this.#show()
  }

  #showTips(on: boolean): void {
    this.need("tips").active = on
  }

  #show(): void {
    for (const [i, card] of this.#cards.entries()) {
      const gtid = CardItemList[i]!
      card.SetItemId(gtid)
      need(card.node, "num", Label).text = ownedText(gtid, 1)
      need(card.node, "missing").active = !owned(gtid)
    }
    // Counts kinds, not copies: three of one card and one of another make 2, shown as 2/5.
    const kinds = CardItemList.filter(card => owned(card)).length
    const all = CardItemList.length
    this.need("txtKinds", Label).text = textWith(Texts.DifferentCards, `${kinds}/${all}`)
    this.need("txtKinds", Label).color = kinds === all ? COMPLETE : INCOMPLETE
    this.need("buttons/btnMessages/red").active = ISN("ActivityAutumnDataCache").GetNewCardMsgRed() > 0
    this.#task.datas = nextTask()
  }
}

/** Returns the first claimable task, else the first that isn't claimed, or the last one if all are. */
function nextTask(): ActivityTaskInfo[] {
  // Sorting by id makes "first" mean the lowest task_id and the last task the highest. If task 1
  // is Normal and task 3 is CanGet, task 3 is shown, because claimable tasks are looked for first.
  const tasks = tasksOf(ActivityType.AutumnCard).sort((a, b) => a.task_id - b.task_id)
  const first = (wanted: ActivityTaskState) => tasks.find(({ state }) => state === wanted)
  const next = first(ActivityTaskState.CanGet) ?? first(ActivityTaskState.Normal) ?? tasks.at(-1)
  // Without tasks, the result is an empty array, which leaves the list without rows.
  return next ? [next] : []
}

/** A task that shows all of its rewards. */
class CardTask extends TaskLine {
  #rewards?: ItemSlots

  protected override showGoods(goods: Pairs): void {
    // The slots are created when rewards are first shown, then reused each time this row shows
    // other goods.
    this.#rewards ??= new ItemSlots(this.view, this.need("rewards"))
    this.#rewards.show(goods)
  }

  /**
   * Claims under AutumnCard, the same activity type from which nextTask takes its tasks.
   */
  override claim({ task_id, group_id }: ActivityTaskInfo): void {
    ISN("ActivityControl").send_24_15(ActivityType.AutumnCard, task_id, group_id)
  }
}
