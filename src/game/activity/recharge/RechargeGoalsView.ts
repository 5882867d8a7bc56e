/*
 * Shows recharge goals with their progress and rewards, for one activity or for several behind
 * tabs. A subclass supplies `types`; `select` sets the current `type`, and `show` draws the goals
 * of that type from the shared activity cache. Opening requests the tasks of each type, and the
 * activity events then call `show` again. The rows go back to the view for the selected type and
 * for the way to the shop.
 */
import { Texts } from "../../../../build/generated/texts"
import { decimal } from "../../../base/numbers"
import { ActivityTaskState, type ActivityType } from "../../../config/contract/activities"
import { Label } from "../../../engine/components/Label"
import { ProgressBar } from "../../../engine/components/ProgressBar"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { TabRow } from "../../../ui/widgets/TabRow"
import { shareOf } from "../../shared/ladder/lineOf"
import { showRules } from "../../shared/message/showRules"
import { ItemSlots } from "../../shared/widgets/ItemSlots"
import { runClock, timeLeftText, WINDOW_CLOCK } from "../common/clock"
import { RECHARGE, tasksOf } from "../common/eventTasks"
import { goShopping } from "../common/goShopping"
import { ActivityEventDefine, type ActivityTaskInfo } from "../framework/ActivityDefine"

/** The recharge goals of one or several activities. Its prefab is a `GoalWindow`, with one tab per activity. */
export abstract class RechargeGoalsView extends BaseView {
  /**
   * A type's index here is also the index of its tab, so the order must match that of the tabs in
   * the prefab. It also decides which activity is selected first.
   */
  abstract readonly types: readonly ActivityType[]
  list!: UIList<GoalRow>
  type!: ActivityType
  tabs?: TabRow
  /** Whether the goals are shown. A window without tabs stays empty until the server has replied. */
  isFilled = false

  override onInit(): void {
    const { types } = this
    this.list = this.addList("scroll", GoalRow)
    this.need("txtAbout", Label).text = GetLanguage(Texts.RechargeGoalTip)
    this.onClick("btnHelp", () => showRules(Texts.RechargeGoalRules, Texts.PleaseNote))
    if (types.length > 1) this.tabs = new TabRow(this, "tabs/tab", types.keys(), tab => this.select(types[tab]!))
  }

  override registerUpdateHandler(): void {
    const { OnActivityInfoTaskUpdate, OnActivityInfoUpdate, OnActivityTaskReward } = ActivityEventDefine
    for (const event of [OnActivityInfoTaskUpdate, OnActivityInfoUpdate, OnActivityTaskReward])
      this.addEvent(event, () => {
        // From the first event on, the goals and the clock are shown, also in a window without
        // tabs.
        this.isFilled = true
        this.show()
      })
    // Added after the handlers above, which refill the list. A claimed reward also brings the list
    // back to its start.
    this.addEvent(OnActivityTaskReward, () => this.list.toStart())
  }

  override onAfterOpen(): void {
    const activities = ISN("ActivityDataCache")
    // The types whose activity is known and has a state other than 0. The others get no tab, but
    // their tasks are requested all the same.
    const listed = this.types.filter(type => activities.GetActivityInfo(type)?.state)
    for (const type of this.types) ISN("ActivityControl").send_24_14(type)
    // The tabs stay as they are until the next opening, even if an activity begins or ends meanwhile.
    if (this.tabs) for (const [i, type] of this.types.entries()) this.tabs.node(i).active = listed.includes(type)
    // With tabs, the goals are drawn at once from what the cache holds, without waiting for a
    // reply.
    this.isFilled = !!this.tabs
    // If no activity is listed, the first type is selected anyway, so that `type` is set before
    // the clock and `show` read it.
    this.select(listed[0] ?? this.types[0]!)
    runClock(this, () => this.timeLeft, WINDOW_CLOCK)
  }

  select(type: ActivityType): void {
    // Set before `show`, which reads the goals, the time left and the title through it.
    this.type = type
    this.tabs?.choose(this.types.indexOf(type))
    this.show()
    this.list.toStart()
  }

  get timeLeft(): string {
    return this.isFilled ? timeLeftText(this.type) : ""
  }

  show(): void {
    const activities = ISN("ActivityDataCache")
    this.list.datas = this.isFilled ? tasksOf(this.type) : []
    this.need(WINDOW_CLOCK, Label).text = this.timeLeft
    const { name } = activities.GetActivityInfo(this.type)?.activityCfg ?? {}
    // Without a name in the config the title stays as it is, instead of becoming blank.
    if (name) this.need("imgTitle/txtTitle", Label).text = name
    // Covers every tab and not just the selected one, so that rewards waiting behind the others
    // are marked too.
    if (this.tabs) for (const [i, type] of this.types.entries()) this.tabs.dot(i, activities.GetTaskRedNum(type) > 0)
  }

  /** Opens the limited offers of the shop and closes this window. */
  shop(): void {
    goShopping(PanelTabType.Shop_Limit, 0)
  }
}

class GoalRow extends ListItem<ActivityTaskInfo, RechargeGoalsView> {
  #rewards!: ItemSlots

  override onInit(): void {
    this.#rewards = new ItemSlots(this.view, this.need("rewards"))
    // The claim is sent for the selected activity, since the row takes the type from the view.
    this.onClick("btnGet", () =>
      ISN("ActivityControl").send_24_15(this.view.type, this.data.task_id, this.data.group_id),
    )
    this.onClick("btnGo", () => this.view.shop())
  }

  override onRender({ task_id, state, count }: ActivityTaskInfo): void {
    const { condition = [], reward = [], desc = "" } = configActivity_task.getDataByKey(task_id) ?? {}
    // Recharge goals count in hundredths, others in whole units. A count of 500 and a goal of 1000
    // read 5/10 for a recharge goal and 500/1000 for another one.
    const unit = condition[0] === RECHARGE ? 100 : 1
    const goal = condition[2] ?? 1
    this.need("txtDesc", Label).text = desc
    this.#rewards.show(reward)
    // Takes the undivided numbers: count and goal have the same unit, so it cancels out.
    this.need("ProgressBar", ProgressBar).progress = shareOf(count, goal)
    this.need("ProgressBar/schedule", Label).text = `${decimal(count / unit)}/${decimal(goal / unit)}`
    // A state matches at most one of these three, which matters because the nodes share the same
    // corner of the row.
    this.need("btnGet").active = state === ActivityTaskState.CanGet
    this.need("btnGo").active = state === ActivityTaskState.Normal
    this.need("imgReceived").active = state === ActivityTaskState.HadGet
  }
}
