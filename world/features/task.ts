import type { KV, TaskInfo } from "../../build/generated/messages"
import { TaskKind } from "../../content/tasks/kinds"
import { OpenFunction } from "../../src/config/contract/functions"
import { TaskState, TaskType } from "../../src/config/contract/tasks"
import type { Row } from "../../src/config/Tables"
import { countOf } from "../counts"
import { give, reward } from "../economy"
import { feature, type TaskSet } from "../Feature"
import type { Player } from "../Player"
import { Refusal, refuse } from "../refuse"
import type { Session } from "../Session"
import { totalsOf } from "../strength"
import { mailUnclaimed } from "./mail"
import { functionsOf } from "./role"

declare module "../Feature" {
  interface PlayerData {
    task: {
      /** The next main task. All earlier ones are claimed. */
      main: number
      /** The counts of the daily tasks at the start of the day, by task id. */
      morning: Record<number, number>
      /** The daily tasks and boxes that were claimed today. */
      daily: number[]
      boxes: number[]
      /** The total number of claimed daily tasks, and the total playing time in seconds. */
      dailyDone: number
      seconds: number
      /** Progress reported by other features, by kind of task and its detail. */
      deeds: Record<string, number>
    }
  }
}

/** The last sent state of each task by session, so that only changes are sent. */
const sentTasks = new WeakMap<Session, Map<string, string>>()

/** Main tasks, which guide players through the game, and daily tasks, which are reset each day. */
export default feature({
  name: "task",
  fresh: () => ({ main: 1, morning: {}, daily: [], boxes: [], dailyDone: 0, seconds: 0, deeds: {} }),

  counts: {
    [TaskKind.Level]: ({ saved }) => saved.level,
    [TaskKind.Power]: player => totalsOf(player).power,
    [TaskKind.DailyTasks]: player => player.data("task").dailyDone,
    [TaskKind.Minutes]: player => Math.floor(player.data("task").seconds / 60),
  },

  /** Mails the rewards of finished daily tasks, and of the boxes that their points open. */
  onDayEnd(player) {
    if (!functionsOf(player).includes(OpenFunction.FUNC_DAILY_TASK)) return
    const record = player.data("task")
    const { Daily_task, NewFuncOpen } = player.world.tables
    const done = dailyTasksOf(player).filter(({ state }) => state === TaskState.Complete)
    record.daily.push(...done.map(({ task_id }) => task_id))
    record.dailyDone += done.length
    const rows = [...done.map(({ task_id }) => Daily_task.getDataByKey(task_id)!), ...claimBoxes(player)]
    const goods = rows.flatMap(row => row.reward)
    mailUnclaimed(player, goods, Number(NewFuncOpen.getDataByKey(OpenFunction.FUNC_DAILY_TASK)?.desc))
  },

  onNewDay(player) {
    const record = player.data("task")
    const tasks = player.world.tables.Daily_task.rows
    record.morning = Object.fromEntries(tasks.map(({ id, condition }) => [id, countOf(player, condition) ?? 0]))
    record.daily = []
    record.boxes = []
    if (player.session) sendAll(player)
  },

  onEnter: sendAll,

  everySecond(player) {
    player.data("task").seconds++
  },

  afterChanges(player) {
    const known = player.session && sentTasks.get(player.session)
    if (!known) return
    const task_list = tasksOf(player).filter(task => known.get(keyOf(task)) !== JSON.stringify(task))
    if (!task_list.length) return
    for (const task of task_list) known.set(keyOf(task), JSON.stringify(task))
    player.send("task.task_update_s2c", { task_list })
  },

  requests: {
    "task.task_commit_c2s"(player, { type, task_id }) {
      if (claim(player, type, task_id)) player.send("task.task_commit_s2c", { type, task_id })
      else refuse(player, Refusal.Invalid)
    },

    "task.task_commit_all_c2s"(player, { type }) {
      for (const task of tasksOf(player)) if (task.type === type) claim(player, type, task.task_id)
    },

    "task.task_req_daily_box_c2s"(player) {
      const boxes = claimBoxes(player)
      player.send("task.task_req_daily_box_s2c", { box_list: boxes.map(({ box_id }) => box_id) })
      reward(
        player,
        boxes.flatMap(row => row.reward),
      )
    },
  },
})

/** Claims some tasks if all of them are finished, else none. */
export function claimAll(player: Player, type: TaskType, ids: readonly number[]): boolean {
  const isFinished = ({ task_id, state }: TaskInfo) => ids.includes(task_id) && state === TaskState.Complete
  if (tasksOf(player).filter(task => task.type === type && isFinished(task)).length < ids.length) return false
  return ids.every(id => claim(player, type, id))
}

/** Gives the reward of a finished task. Returns false if the task isn't finished. */
function claim(player: Player, type: TaskType, id: number): boolean {
  const task = tasksOf(player).find(task => task.type === type && task.task_id === id)
  if (task?.state !== TaskState.Complete) return false
  const record = player.data("task")
  const { Main_task, Daily_task } = player.world.tables
  const set = setsOf(player).find(set => set.type === type)
  // For main and daily tasks, the client has an animation instead of the reward window.
  if (set) {
    reward(player, set.rows.find(row => row.id === id)!.reward)
    set.received.push(id)
  } else if (type === TaskType.Main) {
    give(player, Main_task.getDataByKey(id)!.reward)
    record.main = id + 1
  } else {
    give(player, Daily_task.getDataByKey(id)!.reward)
    record.daily.push(id)
    record.dailyDone++
    sendPoints(player)
  }
  return true
}

/** Marks all boxes that the player has reached as claimed, and returns those that weren't. */
function claimBoxes(player: Player): Row<"Daily_task_reward">[] {
  const { boxes } = player.data("task")
  const points = pointsOf(player)
  const reached = player.world.tables.Daily_task_reward.rows.filter(
    ({ box_id, point }) => point <= points && !boxes.includes(box_id),
  )
  boxes.push(...reached.map(({ box_id }) => box_id))
  return reached
}

/** Returns the last claimed and the next main task, the daily tasks, and the tasks of other features. */
function tasksOf(player: Player): TaskInfo[] {
  const record = player.data("task")
  const { Main_task } = player.world.tables
  const main: TaskInfo[] = []
  // Skips tasks whose progress no feature counts.
  const next = Main_task.rows.find(({ id, condition }) => id >= record.main && countOf(player, condition) !== undefined)
  if (record.main > 1) main.push({ type: TaskType.Main, task_id: record.main - 1, state: TaskState.Received, count: 0 })
  if (next) main.push(taskOf(TaskType.Main, next, countOf(player, next.condition)!))
  return [...main, ...dailyTasksOf(player), ...setsOf(player).flatMap(set => tasksOfSet(player, set))]
}

function dailyTasksOf(player: Player): TaskInfo[] {
  const { daily, morning } = player.data("task")
  return player.world.tables.Daily_task.rows.flatMap(row => {
    const count = countOf(player, row.condition)
    if (count === undefined) return []
    if (daily.includes(row.id)) return { type: TaskType.Daily, task_id: row.id, state: TaskState.Received, count: 0 }
    return taskOf(TaskType.Daily, row, count - (morning[row.id] ?? 0))
  })
}

/** Returns the task sets of other features. */
function setsOf(player: Player): TaskSet[] {
  return player.world.features.flatMap(feature => feature.tasks?.(player) ?? [])
}

function tasksOfSet(player: Player, { type, rows, received }: TaskSet): TaskInfo[] {
  return rows.map(row => {
    if (received.includes(row.id)) return { type, task_id: row.id, state: TaskState.Received, count: 0 }
    return taskOf(type, row, countOf(player, row.condition) ?? 0)
  })
}

function taskOf(
  type: TaskType,
  { id, condition }: { id: number; condition: readonly number[] },
  count: number,
): TaskInfo {
  const target = condition[2] ?? 1
  return {
    type,
    task_id: id,
    count: Math.min(count, target),
    state: count < target ? TaskState.Normal : TaskState.Complete,
  }
}

function sendAll(player: Player): void {
  const task_list = tasksOf(player)
  sentTasks.set(player.session!, new Map(task_list.map(task => [keyOf(task), JSON.stringify(task)])))
  player.send("task.task_all_s2c", { task_list })
  sendPoints(player)
}

function sendPoints(player: Player): void {
  const { boxes } = player.data("task")
  const all = player.world.tables.Daily_task_reward.rows
  const box_list: KV[] = all.map(({ box_id }) => ({
    k: box_id,
    v: boxes.includes(box_id) ? 2 : 1,
  }))
  player.send("task.task_daily_point_s2c", { daily_point: pointsOf(player), box_list })
}

function pointsOf(player: Player): number {
  const { Daily_task } = player.world.tables
  return player.data("task").daily.reduce((sum, id) => sum + (Daily_task.getDataByKey(id)?.value ?? 0), 0)
}

function keyOf({ type, task_id }: TaskInfo): string {
  return `${type}/${task_id}`
}
