import type { IdleFight, Pos, WarReport, WarServer } from "../../../../build/generated/messages"
import { ActivityTaskState, ActivityType } from "../../../config/contract/activities"
import { OpenFunction } from "../../../config/contract/functions"
import type { WarSetting } from "../../../config/contract/realmWar"
import { countRed } from "../../../ui/red/countRed"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import type { ActivityTaskInfo } from "../../activity/framework/ActivityDefine"

declare global {
  interface Singletons {
    CrossWarDataCache: CrossWarDataCache
  }
}

export type WarTask = Pick<ActivityTaskInfo, "task_id" | "group_id" | "count" | "state">

/** The received state of the war between realms. */
export class CrossWarDataCache {
  /** The chosen job, a row of `Cross_war_job`. 0: none. */
  job = 0
  server_list: WarServer[] = []
  /** The player's results in the last war. `serv_rank` is 0 if there are none. */
  report_his: WarReport | undefined
  /** When idle rewards were last claimed, in server seconds. */
  las_reward_time = 0
  report_list: readonly IdleFight[] = []
  /** The server whose map the player is on: their own one if they defend it, another one if they invade. 0: none. */
  serv_id = 0
  /** The chosen map, a row of `Scene`. 0: none. */
  scene_base = 0
  /** The player's last position on the map. */
  pos: Readonly<Pos> | null = null
  /** When the invasion ends, in server seconds. */
  end_time = 0
  score = 0
  /** 1 if the next invasion is free. */
  is_first = 0
  /** Opens the view of the player's defeat. Runs when the battle map is visible again. */
  roleDeadAction: (() => void) | undefined
  /** Opens views of received rewards, the oldest first. They run when the battle map is visible again. */
  rewardActions: (() => void)[] = []

  /** Whether the player is on the map of their own server. */
  get isAtHome(): boolean {
    return this.serv_id === ISN("RoleDataCache").GetServerId()
  }

  clearActions(): void {
    this.roleDeadAction = undefined
    this.rewardActions = []
  }

  /** The tasks of this war. Those that the server hasn't sent yet have no progress. */
  get tasks(): WarTask[] {
    const war = ISN("ActivityDataCache").GetActivityInfo(ActivityType.CrossWar)
    const group_id = war?.roundCfg?.task_list[0] ?? 0
    const ids = configActivity_task_group.getDataByKey(group_id)?.task_list ?? []
    return ids.map(
      task_id => war?.task_list.get(task_id) ?? { task_id, group_id, count: 0, state: ActivityTaskState.Normal },
    )
  }

  /** Returns 1 if the reward of a task can be claimed, else 0. */
  checkTaskRP(): number {
    return this.tasks.some(({ state }) => state === ActivityTaskState.CanGet) ? 1 : 0
  }
}

/** Returns the first value of a row of `Cross_war_kv`, 0 if there is none. */
export function warSetting(id: WarSetting): number {
  return Number(configCross_war_kv.getDataByKey(id)?.value[0] ?? 0)
}

/** Returns the price in a row of `Cross_war_kv`. */
export function warPrice(id: WarSetting): readonly [gtid: number, count: number] {
  const [pair] = configCross_war_kv.getDataByKey(id)?.value ?? []
  return Array.isArray(pair) ? [Number(pair[0]), Number(pair[1])] : [0, 0]
}

for (const path of ["MainIcon/10/tasks", `CrossWarView/tab-${PanelTabType.Cross_War_Task}`])
  countRed(path, () => ISN("CrossWarDataCache").checkTaskRP(), OpenFunction.FUNC_KF_WAR)
