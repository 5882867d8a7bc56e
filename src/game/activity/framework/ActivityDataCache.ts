import type { Activity, Messages } from "../../../../build/generated/messages"
import { printLogException } from "../../../base/log"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { countReds } from "../../../ui/red/countRed"
import {
  ActivityEventDefine,
  type ActivityInfo,
  ActivityState,
  type ActivityTaskInfo,
  ActivityTaskState,
  ActivityType,
  raceTypes,
} from "./ActivityDefine"
import { ActivityRecords } from "./ActivityRecords"
import { countByType, dotsOfHub } from "./activityReds"
import { freePacks, packsRed } from "./freePacks"

declare global {
  interface Singletons {
    ActivityDataCache: ActivityDataCache
  }
}

/** Tasks of a game that its own screen counts. */
const UNCOUNTED: Readonly<Record<number, number>> = { [ActivityType.FrogGame]: 45002 }

/**
 * The activities that run, their icons on the main screen and the dots on them. The activities of one group share an icon:
 * the one that opens first shows it, and it counts what there is to do in all of them.
 */
export class ActivityDataCache extends ActivityRecords {
  /** What may show the icon of a group, the first one first. */
  #candidates = new Map<number, ActivityInfo[]>()
  #shown: ActivityInfo[] = []

  /** Comes again after a broken line, behind which activities may have begun or ended. */
  UpdateActivityInfoList(list: readonly Activity[]): void {
    const known = [...this.GetActivityList().values()]
    this.forgetAll()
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

  /** Lets an activity show the icon of its group. */
  CheckMainIcon(activity: ActivityInfo): void {
    const { activityCfg, state, type, end_time } = activity
    if (state === ActivityState.Preview && activityCfg.pre_display === 1) return
    if (!activityCfg.main_icon || end_time <= TimeUtil.serverTime) return
    this.#removeCandidate(type)
    const others = this.#candidates.get(activityCfg.activity_group) ?? []
    const list = [...others, activity].sort((a, b) => opensAt(a) - opensAt(b) || a.id - b.id)
    this.#candidates.set(activityCfg.activity_group, list)
  }

  /** Icons that stay are updated in place: the main screen keeps their nodes. */
  UpdateMainIcon(): void {
    const before = this.#shown
    this.#shown = []
    for (const [first] of this.#candidates.values()) if (first) this.#show(first)
    const icons = new Set(this.#shown.map(({ activityCfg }) => activityCfg.main_icon))
    for (const { activityCfg } of before)
      if (!icons.has(activityCfg.main_icon)) ISN("MainViewModel").removeIcon(activityCfg.main_icon)
  }

  /** Only the type counts: the update that ends an activity can already have the row of its next round. */
  DelMainIcon({ type }: ActivityInfo): void {
    this.#removeCandidate(type)
    this.UpdateMainIcon()
  }

  #removeCandidate(type: number): void {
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

  // Dots

  /** How much there is to do behind an icon: in all events of its group, or where its hub leads. Nothing before it opens. */
  GetIconRed(icon: number): number {
    const first = this.#shown.find(({ activityCfg }) => activityCfg.main_icon === icon)
    if (!first || first.state === ActivityState.Preview) return 0
    const { activity_group } = first.activityCfg
    const types = [...this.GetActivityList().values()]
      .filter(({ activityCfg }) => activityCfg.activity_group === activity_group)
      .map(({ type }) => type)
    const dots = types.flatMap(type => dotsOfHub.get(type) ?? [])
    if (dots.length) return dots.reduce((sum, path) => sum + ISN("RedPointMgr").getTotal(path), 0)
    return types.reduce((sum, type) => sum + this.GetTaskRedNum(type) + this.GetExtRedNum(type), 0)
  }

  /** Tasks whose reward waits. They can be claimed until the event closes. */
  GetTaskRedNum(type: number): number {
    const activity = this.GetActivityInfo(type)
    if (!activity?.state || activity.state === ActivityState.Preview) return 0
    // The tasks of a race can't be reached once it is over.
    if (raceTypes.includes(type) && activity.state !== ActivityState.Open) return 0
    const canGet = ({ state, group_id }: ActivityTaskInfo) =>
      state === ActivityTaskState.CanGet && group_id !== UNCOUNTED[type]
    return [...activity.task_list.values(), ...activity.group_task_list.values()].filter(canGet).length
  }

  /** What the event itself counts, and one for all packs that cost nothing. */
  GetExtRedNum(type: number): number {
    const activity = this.GetActivityInfo(type)
    if (!activity) return 0
    const gifts = Math.min(freePacks(type), 1)
    try {
      return gifts + (countByType.get(type)?.(activity) ?? 0)
    } catch (error) {
      // One event's fault leaves the others their dots.
      printLogException(error, `red of activity ${type}`)
      return gifts
    }
  }
}

/** When it opens, or what is shown after its end began. */
function opensAt({ state, state_time }: ActivityInfo): number {
  if (state === ActivityState.Null) return 0
  const of = state === ActivityState.EndShow ? ActivityState.EndShow : ActivityState.Open
  return state_time.get(of)?.start_time ?? 0
}

const rows = () => configActivity_control.getDatas() ?? []
countReds(
  () => new Set(rows().flatMap(({ main_icon }) => main_icon || [])),
  icon => `MainIcon/${icon}`,
  icon => ISN("ActivityDataCache").GetIconRed(icon),
)
countReds(
  () => new Set(rows().map(({ type }) => type)),
  packsRed,
  type => Math.min(freePacks(type), 1),
)
