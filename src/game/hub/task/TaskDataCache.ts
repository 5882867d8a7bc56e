import type { Messages, TaskInfo } from "../../../../build/generated/messages"
import { getOrAdd } from "../../../base/getOrAdd"
import { TaskState, TaskType } from "../../../config/contract/tasks"
import { countRed } from "../../../ui/red/countRed"
import { DailyBoxState, TaskEventDefine } from "./TaskDefine"

declare global {
  interface Singletons {
    TaskDataCache: TaskDataCache
  }
}

/** The last received state of all tasks. The client doesn't change it on its own. */
export class TaskDataCache {
  /** Tasks by type, then by id. */
  readonly taskList = new Map<TaskType, Map<number, TaskInfo>>()
  /** Today's activity points. */
  dailyPoint = 0
  /** States by box id, 1 to 5. Boxes that the server hasn't sent are missing. */
  readonly dailyBoxList = new Map<number, DailyBoxState>()
  /** The current main task, or 0 if all are done. */
  curMainTaskId = 1

  UpdateTaskInfo(list: readonly TaskInfo[]): void {
    this.taskList.clear()
    this.#store(list)
    this.#chooseMainTask()
    this.#notify()
  }

  UpdateTaskInfoAdd(list: readonly TaskInfo[]): void {
    this.#store(list)
    if (list.some(({ type }) => type === TaskType.Main)) this.#chooseMainTask()
    this.#notify()
  }

  UpdateDailyBox({ daily_point, box_list }: Messages["task.task_daily_point_s2c"]): void {
    this.dailyPoint = daily_point
    this.dailyBoxList.clear()
    for (const { k, v } of box_list) this.dailyBoxList.set(k, v)
    this.#notifyDaily()
  }

  UpdateDailyBoxReceive(ids: readonly number[]): void {
    for (const id of ids) this.dailyBoxList.set(id, DailyBoxState.Received)
    this.#notifyDaily()
  }

  GetTaskItem(kind: TaskType, taskId: number): TaskInfo | null {
    return this.taskList.get(kind)?.get(taskId) ?? null
  }

  GetTaskList(kind: TaskType): ReadonlyMap<number, TaskInfo> | undefined {
    return this.taskList.get(kind)
  }

  GetCurMainTaskId(): number {
    return this.curMainTaskId
  }

  GetCurMainTask(): TaskInfo | null {
    return this.GetTaskItem(TaskType.Main, this.curMainTaskId)
  }

  GetDailyPoint(): number {
    return this.dailyPoint
  }

  GetDailyBoxList(): ReadonlyMap<number, DailyBoxState> {
    return this.dailyBoxList
  }

  /** Whether a box can be claimed. `point` is the number of activity points that it needs. */
  isBoxClaimable(boxId: number, point: number): boolean {
    return point <= this.dailyPoint && this.dailyBoxList.get(boxId) === DailyBoxState.Normal
  }

  GetMainDailyTaskRed(): number {
    const tasks = [...(this.taskList.get(TaskType.Daily)?.values() ?? [])]
    const boxes = configDaily_task_reward.rows
    return (
      tasks.filter(({ state }) => state === TaskState.Complete).length +
      boxes.filter(({ box_id, point }) => this.isBoxClaimable(box_id, point)).length
    )
  }

  GetTaskAndAchieveRed(): number {
    return this.GetMainDailyTaskRed() + ISN("AchievementDataCache").GetHasRed()
  }

  #store(list: readonly TaskInfo[]): void {
    for (const task of list) {
      const known = getOrAdd(this.taskList, task.type, () => new Map())
      known.set(task.task_id, task)
    }
  }

  /** Chooses the first task whose reward hasn't been claimed. */
  #chooseMainTask(): void {
    const open = [...(this.taskList.get(TaskType.Main)?.values() ?? [])].filter(
      ({ state }) => state !== TaskState.Received,
    )
    this.curMainTaskId = open.length ? Math.min(...open.map(({ task_id }) => task_id)) : 0
  }

  #notify(): void {
    normalEvent.emit(TaskEventDefine.TASK_INFO_UPDATE)
  }

  #notifyDaily(): void {
    normalEvent.emit(TaskEventDefine.TASK_DAILY_UPDATE)
  }
}

countRed("MainDailyTask", () => ISN("TaskDataCache").GetMainDailyTaskRed())
countRed("MainTaskAndAchieve", () => ISN("TaskDataCache").GetTaskAndAchieveRed())
