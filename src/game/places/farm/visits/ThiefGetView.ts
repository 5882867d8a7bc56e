import type { Reward } from "../../../../../build/generated/messages"
import { Label } from "../../../../engine/components/Label"
import { ScrollView } from "../../../../engine/components/ScrollView"
import type { UIList } from "../../../../ui/list/UIList"
import { BasePopupView } from "../../../../ui/view/BasePopupView"
import { GoodsCell } from "../../../shared/widgets/GoodsCell"
import { ItemSlots } from "../../../shared/widgets/ItemSlots"
import { PrivilegeCardEffect } from "../../../trade/privilege/PrivilegeDefine"

/** More than these scroll. */
const IN_A_ROW = 4

/** What the player's thief has brought home. */
export class ThiefGetView extends BasePopupView {
  declare openArgs: [rewards: readonly Reward[]]
  #slots!: ItemSlots
  #list!: UIList<GoodsCell>

  override onInit(): void {
    this.#slots = new ItemSlots(this, this.need("loot/rewards"))
    this.#list = this.addUIList(this.need("loot/scrollGoodsList", ScrollView), GoodsCell)
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    audioMgr.playSound("common_reward")
    const goods = this.openArgs[0].map(({ gtid, num }) => [gtid, num])
    const isShort = goods.length <= IN_A_ROW
    this.need("loot/rewards").active = isShort
    this.need("loot/scrollGoodsList").active = !isShort
    if (isShort) this.#slots.show(goods)
    else this.#list.datas = goods
    const more = ISN("PrivilegeDataCache").getPrivilegeCardValue(PrivilegeCardEffect.STEALINCOME)
    this.need("bonus").active = more > 0
    this.need("bonus/txtNum", Label).text = `+${more}%`
  }
}
