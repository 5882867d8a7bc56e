import type { Activity, Messages } from "../../../../build/generated/messages"
import { printLogException } from "../../../base/log"
import { ActivityState, ActivityTaskState, ActivityType } from "../../../config/contract/activities"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { countReds } from "../../../ui/red/countRed"
import { ActivityEventDefine, type ActivityInfo, type ActivityTaskInfo, raceTypes } from "./ActivityDefine"
import { ActivityRecords } from "./ActivityRecords"
import { countActivityRed, hubRedPaths, redCounts } from "./activityReds"
import { hasFreePack } from "./freePacks"

declare global {
  interface Singletons {
    ActivityDataCache: ActivityDataCache
  }
}

/** Activities without a hub whose tasks can't be opened after the end. */
const closedAfterEnd: readonly number[] = [...raceTypes, ActivityType.Monopoly]

/** The groups whose tasks an activity's red dot leaves out, because a game's own screen counts them. */
const UNCOUNTED: Readonly<Record<number, number>> = { [ActivityType.FrogGame]: 45002 }

/**
 * The listed activities, their icons on the main screen and the icons' red dots. The activities of a group share one
 * icon. It shows the activity that opens first, and its red dot counts for the whole group.
 */
export class ActivityDataCache extends ActivityRecords {
  /** The activities that can show the icon of a group, by group. The first one shows it. */
  #candidates = new Map<number, ActivityInfo[]>()
  /** The activities whose icons are shown. */
  #shown: ActivityInfo[] = []

  /** Also runs after a reconnect: activities can have begun or ended meanwhile. */
  UpdateActivityInfoList(list: readonly Activity[]): void {
    const known = [...this.GetActivityList().values()]
    this.clearAll()
    this.#candidates.clear()
    for (const entry of list) this.store(entry)
    for (const activity of this.GetActivityList().values()) this.CheckMainIcon(activity)
    this.UpdateMainIcon()
    normalEvent.emit(ActivityEventDefine.OnActivityListUpdate)
    for (const before of known) {
      const now = this.GetActivityInfo(before.type) ?? { ...before, state: ActivityState.Null }
      if (now.state !== before.state) normalEvent.emit(ActivityEventDefine.OnActivityInfoUpdate, now)
    }
  }

  UpdateActivityInfo(entry: Activity): void {
    const activity = this.store(entry)
    if (!activity) return
    if (activity.state === ActivityState.Null) this.DelMainIcon(activity)
    else {
      this.CheckMainIcon(activity)
      this.UpdateMainIcon()
    }
    normalEvent.emit(ActivityEventDefine.OnActivityInfoUpdate, activity)
  }

  UpdateActivityInfoTask(message: Messages["act.act_task_update_s2c"]): void {
    const activity = this.storeTasks(message)
    if (!activity) return
    normalEvent.emit(ActivityEventDefine.OnActivityInfoTaskUpdate, activity.type)
  }

  // Icons

  /** Adds an activity to the candidates for the icon of its group. */
  CheckMainIcon(activity: ActivityInfo): void {
    const { activityCfg, state, type, end_time } = activity
    if (state === ActivityState.Preview && activityCfg.pre_display === 1) return
    if (!activityCfg.main_icon || end_time <= TimeUtil.serverTime) return
    this.#removeCandidate(type)
    const others = this.#candidates.get(activityCfg.activity_group) ?? []
    const list = [...others, activity].sort((a, b) => opensAt(a) - opensAt(b) || a.id - b.id)
    this.#candidates.set(activityCfg.activity_group, list)
  }

  /** Updates the icons on the main screen. Icons that stay keep their nodes. */
  UpdateMainIcon(): void {
    const before = this.#shown
    this.#shown = []
    for (const [first] of this.#candidates.values()) if (first) this.#show(first)
    const icons = new Set(this.#shown.map(({ activityCfg }) => activityCfg.main_icon))
    for (const { activityCfg } of before)
      if (!icons.has(activityCfg.main_icon)) ISN("MainViewModel").removeIcon(activityCfg.main_icon)
  }

  /** Compares only the type, because the update that ends an activity can already contain the id of its next round. */
  DelMainIcon({ type }: ActivityInfo): void {
    this.#removeCandidate(type)
    this.UpdateMainIcon()
  }

  #removeCandidate(type: ActivityType): void {
    for (const [group, list] of this.#candidates)
      this.#candidates.set(
        group,
        list.filter(other => other.type !== type),
      )
  }

  #show(activity: ActivityInfo): void {
    const { main_icon, countdown } = activity.activityCfg
    const left = activity.end_time - TimeUtil.serverTime
    if (left <= 0) return
    const isPre = activity.state === ActivityState.Preview
    ISN("MainViewModel").addIcon(main_icon, { leftTime: countdown === 1 ? left : 0, isPre })
    this.#shown.push(activity)
  }

  // Red dots

  /** The number on an icon: the sum of the hub's red dots if there is a hub, else of all activities of the group. */
  GetIconRed(icon: number): number {
    const first = this.#shown.find(({ activityCfg }) => activityCfg.main_icon === icon)
    if (!first || first.state === ActivityState.Preview) return 0
    const { activity_group } = first.activityCfg
    const types = [...this.GetActivityList().values()]
      .filter(({ activityCfg }) => activityCfg.activity_group === activity_group)
      .map(({ type }) => type)
    const paths = types.flatMap(type => hubRedPaths.get(type) ?? [])
    if (paths.length) return paths.reduce((sum, path) => sum + ISN("RedPointMgr").getTotal(path), 0)
    return types.reduce((sum, type) => sum + this.GetTaskRedNum(type) + this.GetExtRedNum(type), 0)
  }

  /** The number of claimable tasks. */
  GetTaskRedNum(type: ActivityType): number {
    const activity = this.GetActivityInfo(type)
    if (!activity?.state) return 0
    if (closedAfterEnd.includes(type) && activity.state !== ActivityState.Open) return 0
    const tasks = [...activity.task_list.values()].filter(({ group_id }) => group_id !== UNCOUNTED[type])
    const canGet = ({ state }: ActivityTaskInfo) => state === ActivityTaskState.CanGet
    return [...tasks, ...activity.group_task_list.values()].filter(canGet).length
  }

  /** The event's own count, set with `countActivityRed`. */
  GetExtRedNum(type: ActivityType): number {
    const activity = this.GetActivityInfo(type)
    if (!activity) return 0
    try {
      return redCounts.get(type)?.(activity) ?? 0
    } catch (error) {
      // An error in one event must not remove the red dots of the others.
      printLogException(error, `red of activity ${type}`)
      return 0
    }
  }
}

/** The time at which an activity opens or, after its end, at which its last state began. */
function opensAt({ state, state_time }: ActivityInfo): number {
  if (state === ActivityState.Null) return 0
  const of = state === ActivityState.EndShow ? ActivityState.EndShow : ActivityState.Open
  return state_time.get(of)?.start_time ?? 0
}

countActivityRed(ActivityType.OpenTask, ({ type }) => Number(hasFreePack(type)))

countReds(
  () => new Set(configActivity_control.rows.flatMap(({ main_icon }) => main_icon || [])),
  icon => `MainIcon/${icon}`,
  icon => ISN("ActivityDataCache").GetIconRed(icon),
)
