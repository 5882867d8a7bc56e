import type { Activity, ActivityTask } from "../../build/generated/messages"
import { lasting } from "../../content/tasks/kinds"
import { ActivityState, ActivityTaskState, type ActivityType } from "../../src/config/contract/activities"
import type { Row } from "../../src/config/Tables"
import {
  type Edition,
  editionsOf,
  lastEdition,
  multiplierOf,
  nameOf,
  openEdition,
  planOf,
  startNow,
  stateOf,
  termOf,
} from "../activities"
import { isMet } from "../conditions"
import { countOf } from "../counts"
import { type GoodsPair, reward } from "../economy"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { Refusal, refuse } from "../refuse"
import { refuseIfShut } from "../refuseIfShut"
import type { Session } from "../Session"
import type { World } from "../World"
import { mailUnclaimed } from "./mail"

declare module "../Feature" {
  interface PlayerData {
    /** By activity: the task counts at its start, and the ids of claimed tasks and groups. */
    activity: Record<number, { round: number; before: Record<number, number>; paid: number[]; paidGroups: number[] }>
  }
}

/** The last sent state of each activity and task, by session. Only changes are sent. */
const sent = new WeakMap<Session, Map<string, string>>()

/** Activities from the schedule, with their tasks. */
export default feature({
  name: "activity",
  fresh: () => ({}),

  onEnter(player) {
    const known = new Map<string, string>()
    const list = runningOf(player.world)
      .filter(running => isVisibleTo(player, running))
      .map(([type, edition]) => {
        const entry = entryOf(player, type, edition)
        known.set(String(type), versionOf(edition, entry.state))
        for (const task of entry.task_list) known.set(keyOf(type, task), JSON.stringify(task))
        return entry
      })
    sent.set(player.session!, known)
    player.send("act.act_list_s2c", { list })
  },

  claimRest(player, type) {
    // Players who weren't online during the event have no record of it.
    if (player.data("activity")[type]?.round !== editionsOf(player.world)[type]?.round) return []
    return tasksOf(player, type, true).flatMap(
      ({ task_id, group_id }) => claim(player, type, task_id, group_id, true) ?? [],
    )
  },

  /**
   * Resets daily tasks and mails their unclaimed rewards, in one mail for each festival. Tasks that ask for a state, such
   * as a level, go on.
   */
  onNewDay(player) {
    const { Activity_task, Activity_task_group } = player.world.tables
    const isLasting = (task: number) => lasting.has(Activity_task.getDataByKey(task)?.condition[0] ?? 0)
    const isLastingGroup = (group: number) => Activity_task_group.getDataByKey(group)?.task_list.every(isLasting)
    /** By the text id of the festival's name. */
    const unclaimed = new Map<number, GoodsPair[]>()
    for (const [key, record] of Object.entries(player.data("activity"))) {
      const type = Number(key)
      // After an event, its tasks stay as they were at the end. The record can be that of an earlier edition.
      if (!planOf(type).daily || openEdition(player.world, type)?.round !== record.round) continue
      const name = nameOf(player.world, type)
      const goods = tasksOf(player, type)
        .filter(({ task_id, group_id }) => !(task_id ? isLasting(task_id) : isLastingGroup(group_id)))
        .flatMap(({ task_id, group_id }) => claim(player, type, task_id, group_id) ?? [])
      unclaimed.set(name, [...(unclaimed.get(name) ?? []), ...goods])
      record.before = {}
      record.paid = record.paid.filter(isLasting)
      record.paidGroups = record.paidGroups.filter(isLastingGroup)
    }
    for (const [name, goods] of unclaimed) mailUnclaimed(player, goods, name)
    // Clients compute the day of an event only when they receive the event.
    const known = player.session && sent.get(player.session)
    for (const [type] of runningOf(player.world)) known?.delete(String(type))
  },

  /** Tasks count from their first reading. For offline players, that must be before the purchase. */
  onBundleBought(player) {
    for (const running of runningOf(player.world)) if (isVisibleTo(player, running)) tasksOf(player, running[0])
  },

  afterChanges(player) {
    const known = player.session && sent.get(player.session)
    if (!known) return
    for (const [type, edition] of allOf(player.world)) {
      const state = stateOf(edition, player.world.seconds())
      const text = versionOf(edition, state)
      const before = known.get(String(type))
      if (before === text || (!before && !(state && isVisibleTo(player, [type, edition])))) continue
      known.set(String(type), text)
      player.send("act.act_update_s2c", { update: entryOf(player, type, edition) })
    }
    for (const [type] of runningOf(player.world)) {
      if (!known.has(String(type))) continue
      const task_list = tasksOf(player, type).filter(task => known.get(keyOf(type, task)) !== JSON.stringify(task))
      if (!task_list.length) continue
      for (const task of task_list) known.set(keyOf(type, task), JSON.stringify(task))
      player.send("act.act_task_update_s2c", { type, task_list })
    }
  },

  console: {
    /** "event 111 7 2": the frog festival opens in 2 days, for 7 days. With 0 days it ends. */
    event(player, [type, days = "7", previewDays = "0"]) {
      if (!controlOf(player.world, Number(type))) return "no such activity"
      startNow(player.world, Number(type), Number(days), Number(previewDays))
    },
    /** Lists the running events. */
    events: ({ world }) =>
      runningOf(world).map(([type, edition]) => ({ type, state: ActivityState[stateOf(edition, world.seconds())] })),
  },

  requests: {
    "act.act_task_update_c2s"(player, { type }) {
      player.send("act.act_task_update_s2c", { type, task_list: tasksOf(player, type) })
    },

    "act.act_task_reward_c2s"(player, { type, task_id, group_id }) {
      if (refuseIfShut(player, type)) return
      const goods = claim(player, type, task_id, group_id)
      if (!goods) {
        refuse(player, Refusal.Invalid)
        return
      }
      player.send("act.act_task_reward_s2c", {})
      reward(player, goods)
    },

    "act.act_task_reward_all_c2s"(player, { type, group_id }) {
      if (refuseIfShut(player, type)) return
      const done = tasksOf(player, type).filter(
        task => task.group_id === group_id && task.state === ActivityTaskState.CanGet,
      )
      const goods = done.flatMap(task => claim(player, type, task.task_id, task.group_id) ?? [])
      player.send("act.act_task_reward_all_s2c", {})
      reward(player, goods)
    },
  },
})

type Running = readonly [type: number, edition: Edition]

function allOf(world: World): Running[] {
  return Object.entries(editionsOf(world)).map(([type, edition]) => [Number(type), edition])
}

function runningOf(world: World): Running[] {
  return allOf(world).filter(([, edition]) => stateOf(edition, world.seconds()))
}

/**
 * Whether an activity is shown to a player. Those that were started from the console always are. An edition that was shown
 * once stays until its end, even if the schedule has got a stricter `opensWith` since then.
 */
export function isVisibleTo(player: Player, [type, { isByHand, round }]: Running): boolean {
  const { opensWith } = planOf(type)
  if (!opensWith || isByHand || isMet(player, ["openfunc", opensWith])) return true
  return player.data("activity")[type]?.round === round
}

function entryOf(player: Player, type: number, edition: Edition): Activity {
  const { world } = player
  const { round, preview, open, show, end } = edition
  const state = stateOf(edition, world.seconds())
  const periods = [
    { state: ActivityState.Preview, start_time: preview, end_time: open },
    { state: ActivityState.Open, start_time: open, end_time: show },
    { state: ActivityState.EndShow, start_time: show, end_time: end },
  ]
  const { start_time, end_time } = periods.find(period => period.state === state) ?? {
    start_time: preview,
    end_time: end,
  }
  return {
    id: controlOf(world, type)?.id ?? 0,
    type,
    round,
    state,
    start_time,
    end_time,
    state_time: periods.filter(period => period.end_time > period.start_time),
    // After the end, rewards that were sent by mail are marked as claimed.
    task_list: tasksOf(player, type),
  }
}

function controlOf(world: World, type: number): Row<"Activity_control"> | undefined {
  return world.tables.Activity_control.rows.find(row => row.type === type)
}

/** Returns a text that changes when the activity must be sent again. Developers can move its days. */
function versionOf({ round, open }: Edition, state: ActivityState): string {
  return `${round}/${state}/${open}`
}

function keyOf(type: number, { task_id, group_id }: ActivityTask): string {
  return `${type}/${group_id}/${task_id}`
}

/** Returns the task groups of the current edition. */
function groupsOf(world: World, type: ActivityType): Row<"Activity_task_group">[] {
  return (termOf(world, type)?.task_list ?? []).flatMap(id => world.tables.Activity_task_group.getDataByKey(id) ?? [])
}

/** `isOpen`: whether finished tasks can be claimed. After the end of an event, only `claimRest` claims them. */
function tasksOf(player: Player, type: ActivityType, isOpen = !!openEdition(player.world, type)): ActivityTask[] {
  const { paid, paidGroups } = recordOf(player, type)
  return groupsOf(player.world, type).flatMap(({ id: group_id, task_list, reward: goods }) => {
    const tasks = task_list.flatMap((task_id): ActivityTask[] => {
      const row = player.world.tables.Activity_task.getDataByKey(task_id)
      if (!row) return []
      const target = row.condition.at(-1) ?? 1
      const count = Math.min(progressOf(player, type, row), target)
      const state = paid.includes(task_id)
        ? ActivityTaskState.HadGet
        : isOpen && count >= target
          ? ActivityTaskState.CanGet
          : ActivityTaskState.Normal
      return [{ task_id, group_id, count, state }]
    })
    if (!goods.length) return tasks
    const count = tasks.filter(({ state }) => state).length
    const isDone = count === tasks.length
    const state = paidGroups.includes(group_id)
      ? ActivityTaskState.HadGet
      : isDone
        ? ActivityTaskState.CanGet
        : ActivityTaskState.Normal
    return [...tasks, { task_id: 0, group_id, count, state }]
  })
}

function recordOf(player: Player, type: ActivityType) {
  const records = player.data("activity")
  const round = editionsOf(player.world)[type]?.round ?? 0
  if (records[type]?.round !== round) records[type] = { round, before: {}, paid: [], paidGroups: [] }
  return records[type]
}

/** Returns the progress in a task since its start. */
function progressOf(player: Player, type: ActivityType, { id, condition }: Row<"Activity_task">): number {
  if (!lastEdition(player.world, type)) return 0
  const count = countOf(player, condition.length > 2 ? condition : condition.slice(0, 1)) ?? 0
  if (lasting.has(condition[0]!)) return count
  const { before } = recordOf(player, type)
  before[id] ??= count
  return count - before[id]
}

/** Claims a task or group. Returns its reward, or undefined if it can't be claimed. `isOpen`: see `tasksOf`. */
function claim(
  player: Player,
  type: ActivityType,
  task: number,
  group: number,
  isOpen?: boolean,
): readonly GoodsPair[] | undefined {
  const found = tasksOf(player, type, isOpen).find(({ task_id, group_id }) => task_id === task && group_id === group)
  if (found?.state !== ActivityTaskState.CanGet) return undefined
  const { paid, paidGroups } = recordOf(player, type)
  const { Activity_task, Activity_task_group } = player.world.tables
  if (task) paid.push(task)
  else paidGroups.push(group)
  const { reward: goods } = task ? Activity_task.getDataByKey(task)! : Activity_task_group.getDataByKey(group)!
  const times = multiplierOf(player, type)
  return goods.map(([gtid, count]): GoodsPair => [gtid, count * times])
}
