import type { ActivityType } from "../../../config/contract/activities"
import { ActivityEventDefine } from "./ActivityDefine"

declare global {
  interface Singletons {
    ActivityControl: ActivityControl
  }
}

/**
 * The messages that all activities share: the list of activities, which the server sends unasked, and their tasks.
 * Messages of a single event are handled by that event.
 */
export class ActivityControl {
  constructor() {
    const cache = ISN("ActivityDataCache")
    netManager.addEventListener("act.act_list_s2c", ({ list }) => cache.UpdateActivityInfoList(list))
    netManager.addEventListener("act.act_update_s2c", ({ update }) => {
      if (update && update.id > 0) cache.UpdateActivityInfo(update)
    })
    netManager.addEventListener("act.act_task_update_s2c", message => cache.UpdateActivityInfoTask(message))
    // The new states of the tasks follow in an update.
    const onReward = () => normalEvent.emit(ActivityEventDefine.OnActivityTaskReward)
    netManager.addEventListener("act.act_task_reward_s2c", onReward)
    netManager.addEventListener("act.act_task_reward_all_s2c", onReward)
  }

  /** Requests the tasks of an activity. */
  send_24_14(type: ActivityType): void {
    netManager.send("act.act_task_update_c2s", { type })
  }

  /** Claims the reward of a task. Task 0 claims the reward of its group. */
  send_24_15(type: ActivityType, task_id: number, group_id: number): void {
    netManager.send("act.act_task_reward_c2s", { type, task_id, group_id })
  }

  /** Claims the rewards of all finished tasks of a group. */
  send_24_120(type: ActivityType, group_id: number): void {
    netManager.send("act.act_task_reward_all_c2s", { type, group_id })
  }
}
