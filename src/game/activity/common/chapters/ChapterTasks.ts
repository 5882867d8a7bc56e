/*
 * Shows up to three tasks of a chapter and claims their rewards. The configuration decides which
 * tasks belong to a group and in which order, while the activity cache supplies their state.
 * `show` remembers the group, and a later tap on a claim button looks the task up again by that
 * group and its row index, so `show` has to run before a claim can find its task.
 */
import { ActivityTaskState, type ActivityType } from "../../../../config/contract/activities"
import { Label } from "../../../../engine/components/Label"
import type { Node } from "../../../../engine/Node"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { ItemSlots } from "../../../shared/widgets/ItemSlots"
import type { ActivityTaskInfo } from "../../framework/ActivityDefine"

export type ChapterTask = Pick<ActivityTaskInfo, "task_id" | "state">

const TASKS = [0, 1, 2]

/** Returns the three tasks of a chapter by its task group. Tasks that the server hasn't sent yet count as not done. */
export function tasksOf(type: ActivityType, group: number): ChapterTask[] {
  const known = ISN("ActivityDataCache").GetActivityInfo(type)?.task_list
  const ids = configActivity_task_group.getDataByKey(group)?.task_list ?? []
  // Keeps the configured order and cuts off whatever follows the third task. A group without
  // configuration gives an empty list, which hides all three rows.
  return ids.slice(0, TASKS.length).map(task_id => known?.get(task_id) ?? { task_id, state: ActivityTaskState.Normal })
}

/** Three tasks with their rewards, each in a `RichTaskRow`: `task0` to `task2`. */
export class ChapterTasks {
  readonly #rewards: readonly ItemSlots[]
  #group = 0

  constructor(
    view: BaseView,
    private readonly type: ActivityType,
    private readonly root: Node = view.node,
  ) {
    // The slots are created once per row, and `#showTask` refills them by the same index.
    this.#rewards = TASKS.map(i => new ItemSlots(view, need(root, `task${i}/rewards`)))
    for (const i of TASKS) view.onClick(need(root, `task${i}/btnGet`), () => this.#claim(i))
  }

  show(group: number): void {
    this.#group = group
    const tasks = tasksOf(this.type, group)
    for (const i of TASKS) this.#showTask(need(this.root, `task${i}`), i, tasks[i])
  }

  #claim(index: number): void {
    // Reads the state afresh at the tap rather than keeping it from the last `show`, so a reward
    // that is no longer claimable sends no request.
    const task = tasksOf(this.type, this.#group)[index]
    if (task?.state === ActivityTaskState.CanGet)
      ISN("ActivityControl").send_24_15(this.type, task.task_id, this.#group)
  }

  #showTask(node: Node, index: number, task?: ChapterTask): void {
    // A group with two tasks passes undefined for index 2, which hides `task2`.
    node.active = !!task
    if (!task) return
    const { task_id, state } = task
    const { desc = "", reward = [] } = configActivity_task.getDataByKey(task_id) ?? {}
    need(node, "txtDesc", Label).text = desc
    need(node, "btnGet").active = state === ActivityTaskState.CanGet
    need(node, "imgReceived").active = state === ActivityTaskState.HadGet
    need(node, "imgUndone").active = state === ActivityTaskState.Normal
    this.#rewards[index]!.show(reward)
  }
}
