import { ActivityDataCache } from "./ActivityDataCache"
import { ActivityEventDefine } from "./ActivityDefine"

declare global {
  interface Singletons {
    ActivityControl: ActivityControl
  }
}

/**
 * What client and server say about every activity: the server tells unasked which run, and of their tasks. What only one
 * event says stands with that event.
 */
export class ActivityControl {
  constructor() {
    const cache = IS(ActivityDataCache)
    netManager.addEventListener("act.act_list_s2c", ({ list }) => cache.UpdateActivityInfoList(list))
    netManager.addEventListener("act.act_update_s2c", ({ update }) => {
      if (update && update.id > 0) cache.UpdateActivityInfo(update)
    })
    netManager.addEventListener("act.act_task_update_s2c", message => cache.UpdateActivityInfoTask(message))
    // The tasks themselves follow in an update.
    const onReward = () => normalEvent.emit(ActivityEventDefine.OnActivityTaskReward)
    netManager.addEventListener("act.act_task_reward_s2c", onReward)
    netManager.addEventListener("act.act_task_reward_all_s2c", onReward)
  }

  /** Asks for the tasks of an activity. */
  send_24_14(type: number): void {
    netManager.send("act.act_task_update_c2s", { type })
  }

  /** Claims a task's reward; with task 0 that of its whole group. */
  send_24_15(type: number, task_id: number, group_id: number): void {
    netManager.send("act.act_task_reward_c2s", { type, task_id, group_id })
  }

  /** Claims all that is done in a group. */
  send_24_120(type: number, group_id: number): void {
    netManager.send("act.act_task_reward_all_c2s", { type, group_id })
  }
}
