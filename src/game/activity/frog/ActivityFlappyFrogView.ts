/*
 * Brings the start screen to life and leads on to the game, the guide and the ranking. On opening
 * it requests the activity and the best score, and events then fill in the score and the reward
 * task. The view keeps no copy of the task: `#task` looks it up in the activity cache, so the
 * display and the claim button both use the current data.
 */
import { ActivityTaskState, ActivityType } from "../../../config/contract/activities"
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"
import { ItemSlots } from "../../shared/widgets/ItemSlots"
import { runClock, timeLeftText } from "../common/clock"
import { runIfOpen } from "../common/gate"
import { ActivityEventDefine } from "../framework/ActivityDefine"
import { ActivityFrogEvent, FrogGuide } from "./FrogDefine"

const FLAPPY = ActivityType.FrogFlappy

/** The start screen of the flying game, with the best score and the reward task. */
export class ActivityFlappyFrogView extends BaseView {
  override fullScreen = true
  #rewards!: ItemSlots

  override onInit(): void {
    this.#rewards = new ItemSlots(this, this.need("prize/rewards"))
    this.onClick("btnStart", () => runIfOpen(FLAPPY, () => uiMgr.openView("ActivityFlappyFrogGameView")))
    this.onClick("btnHelp", () => uiMgr.openView("ActivityFrogGameGuideView", FrogGuide.Flying))
    this.onClick("btnRank", () => uiMgr.openView("ActivityFlappyFrogRankView"))
    this.onClick("prize/state/btnGet", () => {
      const task = this.#task
      if (task) ISN("ActivityControl").send_24_15(FLAPPY, task.task_id, task.group_id)
    })
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivityFrogEvent.OnFlappyFrogInfoUpdate, best => {
      this.need("txtBest", Label).text = String(best)
    })
    this.addEvent(ActivityEventDefine.OnActivityInfoTaskUpdate, this.#showTask)
    this.addEvent(ActivityEventDefine.OnActivityInfoUpdate, this.#showTask)
  }

  override onAfterOpen(): void {
    // `noteVisit` stores the visit as it answers, so it must be called just once per opening. The
    // guide follows a second later, at the first visit only.
    if (ISN("ActivityFrogDataCache").noteVisit("flappyfrog"))
      this.after(1, () => uiMgr.openView("ActivityFrogGameGuideView", FrogGuide.Flying))
    ISN("ActivityControl").send_24_14(FLAPPY)
    ISN("ActivityFrogControl").send_24_130()
    runClock(this, () => timeLeftText(FLAPPY))
    // Shows the task that is already in the cache, without waiting for the reply.
    this.#showTask()
    this.playMusic("frog_festival")
  }

  /** The task with the lowest id, the only one that is shown. */
  get #task() {
    const tasks = ISN("ActivityDataCache").GetActivityInfo(FLAPPY)?.task_list.values() ?? []
    // The map keeps the order in which tasks arrived, so a copy is sorted: ids 12, 7 and 9 give
    // task 7. Without tasks the result is undefined.
    return [...tasks].sort((a, b) => a.task_id - b.task_id)[0]
  }

  #showTask(): void {
    const task = this.#task
    this.need("prize").active = !!task
    if (!task) return
    const { task_id, state } = task
    const { desc = "", reward = [] } = configActivity_task.getDataByKey(task_id) ?? {}
    this.need("prize/txtDesc", Label).text = desc
    this.#rewards.show(reward)
    // Each of the three nodes stands for another state, so at most one of them is visible.
    this.need("prize/state/btnGet").active = state === ActivityTaskState.CanGet
    this.need("prize/state/imgReceived").active = state === ActivityTaskState.HadGet
    this.need("prize/state/imgUndone").active = state === ActivityTaskState.Normal
  }
}
