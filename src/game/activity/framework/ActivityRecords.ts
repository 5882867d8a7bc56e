/*
 * Keeps one record per activity type and merges the server's messages into it. A full entry goes
 * through `store`, which makes a new record when the id or round differs and otherwise changes the
 * stored one, while `storeTasks` touches just the tasks of a type that is already known. Single
 * tasks and group tasks lie in separate maps. The functions at the end choose the map, the key and
 * the config row by the same test of `task_id`, so they must stay in step.
 */
import type { Activity, ActivityTask, Messages } from "../../../../build/generated/messages"
import { printLogErr } from "../../../base/log"
import { update } from "../../../base/update"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import type { ActivityState, ActivityType } from "../../../config/contract/activities"
import type { Row } from "../../../config/Tables"
import { showRules } from "../../shared/message/showRules"
import type { ActivityInfo, ActivityTaskInfo } from "./ActivityDefine"

/** The activities that the server lists, by type. */
export class ActivityRecords {
  readonly #activities = new Map<number, ActivityInfo>()

  GetActivityInfo(type: ActivityType): ActivityInfo | undefined {
    return this.#activities.get(type)
  }

  /**
   * Hands out the live map, not a copy, so later messages show up in it.
   */
  GetActivityList(): ReadonlyMap<number, ActivityInfo> {
    return this.#activities
  }

  /** The settings of a round. */
  GetRoundCfg(type: ActivityType, round: number): Row<"Activity_term"> | undefined {
    // Both ends of the range count: [1, 2] matches rounds 1 and 2, but not 3. A missing end is
    // taken as 0.
    const row = configActivity_term.rows?.find(
      ({ type: other, round_range: [first = 0, last = 0] }) => other === type && first <= round && round <= last,
    )
    // A missing row is logged but doesn't stop `#create`, which then stores the activity with an
    // undefined `roundCfg`.
    if (!row) printLogErr("活动类型：", type, "  期数：", round, "  无活动期数表配置")
    return row
  }

  /** Shows the rules of an activity if it has any. */
  ShowSysTips(type: ActivityType): void {
    const text = this.rulesOf(type)
    if (text) showRules(text)
  }

  /** The id of the text with an activity's rules. Undefined if it has none. */
  rulesOf(type: ActivityType): number | undefined {
    return ConfigGlobal.LIMITED_RANK_SYSTEM_DETAILS.findLast(([of]) => of === type)?.[1]
  }

  protected clearAll(): void {
    this.#activities.clear()
  }

  /** Stores a received activity. Missing tasks and periods are kept, unless a new edition begins. */
  protected store(entry: Activity): ActivityInfo | undefined {
    const { id, type, round, state, start_time, end_time } = entry
    let info = this.#activities.get(type)
    // Also true if nothing is stored yet, because `info?.id` is then undefined.
    if (info?.id !== id || info.round !== round) {
      info = this.#create(entry)
      // Without a settings row for the id, `#create` returns before it writes to the map, so the
      // earlier record of this type stays.
      if (!info) return undefined
    }
    update(info, { state, start_time, end_time })
    // Adds or replaces single periods, so an empty list deletes nothing.
    for (const { state, ...period } of entry.state_time) info.state_time.set(state as ActivityState, period)
    for (const task of entry.task_list) tasksOf(info, task).set(keyOf(task), taskOf(task))
    return info
  }

  protected storeTasks({ type, task_list }: Messages["act.act_task_update_s2c"]): ActivityInfo | undefined {
    const info = this.#activities.get(type)
    if (!info) return undefined
    for (const task of task_list) {
      const { count, state } = task
      const known = tasksOf(info, task).get(keyOf(task))
      if (known) update(known, { count, state })
      else tasksOf(info, task).set(keyOf(task), taskOf(task))
    }
    return info
  }

  #create({ id, type, round, state, start_time, end_time }: Activity): ActivityInfo | undefined {
    const activityCfg = configActivity_control.getDataByKey(id)
    if (!activityCfg) return undefined
    const info: ActivityInfo = {
      id,
      type,
      round,
      state,
      start_time,
      end_time,
      activityCfg,
      state_time: new Map(),
      task_list: new Map(),
      group_task_list: new Map(),
      roundCfg: this.GetRoundCfg(type, round),
    }
    this.#activities.set(type, info)
    return info
  }
}

/**
 * Task id 0 marks a group task. One with `task_id` 0 and `group_id` 9 is stored in
 * `group_task_list` under key 9, one with `task_id` 5 in `task_list` under key 5.
 */
function tasksOf(info: ActivityInfo, { task_id }: ActivityTask): Map<number, ActivityTaskInfo> {
  return task_id ? info.task_list : info.group_task_list
}

function keyOf({ task_id, group_id }: ActivityTask): number {
  return task_id || group_id
}

function taskOf(task: ActivityTask): ActivityTaskInfo {
  const { task_id, group_id } = task
  const cfg = task_id ? configActivity_task.getDataByKey(task_id) : configActivity_task_group.getDataByKey(group_id)
  return { ...task, cfg }
}
