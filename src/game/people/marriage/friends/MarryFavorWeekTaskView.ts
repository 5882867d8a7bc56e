/*
 * Shows the marriage tasks with their progress and reward, and lets the player claim finished
 * ones. The tasks come from the config table, their state and count from the task cache. The list
 * is built on opening and again at each task update, so a row keeps no state of its own.
 */
import { format } from "../../../../base/format"
import { TaskState, TaskType } from "../../../../config/contract/tasks"
import type { Row } from "../../../../config/Tables"
import { Label } from "../../../../engine/components/Label"
import { ProgressBar } from "../../../../engine/components/ProgressBar"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { TaskEventDefine } from "../../../hub/task/TaskDefine"
import { ItemGrid } from "../../../shared/widgets/ItemGrid"

type Task = Row<"Marry_task">

/** The weekly marriage tasks. */
export class MarryFavorWeekTaskView extends BaseView {
  #list!: UIList<TaskRow>

  override onInit(): void {
    this.#list = this.addList("tasks", TaskRow)
  }

  override registerUpdateHandler(): void {
    this.addEvent(TaskEventDefine.TASK_INFO_UPDATE, this.#show)
  }

  override onAfterOpen(): void {
    this.#show()
  }

  /** Lists the tasks, claimable ones first. */
  #show(): void {
    const rankOf = (task: Task) => (stateOf(task) === TaskState.Complete ? 0 : stateOf(task))
    // Sorting works in place, so the config rows are copied first. Tasks of equal rank are ordered
    // by id.
    this.#list.datas = [...configMarry_task.rows].sort((a, b) => rankOf(a) - rankOf(b) || a.id - b.id)
  }
}

class TaskRow extends ListItem<Task> {
  #reward!: ItemGrid

  override onInit(): void {
    this.#reward = new ItemGrid(this.view, this.need("itemGrid"))
    this.onClick("btnGet", () => ISN("TaskControl").send_10_2(TaskType.Marry, this.data.id))
  }

  override onRender(task: Task): void {
    // The third value of the condition is the target. Without it the target is 1, which also keeps
    // the division below from failing.
    const [, , target = 1] = task.condition
    const [gtid = 0, count = 0] = task.reward[0] ?? []
    const state = stateOf(task)
    // The count matters only while the task is unfinished, and is capped: with a target of 5, a
    // count of 2 gives 2/5 and a count of 7 gives 5/5. In other states the bar is full.
    const done = state === TaskState.Normal ? Math.min(infoOf(task)?.count ?? 0, target) : target
    this.#reward.SetItemId(gtid, count)
    this.need("txtDesc", Label).text = task.desc
    this.need("ProgressBar", ProgressBar).progress = done / target
    this.need("ProgressBar/schedule", Label).text = format("%s/%s", done, target)
    this.need("btnGet").active = state === TaskState.Complete
    this.need("imgReceived").active = state === TaskState.Received
    this.need("imgUndone").active = state === TaskState.Normal
  }
}

const infoOf = ({ id }: Task) => ISN("TaskDataCache").GetTaskItem(TaskType.Marry, id)
/**
 * A task that the cache does not know counts as `Normal`, with a progress of 0.
 */
const stateOf = (task: Task): TaskState => infoOf(task)?.state ?? TaskState.Normal
