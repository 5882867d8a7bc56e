/*
 * Fills the message that follows a gift. All four numbers come from the server's answer, which is
 * passed in as the only opening argument, so nothing is computed or requested here and the view
 * needs no update handlers.
 */
import type { Messages } from "../../../../build/generated/messages"
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"

/** Shows the player's generosity and affection before and after flowers were given. */
export class ActivityValentineSendSuccessView extends BaseView {
  declare openArgs: [answer: Messages["act.act_tanabata_give_flower_s2c"]]

  override onAfterOpen(): void {
    const [{ old_give_flower, give_flower, old_value, new_value }] = this.openArgs
    this.need("given/txtOld", Label).text = String(old_give_flower)
    this.need("given/txtNew", Label).text = String(give_flower)
    this.need("value/txtOld", Label).text = String(old_value)
    this.need("value/txtNew", Label).text = String(new_value)
  }
}
