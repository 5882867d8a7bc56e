import { Texts } from "../../../../build/generated/texts"
import { decimal } from "../../../base/numbers"
import { ActivityTaskState, type ActivityType } from "../../../config/contract/activities"
import type { Pairs } from "../../../config/pairs"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { ProgressBar } from "../../../engine/components/ProgressBar"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { shareOf } from "../../shared/ladder/lineOf"
import { ItemGrid } from "../../shared/widgets/ItemGrid"
import { ActivityEventDefine, type ActivityTaskInfo } from "../framework/ActivityDefine"
import { runClock, secondsLeft, timeLeftText, WINDOW_CLOCK } from "./clock"
import { RECHARGE, tasksOf } from "./eventTasks"
import { isOpen } from "./gate"

/** A row above the tasks that opens a related screen. */
export interface LeadRow {
  text(): string
  goods: readonly [gtid: number, count: number]
  /** Runs when the button is tapped. The task list closes afterwards. */
  go(): void
}

export interface EventTasks {
  lead?: readonly LeadRow[]
  /** The tasks are reset at the server's midnight. The countdown runs until then, or until the end of the event. */
  daily?: boolean
  /** The list is empty on opening, until the server has answered. */
  isBuiltByUpdate?: boolean
  /** Shows progress beyond the goal: "12/10". */
  isUncapped?: boolean
  /** Task groups that are left out, because another screen shows them. */
  except?: readonly number[]
  /** The class that fills rows. Default: `TaskLine`. */
  row?: new () => ListItem<Line>
}

type Line = ActivityTaskInfo | LeadRow

/** The tasks of an activity. Its prefab is a `TaskWindow`. */
export class EventTasksView extends BaseView {
  declare openArgs: [type: ActivityType]
  readonly rules: EventTasks = {}
  list!: UIList<ListItem<Line>>

  get isUncapped(): boolean | undefined {
    return this.rules.isUncapped
  }

  override onInit(): void {
    this.list = this.addList("scroll", this.rules.row ?? TaskLine)
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivityEventDefine.OnActivityInfoTaskUpdate, this.show)
    this.addEvent(ActivityEventDefine.OnActivityInfoUpdate, this.show)
  }

  override onAfterOpen(): void {
    const [type] = this.openArgs
    ISN("ActivityControl").send_24_14(type)
    const { daily, isBuiltByUpdate } = this.rules
    runClock(this, () => (daily ? untilReset(type) : timeLeftText(type)), WINDOW_CLOCK)
    if (!isBuiltByUpdate) this.show()
  }

  show(): void {
    const [type] = this.openArgs
    const { lead = [], except } = this.rules
    this.list.datas = [...lead, ...tasksOf(type, except)]
  }
}

/** The text with the time until the next day or, if the event ends before, until its end. */
function untilReset(type: ActivityType): string {
  const today = TimeUtil.getNextDayTime() - TimeUtil.serverTime
  const isLastDay = !isOpen(type) || secondsLeft(ISN("ActivityDataCache").GetActivityInfo(type)) <= today
  return isLastDay ? timeLeftText(type) : textWith(Texts.NewDayIn, TimeUtil.formatTimeStringForSecond(today))
}

interface TaskView extends BaseView {
  openArgs: readonly [type: ActivityType, ...unknown[]]
  isUncapped?: boolean
}

/** Fills a `TaskRow` with a task or a `LeadRow`. Override `claim` if the view isn't opened with the activity. */
export class TaskLine extends ListItem<Line, TaskView> {
  #reward?: ItemGrid
  #textY = 0

  override onInit(): void {
    this.#textY = this.need("txtDesc").y
    this.onClick("btnGet", () => {
      if ("task_id" in this.data) this.claim(this.data)
    })
    this.onClick("btnGo", () => {
      if ("go" in this.data) this.data.go()
      this.view.close()
    })
  }

  /** The factor by which rewards are multiplied. */
  get times(): number {
    return 1
  }

  override onRender(line: Line): void {
    const isLead = "go" in line
    const state = isLead ? undefined : line.state
    this.need("btnGo").active = isLead
    const back = this.node.find("lead")
    if (back) back.active = isLead
    this.need("ProgressBar").active = !isLead
    // Without the bar, the text stands in the middle of the row.
    this.need("txtDesc").y = this.#textY - (isLead ? 18 : 0)
    this.need("btnGet").active = state === ActivityTaskState.CanGet
    this.need("imgReceived").active = state === ActivityTaskState.HadGet
    this.need("imgUndone").active = state === ActivityTaskState.Normal
    if (isLead) {
      this.showGoods([line.goods])
      this.need("txtDesc", Label).text = line.text()
      return
    }
    const row = configActivity_task.getDataByKey(line.task_id)
    const unit = row?.condition[0] === RECHARGE ? 100 : 1
    const skipped = row?.difference ?? 0
    const goal = (row?.condition[2] ?? unit) / unit - skipped
    const count = Math.max(line.count / unit - skipped, 0)
    const done = this.view.isUncapped ? count : Math.min(count, goal)
    this.showGoods(row?.reward ?? [])
    this.need("txtDesc", Label).text = row?.desc ?? ""
    this.need("ProgressBar", ProgressBar).progress = shareOf(count, goal)
    this.need("ProgressBar/schedule", Label).text = `${decimal(done)}/${decimal(goal)}`
  }

  /** Shows the first goods of the reward. */
  protected showGoods([[gtid = 0, count = 0] = []]: Pairs): void {
    this.#reward ??= new ItemGrid(this.view, this.need("itemGrid"))
    if (gtid) this.#reward.SetItemId(gtid, count * this.times)
  }

  claim({ task_id, group_id }: ActivityTaskInfo): void {
    ISN("ActivityControl").send_24_15(this.view.openArgs[0], task_id, group_id)
  }
}
