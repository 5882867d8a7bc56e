/*
 * Fills the result window from the server's reply alone: the talent's id and new level select the
 * rows of `configMount_ability`, and the old level is taken to be one less.
 */
import type { Messages } from "../../../../build/generated/messages"
import { percent } from "../../../base/numbers"
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"
import { firstOf } from "../../shared/prices"

/** Compares the last two levels of a talent that has just risen. */
export class EnableResultView extends BaseView {
  declare openArgs: [result: Messages["mount.mount_talent_up_s2c"]]
  override poolTime = 3000

  override onAfterOpen(): void {
    audioMgr.playSound("common_reward")
    const [{ talent_id, talent_lev }] = this.openArgs
    const at = (level: number) =>
      firstOf(configMount_ability.getDataByKeys("id", talent_id, "level", level)?.value_plus)
    // With a `talent_lev` of 4, `before` is the value of level 3, and `txtNow` gets that of level
    // 4. The attribute is read from the lower level and describes both values.
    const [attribute, before] = at(talent_lev - 1)
    this.need("panel/txtDesc", Label).text = configAttribute.getDataByKey(attribute)?.desc ?? ""
    this.need("panel/values/txtBefore", Label).text = percent(before / 100)
    this.need("panel/values/txtNow", Label).text = percent(at(talent_lev)[1] / 100)
  }
}
