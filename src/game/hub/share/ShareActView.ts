/*
 * Lists the share tasks of one activity, and rebuilds the list when the activity or its tasks
 * change. `shareTasks` joins the tasks in the config with the states received from the server, and
 * `#show` turns each into the goal that a `ShareTaskItem` renders, with its own claim and share
 * callbacks.
 */
import { ActivityTaskState, ActivityType } from "../../../config/contract/activities"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { dueFirst } from "../../activity/common/eventTasks"
import { ActivityEventDefine, type ActivityTaskInfo } from "../../activity/framework/ActivityDefine"
import { ShareSpeWxUrlId } from "./ShareDefine"
import { ShareTaskItem } from "./ShareTaskItem"

const EVENT = ActivityType.AutumnShare

/** Tasks of the moon festival for sharing the game. */
export class ShareActView extends BaseView {
  #list!: UIList<ShareTaskItem>

  override onInit(): void {
    this.#list = this.addList("scroll", ShareTaskItem, { atOnce: true })
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivityEventDefine.OnActivityInfoTaskUpdate, this.#show)
    this.addEvent(ActivityEventDefine.OnActivityInfoUpdate, this.#show)
  }

  override onAfterOpen(): void {
    this.#show()
  }

  #show(): void {
    this.#list.datas = shareTasks().map(({ task_id, group_id, state, count }) => {
      const { desc = "", reward = [], condition = [], difference = 0 } = configActivity_task.getDataByKey(task_id) ?? {}
      // `difference` is taken off both the goal and the count. With condition[2] = 5, difference =
      // 2 and count = 4, the row shows 2/3. A count of 1 shows 0/3, and one of 9 shows 3/3.
      const goal = (condition[2] ?? 1) - difference
      return {
        desc,
        reward,
        goal,
        shares: Math.min(Math.max(count - difference, 0), goal),
        reachedColour: 0x6ae994,
        isClaimable: state === ActivityTaskState.CanGet,
        isClaimed: state === ActivityTaskState.HadGet,
        claim: () => ISN("ActivityControl").send_24_15(EVENT, task_id, group_id),
        share: () => ISN("ShareControl").share(ShareSpeWxUrlId, String(EVENT)),
      }
    })
  }
}

/** Returns all share tasks of the current round. Tasks that the server hasn't sent count as not started. */
function shareTasks(): ActivityTaskInfo[] {
  const event = ISN("ActivityDataCache").GetActivityInfo(EVENT)
  const group = configActivity_task_group.getDataByKey(event?.roundCfg?.task_list[0] ?? 0)
  if (!event || !group) return []
  // `map` creates a new array, so the sort, which works in place, doesn't reorder the config's own
  // `task_list`.
  return group.task_list
    .map(task_id => {
      const cfg = configActivity_task.getDataByKey(task_id)
      const fresh = { task_id, group_id: group.id, cfg, count: 0, state: ActivityTaskState.Normal }
      return event.task_list.get(task_id) ?? fresh
    })
    .sort(dueFirst)
}
