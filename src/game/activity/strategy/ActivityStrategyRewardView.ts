/*
 * Shows the reward list of a dungeon result in item slots. Closing leads back to the event's
 * screens, but only while the event is still open.
 */
import type { Messages } from "../../../../build/generated/messages"
import { ActivityType } from "../../../config/contract/activities"
import { goodsPairs } from "../../../config/pairs"
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { ItemSlots } from "../../shared/widgets/ItemSlots"
import { isOpen } from "../common/gate"

/** The rewards of a won chapter. Closing it opens the chapters again. */
export class ActivityStrategyRewardView extends BaseView {
  declare openArgs: [result: Messages["dungeon.dungeon_result_s2c"]]
  #rewards!: ItemSlots

  override onInit(): void {
    this.#rewards = new ItemSlots(this, this.need("rewards"))
    this.closesOn("btnOk")
  }

  override onAfterOpen(): void {
    const [{ reward_list }] = this.openArgs
    for (const { node } of this.#rewards.show(goodsPairs(reward_list))) {
      // Counts on `show` writing the bare number afresh at each opening: 3 becomes x3, while a
      // text kept from before would become xx3.
      const count = need(node, "num", Label)
      count.text = `x${count.text}`
    }
  }

  override onBeforeClose(): void {
    if (!isOpen(ActivityType.Strategy)) return
    // The main screen is opened first, so that the chapters come after it.
    uiMgr.openView("ActivityStrategyView")
    uiMgr.openView("ActivityStrategyDungeonView")
  }
}
