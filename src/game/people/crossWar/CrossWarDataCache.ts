import type { IdleFight, Pos, WarReport, WarServer } from "../../../../build/generated/messages"
import { countRed } from "../../../ui/red/countRed"
import { OpenFunction } from "../../../ui/view/OpenFunction"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { type ActivityTaskInfo, ActivityTaskState, ActivityType } from "../../activity/framework/ActivityDefine"

declare global {
  interface Singletons {
    CrossWarDataCache: CrossWarDataCache
  }
}

export type WarTask = Pick<ActivityTaskInfo, "task_id" | "group_id" | "count" | "state">

/** What the server told last of the war between realms. */
export class CrossWarDataCache {
  /** 0: none chosen yet. */
  job = 0
  server_list: WarServer[] = []
  /** How the last war went; its `serv_rank` is 0 where there was none. */
  report_his: WarReport | undefined
  /** From when on idle rewards gather. */
  las_reward_time = 0
  report_list: readonly IdleFight[] = []
  /**
   * Whose map the player is on: the player's own realm defends its map, on any other the player invades. 0: on none.
   */
  serv_id = 0
  /** The map, a row of `Scene`; 0: none chosen. */
  scene_base = 0
  /** Where the player stood last on it. */
  pos: Readonly<Pos> | undefined
  /** When the invasion ends. */
  end_time = 0
  score = 0
  /** 1: the next realm costs nothing. */
  is_first = 0
  /** Shows that the player has fallen, once the map is on the screen again. */
  roleDeadAction: (() => void) | undefined
  /** Rewards to be shown there, the oldest first. */
  rewardActions: (() => void)[] = []

  clear(): void {}

  /** Whether the player defends their own realm's map. */
  get isAtHome(): boolean {
    return this.serv_id === ISN("RoleDataCache").GetServerId()
  }

  clearActions(): void {
    this.roleDeadAction = undefined
    this.rewardActions = []
  }

  /** The tasks of this war, also those of which the server hasn't told yet. */
  get tasks(): WarTask[] {
    const war = ISN("ActivityDataCache").GetActivityInfo(ActivityType.CrossWar)
    const group_id = war?.roundCfg?.task_list[0] ?? 0
    const ids = configActivity_task_group.getDataByKey(group_id)?.task_list ?? []
    return ids.map(
      task_id => war?.task_list.get(task_id) ?? { task_id, group_id, count: 0, state: ActivityTaskState.Normal },
    )
  }

  /** 1: a task's reward waits. */
  checkTaskRP(): number {
    return this.tasks.some(({ state }) => state === ActivityTaskState.CanGet) ? 1 : 0
  }
}

/** The first value of a setting of the war. */
export function warSetting(id: number): number {
  return Number(configCross_war_kv.getDataByKey(id)?.value[0] ?? 0)
}

/** Goods and count of a setting of the war. */
export function warPrice(id: number): readonly [gtid: number, count: number] {
  const [pair] = configCross_war_kv.getDataByKey(id)?.value ?? []
  return Array.isArray(pair) ? [Number(pair[0]), Number(pair[1])] : [0, 0]
}

for (const path of ["MainIcon/10/tasks", `CrossWarView/tab-${PanelTabType.Cross_War_Task}`])
  countRed(path, () => ISN("CrossWarDataCache").checkTaskRP(), OpenFunction.FUNC_KF_WAR)
