/*
 * Lists the war's tasks with progress and rewards and sends the request to claim a reward. The
 * view asks for fresh task data on opening and redraws when either activity event arrives. The row
 * renders one task from its state in the cache and its configuration, and a claim changes nothing
 * on screen until such a redraw.
 */
import { ActivityTaskState, ActivityType } from "../../../../config/contract/activities"
import { Label } from "../../../../engine/components/Label"
import { ProgressBar } from "../../../../engine/components/ProgressBar"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseSubView } from "../../../../ui/view/BaseSubView"
import { ActivityEventDefine } from "../../../activity/framework/ActivityDefine"
import { ItemSlots } from "../../../shared/widgets/ItemSlots"
import type { WarTask } from "../CrossWarDataCache"

/** Sort keys: claimable tasks come first, claimed ones last. */
const order: Readonly<Record<ActivityTaskState, number>> = {
  [ActivityTaskState.CanGet]: 0,
  [ActivityTaskState.Normal]: 1,
  [ActivityTaskState.HadGet]: 2,
}

/** The tasks of this war. */
export class CrossWarTaskView extends BaseSubView {
  override poolTime = 3000
  #list!: UIList<WarTaskRow>

  override onInit(): void {
    this.#list = this.addList("listTasks", WarTaskRow)
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivityEventDefine.OnActivityInfoTaskUpdate, this.#show)
    this.addEvent(ActivityEventDefine.OnActivityInfoUpdate, this.#show)
  }

  override onAfterOpen(): void {
    ISN("ActivityControl").send_24_14(ActivityType.CrossWar)
    this.#show()
  }

  #show(): void {
    // The difference of the sort keys puts a claimable task (0) before an unfinished one (1) and a
    // claimed one (2).
    this.#list.datas = ISN("CrossWarDataCache").tasks.sort((a, b) => order[a.state] - order[b.state])
  }
}

class WarTaskRow extends ListItem<WarTask, CrossWarTaskView> {
  #rewards!: ItemSlots

  override onInit(): void {
    this.#rewards = new ItemSlots(this.view, this.need("rewards"))
    this.onClick("btnGet", () => {
      // Read on the tap, so the request names the task that the row shows at that moment.
      const { task_id, group_id } = this.data
      ISN("ActivityControl").send_24_15(ActivityType.CrossWar, task_id, group_id)
    })
  }

  override onRender({ task_id, count, state }: WarTask): void {
    // The defaults let a task without a configuration row render with empty text, no rewards and
    // 0/0.
    const { desc = "", condition = [], difference = 0, reward = [] } = configActivity_task.getDataByKey(task_id) ?? {}
    // The difference is taken off both the goal and the count. With a goal of 30, a difference of
    // 10 and a count of 25, the row shows 15/20 and the bar stands at 0.75.
    const target = (condition[2] ?? 0) - difference
    // Limited to the range from 0 to the target, so a count of 40 in that example still reads
    // 20/20.
    const done = Math.min(Math.max(count - difference, 0), target)
    this.#rewards.show(reward)
    this.need("txtDesc", Label).text = desc
    // A target of 0 would divide by zero, so the bar stays empty then.
    this.need("ProgressBar", ProgressBar).progress = target > 0 ? done / target : 0
    this.need("ProgressBar/schedule", Label).text = `${done}/${target}`
    this.need("btnGet").active = state === ActivityTaskState.CanGet
    this.need("imgReceived").active = state === ActivityTaskState.HadGet
    this.need("imgUndone").active = state === ActivityTaskState.Normal
  }
}
