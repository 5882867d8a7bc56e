/*
 * Shows one task in a list: its description and rewards, and either a claim button or a mark for
 * its state. A click on the button sends the claim to the server; nothing changes here until the
 * item is rendered again.
 */
import { ActivityTaskState, ActivityType } from "../../../config/contract/activities"
import { Label } from "../../../engine/components/Label"
import { ListItem } from "../../../ui/list/ListItem"
import { ItemSlots } from "../../shared/widgets/ItemSlots"
import type { ActivityTaskInfo } from "../framework/ActivityDefine"

/** A task of the hammer game, with all its rewards. */
export class HammerTask extends ListItem<ActivityTaskInfo> {
  #rewards!: ItemSlots

  override onInit(): void {
    this.#rewards = new ItemSlots(this.view, this.need("rewards"))
    // Reads `data` at the click, so it claims the task shown at that moment.
    this.onClick("btnGet", () =>
      ISN("ActivityControl").send_24_15(ActivityType.FrogGame, this.data.task_id, this.data.group_id),
    )
  }

  /**
   * A task without a config row gets an empty description and no rewards. All three state nodes
   * are set each time, so none stays visible from an earlier state.
   */
  override onRender({ task_id, state }: ActivityTaskInfo): void {
    const { desc = "", reward = [] } = configActivity_task.getDataByKey(task_id) ?? {}
    this.need("txtDesc", Label).text = desc
    this.#rewards.show(reward)
    this.need("btnGet").active = state === ActivityTaskState.CanGet
    this.need("imgReceived").active = state === ActivityTaskState.HadGet
    this.need("imgUndone").active = state === ActivityTaskState.Normal
  }
}
