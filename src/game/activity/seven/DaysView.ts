/*
 * Shows one day of a week at a time, with a strip of seven days and the final reward. Opening
 * requests the days' data, selects a day through `defaultDay` and draws it from the cache. Taps
 * and update events then lead back to `show`, which rebuilds the lists, the strip and the reward
 * from `#day` and `#page`. Subclasses supply the week and choose the page, and the rows of tasks
 * reach back into the view for the selected day and for closing it.
 */
import type { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { ActivityTaskState, type ActivityType } from "../../../config/contract/activities"
import { Label } from "../../../engine/components/Label"
import { ProgressBar } from "../../../engine/components/ProgressBar"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { followSource } from "../../shared/dialogs/followSource"
import { ItemGrid } from "../../shared/widgets/ItemGrid"
import { ItemSlots } from "../../shared/widgets/ItemSlots"
import { PayEventDefine } from "../../trade/payment/PayDefine"
import { Packs } from "../../trade/payment/public/Packs"
import { runClock, timeLeftText } from "../common/clock"
import { tasksOf } from "../common/eventTasks"
import { boughtLast, packsOf, soldOutMark } from "../common/packs"
import { ActivityEventDefine, type ActivityTaskInfo } from "../framework/ActivityDefine"
import { hasFreePack } from "../framework/freePacks"
import { defaultDay } from "./defaultDay"
import { ActivitySevenEventDefine, type Week } from "./SevenDefine"

/** The position of the last visible row, as a fraction of the list's height. */
const LAST_ROW = 0.75

/** The lists of a day. */
export enum Page {
  /**
   * The values pick the nodes `pages/page0` and `pages/page1`.
   */
  Tasks = 0,
  Packs = 1,
}

/** Shows the tasks or packs of one of seven days, and the final reward of the week. Its prefab contains `Days`. */
export abstract class DaysView extends BaseView {
  /**
   * Subclasses set this as a field, so it isn't available yet while the constructor of this class
   * runs.
   */
  protected abstract readonly week: Week
  #tasks!: UIList<DayTask>
  #packs!: Packs
  #prize!: ItemGrid
  #page = Page.Tasks
  /**
   * Counts from 1, like the names of the day nodes. 0 means that no day is listed, and `day` is
   * then undefined.
   */
  #day = 0

  /** Closes the windows that would cover the screen to which a task leads. */
  abstract closeForJump(): void

  override onInit(): void {
    this.#tasks = this.addList("pages/page0/scroll", DayTask)
    this.#packs = new Packs(
      this,
      {
        goods: ({ reward }) => reward,
        note: () => "",
        soldOut: soldOutMark,
        marksFree: true,
      },
      "pages/page1/scroll",
    )
    this.#prize = new ItemGrid(this, this.need("days/prize/itemGrid"), () => this.#claimPrize())
    for (const i of this.week.days.keys())
      this.onClick(`days/day${i + 1}`, () => {
        // Taps on the selected day or on a locked one do nothing.
        if (i + 1 !== this.#day && this.#isListed(i)) this.#selectDay(i + 1)
      })
  }

  override registerUpdateHandler(): void {
    for (const event of [
      ActivityEventDefine.OnActivityInfoTaskUpdate,
      ActivityEventDefine.OnActivityInfoUpdate,
      ActivitySevenEventDefine.OnActivitySevenInfoUpdate,
      PayEventDefine.PAY_INFO_UPDATE,
    ])
      this.addEvent(event, this.show)
  }

  override onAfterOpen(): void {
    const { days, prize } = this.week
    // The day is chosen below without waiting for the answers. Updates that arrive later redraw
    // the lists but don't change the selected day.
    for (const type of days) ISN("ActivityControl").send_24_14(type)
    runClock(this, () => timeLeftText(days[0]!))
    this.#prize.SetItemId(prize[0] ?? 0, prize[1])
    this.#packs.open()
    const { day, task } = defaultDay(days.map((type, i) => (this.#isListed(i) ? tasksOf(type) : undefined)))
    this.#day = day
    this.show()
    // The check of `task_id` keeps a row without an id from matching when `defaultDay` found no
    // task. A result of -1 or 0 needs no scrolling.
    const place = this.#tasks.datas?.findIndex(({ task_id }) => task_id && task_id === task) ?? 0
    // Scrolls no further than necessary, so that the group task in the first row stays visible if possible.
    if (place > 0) this.#tasks.scrollTo(place, 0.5, LAST_ROW)
  }

  showPage(page: Page): void {
    this.#page = page
    for (const other of [Page.Tasks, Page.Packs]) this.need(`pages/page${other}`).active = other === page
    this.show()
  }

  show(): void {
    const type = this.day
    // The spread makes a new array, so `reverse` doesn't disturb the cached map.
    const groups = type ? [...(ISN("ActivityDataCache").GetActivityInfo(type)?.group_task_list.values() ?? [])] : []
    this.#tasks.datas = type ? [...groups.reverse(), ...tasksOf(type)] : []
    this.#packs.show([{ packs: type ? boughtLast(packsOf(type)) : [] }])
    for (const i of this.week.days.keys()) this.#showDay(i)
    // If days 1 to 3 are listed, the last index is 2, `last` is 3 and the bar stands at 3/7. With
    // none listed, -1 + 1 gives an empty bar.
    const last = this.week.days.findLastIndex((_, i) => this.#isListed(i)) + 1
    this.need("days/ProgressBar", ProgressBar).progress = last / this.week.days.length
    this.need("days/prize/canGet").active = ISN("ActivitySevenDataCache").canGetLastReward(this.week)
  }

  /** The activity of the selected day. */
  get day(): ActivityType | undefined {
    return this.week.days[this.#day - 1]
  }

  /** The description of group tasks. */
  get groupTaskText(): Texts {
    return this.week.groupTaskText
  }

  #isListed(i: number): boolean {
    return !!ISN("ActivityDataCache").GetActivityInfo(this.week.days[i]!)?.state
  }

  #selectDay(day: number): void {
    this.#day = day
    this.show()
    // Runs after `show`, when the list already holds the new day's rows. Redraws caused by events
    // leave the scroll position alone.
    this.#tasks.toStart()
  }

  #showDay(i: number): void {
    const type = this.week.days[i]!
    const activities = ISN("ActivityDataCache")
    const isListed = this.#isListed(i)
    // The day's first group task decides the done mark. A day without data or group tasks gives
    // undefined and no mark.
    const [groupTask] = activities.GetActivityInfo(type)?.group_task_list.values() ?? []
    const isTasks = this.#page === Page.Tasks
    const node = `days/day${i + 1}`
    this.need(`${node}/chosen`).active = i + 1 === this.#day
    this.need(`${node}/lock`).active = !isListed
    this.need(`${node}/done`).active = isListed && isTasks && groupTask?.state === ActivityTaskState.HadGet
    // The dot follows the page: claimable tasks on one, a free pack on the other.
    this.need(`${node}/red`).active = isListed && (isTasks ? activities.GetTaskRedNum(type) > 0 : hasFreePack(type))
  }

  #claimPrize(): void {
    const cache = ISN("ActivitySevenDataCache")
    // While the reward can't be claimed, a tap shows the details of the item instead.
    if (cache.canGetLastReward(this.week)) cache.send_24_86(this.week)
    else ISN("BagModel").OpenItemTips(this.#prize.itemId, this.#prize.node)
  }
}

/** A task of a day, or its group task, which is done when all others are. */
class DayTask extends ListItem<ActivityTaskInfo, DaysView> {
  #goods!: ItemSlots

  override onInit(): void {
    this.#goods = new ItemSlots(this.view, this.need("rewards"))
    this.onClick("btnGet", () => {
      const { task_id, group_id } = this.data
      if (this.view.day) ISN("ActivityControl").send_24_15(this.view.day, task_id, group_id)
    })
    this.onClick("btnGo", () => {
      // The view closes if `followSource` reports success. Otherwise the player stays with the
      // list.
      if (this.#source && followSource(this.#source)) this.view.closeForJump()
    })
  }

  override onRender({ task_id, cfg, count, state }: ActivityTaskInfo): void {
    const row = configActivity_task.getDataByKey(task_id)
    const goal = row?.condition[2] ?? 0
    // A group task has no config row, so it gets the week's general text. An ordinary task with a
    // count of 2 and a goal of 5 ends in "(2/5)".
    this.need("txtDesc", Label).text = row
      ? `${row.desc}${format("(%s/%s)", count, goal)}`
      : GetLanguage(this.view.groupTaskText)
    this.#goods.show(cfg?.reward ?? [])
    const isOpen = state === ActivityTaskState.Normal
    // The source's chapter must lie before the current one: a source in chapter 5 can be followed
    // from chapter 6 on, but not during chapter 5.
    const canGo = isOpen && !!this.#source && this.#source.chapter_id < chapterDataCache.curChapterId
    this.need("btnGet").active = state === ActivityTaskState.CanGet
    this.need("imgReceived").active = state === ActivityTaskState.HadGet
    this.need("btnGo").active = canGo
    // Stands in for the go button when an open task has nowhere to lead, so each of the three
    // states shows one of these four nodes.
    this.need("imgUndone").active = isOpen && !canGo
  }

  get #source() {
    // A task without a row or a source looks up key 0.
    return configGoods_source.getDataByKey(configActivity_task.getDataByKey(this.data.task_id)?.acces ?? 0)
  }
}
