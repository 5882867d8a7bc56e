/*
 * Shows stolen goods and the player's bonus on thefts. Loot that arrives while the popup is open
 * is joined with what it already shows, so `openArgs` holds the whole loot by the time
 * `onAfterOpen` displays it.
 */
import type { Reward } from "../../../../../build/generated/messages"
import { percent } from "../../../../base/numbers"
import { PrivilegeCardEffect } from "../../../../config/contract/privileges"
import { goodsPairs } from "../../../../config/pairs"
import { Label } from "../../../../engine/components/Label"
import { BasePopupView } from "../../../../ui/view/BasePopupView"
import { joinRewards } from "../../../shared/reward/rewards"
import { ItemSlots } from "../../../shared/widgets/ItemSlots"

/** Shows the loot of a theft. */
export class ThiefGetView extends BasePopupView {
  declare openArgs: [rewards: readonly Reward[]]
  #slots!: ItemSlots

  override onInit(): void {
    this.#slots = new ItemSlots(this, this.need("rewards"))
  }

  /** Shows loot. If the view is open, adds it to the loot that is shown. */
  override open([rewards]: ThiefGetView["openArgs"]): void {
    // The old `openArgs` are read before `super.open` gets the joined list. Passing only the new
    // rewards would drop the loot on display.
    super.open([uiMgr.staysOpen(this) ? joinRewards([...this.openArgs[0], ...rewards]) : rewards])
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    audioMgr.playSound("common_reward")
    this.#slots.show(goodsPairs(this.openArgs[0]))
    const more = ISN("PrivilegeDataCache").getPrivilegeCardValue(PrivilegeCardEffect.STEALINCOME)
    // The label is written even without a bonus, but then its parent is hidden, so "+0%" isn't
    // seen.
    this.need("thief/bonus").active = more > 0
    this.need("thief/bonus/txtNum", Label).text = `+${percent(more)}`
  }
}
