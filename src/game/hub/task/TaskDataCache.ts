import type { Messages, TaskInfo } from "../../../../build/generated/messages"
import { countRed } from "../../../ui/red/countRed"
import { DailyBoxState, TaskEventDefine, TaskState, TaskType } from "./TaskDefine"

declare global {
  interface Singletons {
    TaskDataCache: TaskDataCache
    /** The collection handbook, which shares the tasks' window. */
  }
}

/** Every task as the server told it last. Nothing here is reckoned or changed by the client itself. */
export class TaskDataCache {
  /** By kind, then by the row's id. */
  readonly taskList = new Map<TaskType, Map<number, TaskInfo>>()
  /** Today's activity points. */
  dailyPoint = 0
  /** By box, 1 to 5; one that was never told has no state. */
  readonly dailyBoxList = new Map<number, DailyBoxState>()
  /** 0 once all are done. */
  curMainTaskId = 1

  UpdateTaskInfo(list: readonly TaskInfo[]): void {
    this.taskList.clear()
    this.#file(list)
    this.#chooseMainTask()
    this.#tell()
  }

  UpdateTaskInfoAdd(list: readonly TaskInfo[]): void {
    this.#file(list)
    if (list.some(({ type }) => type === TaskType.Main)) this.#chooseMainTask()
    this.#tell()
  }

  UpdateDailyBox({ daily_point, box_list }: Messages["task.task_daily_point_s2c"]): void {
    this.dailyPoint = daily_point
    this.dailyBoxList.clear()
    for (const { k, v } of box_list) this.dailyBoxList.set(k, v)
    this.#tellDaily()
  }

  UpdateDailyBoxReceive(ids: readonly number[]): void {
    for (const id of ids) this.dailyBoxList.set(id, DailyBoxState.Received)
    this.#tellDaily()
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

  /** Whether the day's points have earned a box that still waits. */
  isBoxDue(boxId: number, point: number): boolean {
    return point <= this.dailyPoint && this.dailyBoxList.get(boxId) === DailyBoxState.Normal
  }

  GetMainDailyTaskRed(): number {
    const tasks = [...(this.taskList.get(TaskType.Daily)?.values() ?? [])]
    const boxes = configDaily_task_reward.getDatas() ?? []
    return (
      tasks.filter(({ state }) => state === TaskState.Complete).length +
      boxes.filter(({ box_id, point }) => this.isBoxDue(box_id, point)).length
    )
  }

  GetTaskAndAchieveRed(): number {
    return this.GetMainDailyTaskRed() + ISN("AchievementDataCache").GetHasRed()
  }

  #file(list: readonly TaskInfo[]): void {
    for (const task of list) {
      let known = this.taskList.get(task.type)
      if (!known) {
        known = new Map()
        this.taskList.set(task.type, known)
      }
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

  #tell(): void {
    normalEvent.emit(TaskEventDefine.TASK_INFO_UPDATE)
  }

  #tellDaily(): void {
    normalEvent.emit(TaskEventDefine.TASK_DAILY_UPDATE)
  }
}

countRed("MainDailyTask", () => ISN("TaskDataCache").GetMainDailyTaskRed())
countRed("MainTaskAndAchieve", () => ISN("TaskDataCache").GetTaskAndAchieveRed())
