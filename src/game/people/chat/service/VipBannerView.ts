/*
 * Fills the banner with the rewards from the config and leads on to the private chat. `onInit`
 * binds the slots and the button; each opening then reads the state from `ChatDataCache`, fills
 * the slots and finally calls `ClickVipRed`.
 */
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { BaseView } from "../../../../ui/view/BaseView"
import { ItemGrid } from "../../../shared/widgets/ItemGrid"
import { ViewType } from "../ChatDefine"
import { PrivatePage } from "../ChatView"

const SHOWN = 2

/** Leads those for whom it is open to the customer service. */
export class VipBannerView extends BaseView {
  #rewards: ItemGrid[] = []

  override onInit(): void {
    // Reward i goes to node `item${i}`. The prefab has three such slots, so a fourth reward needs
    // a fourth slot.
    this.#rewards = ConfigGlobal.vip_identify_reward.map(
      (_, i) => new ItemGrid(this, this.need(`normal/reward/item${i}`)),
    )
    this.onClick("normal/btnGo", () => {
      uiMgr.openView("ChatView", ViewType.Private, undefined, undefined, PrivatePage.Friends)
      this.close()
    })
  }

  override onAfterOpen(): void {
    const data = ISN("ChatDataCache")
    this.need("normal").active = data.GetVipBtnShowState() === SHOWN
    this.need("normal/btnGo/red").active = data.GetVipBtnRed() > 0
    for (const [i, [gtid, count]] of ConfigGlobal.vip_identify_reward.entries())
      this.#rewards[i]!.SetItemId(gtid, count)
    data.ClickVipRed()
  }
}
