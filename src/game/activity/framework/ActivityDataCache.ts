import type { Activity, Messages } from "../../../../build/generated/messages"
import { printLogException } from "../../../base/log"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { BattlePassDefine } from "../../trade/pass/BattlePassDefine"
import { PayEventDefine } from "../../trade/payment/PayDefine"
import {
  ActivityEventDefine,
  type ActivityInfo,
  ActivityState,
  type ActivityTaskInfo,
  ActivityTaskState,
  ActivityType,
} from "./ActivityDefine"
import { ActivityRecords } from "./ActivityRecords"
import { countByType } from "./activityReds"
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
  /** Who may show the icon of a group, the first first. */
  #candidates = new Map<number, ActivityInfo[]>()
  #shown: ActivityInfo[] = []

  constructor() {
    super()
    normalEvent.on(RoleEventDefine.ROLE_RED_POINT_LIST_UPDATE, this.UpdateAllMainRed, this)
    // Most events have a pass, and gifts.
    normalEvent.on(BattlePassDefine.BATTLE_PASS_INFO_UPDATE, this.UpdateAllMainRed, this)
    normalEvent.on(PayEventDefine.PAY_INFO_UPDATE, () => this.UpdateAllMainRed())
    normalEvent.on(PayEventDefine.PAY_REWARD_UPDATE, () => this.UpdateAllMainRed())
  }

  UpdateActivityInfoList(list: readonly Activity[]): void {
    this.forgetAll()
    this.#candidates.clear()
    for (const entry of list) this.store(entry)
    for (const activity of this.GetActivityList().values()) this.CheckMainIcon(activity)
    this.UpdateMainIcon()
    this.UpdateAllMainRed()
    normalEvent.emit(ActivityEventDefine.OnActivityListUpdate)
  }

  UpdateActivityInfo(entry: Activity): void {
    const activity = this.store(entry)
    if (!activity) return
    if (activity.state === ActivityState.Null) this.DelMainIcon(activity)
    else {
      this.CheckMainIcon(activity)
      this.UpdateMainIcon()
    }
    this.UpdateMainRedByGroup(activity.activityCfg.activity_group)
    normalEvent.emit(ActivityEventDefine.OnActivityInfoUpdate, activity)
  }

  UpdateActivityInfoTask(message: Messages["act.act_task_update_s2c"]): void {
    const activity = this.storeTasks(message)
    if (!activity) return
    this.UpdateMainRedByGroup(activity.activityCfg.activity_group)
    normalEvent.emit(ActivityEventDefine.OnActivityInfoTaskUpdate, activity.type)
  }

  // Icons

  /** Lets an activity show the icon of its group. */
  CheckMainIcon(activity: ActivityInfo): void {
    const { activityCfg, state, type, end_time } = activity
    if (state === ActivityState.Preview && activityCfg.pre_display === 1) return
    if (!activityCfg.main_icon || end_time <= TimeUtil.serverTime) return
    for (const [group, list] of this.#candidates)
      this.#candidates.set(
        group,
        list.filter(other => other.type !== type),
      )
    const others = this.#candidates.get(activityCfg.activity_group) ?? []
    const list = [...others, activity].sort((a, b) => opensAt(a) - opensAt(b) || a.id - b.id)
    this.#candidates.set(activityCfg.activity_group, list)
  }

  UpdateMainIcon(): void {
    const before = this.#shown.map(({ activityCfg }) => activityCfg.main_icon)
    for (const icon of before) ISN("MainViewModel").removeIcon(icon)
    this.#shown = []
    for (const [first] of this.#candidates.values()) if (first) this.#show(first)
    for (const icon of before) this.#darken(icon)
  }

  DelMainIcon(activity: ActivityInfo): void {
    const { main_icon, activity_group } = activity.activityCfg
    this.#shown = this.#shown.filter(other => other !== activity)
    ISN("MainViewModel").removeIcon(main_icon)
    const left = (this.#candidates.get(activity_group) ?? []).filter(other => other !== activity)
    this.#candidates.set(activity_group, left)
    if (left[0] && !this.#shown.includes(left[0])) this.#show(left[0])
    this.#darken(main_icon)
  }

  /** Buttons that are there for good share their dot with an event's icon: it goes out when the event is over. */
  #darken(icon: number): void {
    if (!this.#shown.some(({ activityCfg }) => activityCfg.main_icon === icon))
      ISN("MainViewModel").updateIconRedDot(icon, 0)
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

  UpdateAllMainRed(): void {
    for (const group of new Set(this.#shown.map(({ activityCfg }) => activityCfg.activity_group)))
      this.UpdateMainRedByGroup(group)
  }

  /**
   * Without an icon the count goes to the one that the group shows. It is made even if there is none: dots inside the event
   * follow from it.
   */
  UpdateMainRedByGroup(group: number, icon = this.#iconOf(group)): void {
    let sum = 0
    for (const { type, activityCfg } of this.GetActivityList().values())
      if (activityCfg.activity_group === group) sum += this.GetTaskRedNum(type) + this.GetExtRedNum(type)
    if (icon) ISN("MainViewModel").updateIconRedDot(icon, sum)
  }

  UpdateMainRedByActType(type: number): void {
    const activity = this.GetActivityInfo(type)
    if (activity) this.UpdateMainRedByGroup(activity.activityCfg.activity_group)
  }

  /** Tasks whose reward waits. */
  GetTaskRedNum(type: number): number {
    const activity = this.GetActivityInfo(type)
    if (!activity?.state) return 0
    const canGet = ({ state, group_id }: ActivityTaskInfo) =>
      state === ActivityTaskState.CanGet && group_id !== UNCOUNTED[type]
    const count = [...activity.task_list.values(), ...activity.group_task_list.values()].filter(canGet).length
    if (type === ActivityType.AutumnShare) ISN("RedPointMgr").changeValue("AutumnShare_redPoint", count)
    return count
  }

  /** What the event itself counts, and one for all packs that cost nothing. */
  GetExtRedNum(type: number): number {
    const activity = this.GetActivityInfo(type)
    if (!activity?.roundCfg) return 0
    const gifts = Math.min(freePacks(type), 1)
    ISN("RedPointMgr").changeValue(packsRed(type), gifts)
    try {
      return gifts + (countByType.get(type)?.(activity) ?? 0)
    } catch (error) {
      // One event's fault leaves the others their dots.
      printLogException(error, `red of activity ${type}`)
      return gifts
    }
  }

  #iconOf(group: number): number {
    return this.#shown.find(({ activityCfg }) => activityCfg.activity_group === group)?.activityCfg.main_icon ?? 0
  }
}

/** When it opens, or what is shown after its end began. */
function opensAt({ state, state_time }: ActivityInfo): number {
  if (state === ActivityState.Null) return 0
  const of = state === ActivityState.EndShow ? ActivityState.EndShow : ActivityState.Open
  return state_time.get(of)?.start_time ?? 0
}
