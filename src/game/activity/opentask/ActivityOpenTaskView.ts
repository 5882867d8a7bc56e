/*
 * Shows the tasks and packs of the opening event on two tabs. Opening the window requests data,
 * but fills both pages at once from what is already known. Later events refill the page they
 * concern, and each refill also updates the red dot on its tab, even if the other tab is chosen.
 */
import { ActivityType } from "../../../config/contract/activities"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { TabRow } from "../../../ui/widgets/TabRow"
import { PayEventDefine } from "../../trade/payment/PayDefine"
import { Packs } from "../../trade/payment/public/Packs"
import { runClock, timeLeftText, WINDOW_CLOCK } from "../common/clock"
import { TaskLine } from "../common/EventTasksView"
import { tasksOf } from "../common/eventTasks"
import { packsOf, shutNote, soldOutMark, timesLeft } from "../common/packs"
import { ActivityEventDefine, type ActivityTaskInfo } from "../framework/ActivityDefine"
import { hasFreePack } from "../framework/freePacks"

/**
 * The values are part of node names such as `tabs/tab0`, `pages/page0` and `top/banner0`, so they
 * must match the prefab.
 */
enum Tab {
  Tasks,
  Packs,
}

/** The event of a new realm's first days, with tabs for tasks and packs. */
export class ActivityOpenTaskView extends BaseView {
  readonly isUncapped = true
  #tasks!: UIList<TaskLine>
  #packs!: Packs
  #tabs!: TabRow

  override onInit(): void {
    this.#tabs = new TabRow(this, "tabs/tab", [Tab.Tasks, Tab.Packs], tab => this.#turnTo(tab))
    this.#tasks = this.addList("pages/page0/scroll", OpeningTask)
    this.#packs = new Packs(
      this,
      {
        note: timesLeft,
        soldOut: soldOutMark,
        // Passed as a function, so that the note isn't fixed when the window is created.
        opensOn: () => shutNote(ActivityType.OpenTask),
      },
      "pages/page1/scroll",
    )
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivityEventDefine.OnActivityInfoTaskUpdate, this.#showTasks)
    // This update can affect both tasks and packs, so both pages are refilled.
    this.addEvent(ActivityEventDefine.OnActivityInfoUpdate, () => {
      this.#showTasks()
      this.#showPacks()
    })
    // Payments change only the packs; the tasks stay as they are.
    this.addEvent(PayEventDefine.PAY_INFO_UPDATE, this.#showPacks)
    this.addEvent(PayEventDefine.PAY_REWARD_UPDATE, this.#showPacks)
  }

  override onAfterOpen(): void {
    ISN("ActivityControl").send_24_14(ActivityType.OpenTask)
    runClock(this, () => timeLeftText(ActivityType.OpenTask), WINDOW_CLOCK)
    // Hides the tab if the event has no packs. This is decided on opening, not in `#showPacks`.
    this.#tabs.node(Tab.Packs).active = packsOf(ActivityType.OpenTask).length > 0
    this.#packs.open()
    this.#showTasks()
    this.#showPacks()
    // Each opening starts with the tasks, even if the packs were chosen last time.
    this.#turnTo(Tab.Tasks)
  }

  #showTasks(): void {
    this.#tasks.datas = tasksOf(ActivityType.OpenTask)
    // The dot comes from the cache's count, not from the rows of the list.
    this.#tabs.dot(Tab.Tasks, ISN("ActivityDataCache").GetTaskRedNum(ActivityType.OpenTask) > 0)
  }

  #showPacks(): void {
    this.#packs.show([{ packs: packsOf(ActivityType.OpenTask, true) }])
    // The dot marks a free pack, not packs that cost money.
    this.#tabs.dot(Tab.Packs, hasFreePack(ActivityType.OpenTask))
  }

  /**
   * Serves both a tap on a tab and the opening of the window.
   */
  #turnTo(tab: Tab): void {
    this.#tabs.choose(tab)
    // Sets both pages each time, so that exactly one stays visible: for `Tab.Packs`, `page1` and
    // `banner1` go on, `page0` and `banner0` go off.
    for (const page of [Tab.Tasks, Tab.Packs])
      this.need(`pages/page${page}`).active = this.need(`top/banner${page}`).active = page === tab
  }
}

class OpeningTask extends TaskLine {
  /**
   * Claims through this event's own request, which needs the group of the task as well as its id.
   */
  override claim({ task_id, group_id }: ActivityTaskInfo): void {
    ISN("ActivityControl").send_24_15(ActivityType.OpenTask, task_id, group_id)
  }
}
