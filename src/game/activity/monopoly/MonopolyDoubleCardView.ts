/*
 * Shows the offer of the double card and starts its purchase. On opening, the price comes from the
 * configuration at once, while the text stays empty until the server answers the request that is
 * sent last.
 */
import { Texts } from "../../../../build/generated/texts"
import { ActivityType } from "../../../config/contract/activities"
import { DICE_COIN, DOUBLE_CARD } from "../../../config/contract/eventGoods"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"
import { runIfOpen } from "../common/gate"
import { MonopolyEventDefine } from "./MonopolyDefine"

/** Sells the double card, which doubles the rewards of cities and tasks. */
export class MonopolyDoubleCardView extends BaseView {
  override onInit(): void {
    this.onClick("btnBuy", () => {
      // At a multiplier of 2 the player already has the card, so no second payment starts.
      if (ISN("MonopolyDataCache").multiplier === 1)
        runIfOpen(ActivityType.Monopoly, () => ISN("PayDataCache").Pay(DOUBLE_CARD))
      // Closes in either case, even if no payment was started.
      this.close()
    })
  }

  override registerUpdateHandler(): void {
    this.addEvent(MonopolyEventDefine.MONO_DOUBLE_INFO_BACK, ({ reward_list, grid_level }) => {
      // An offer without dice coins shows 0.
      const coins = reward_list.find(({ gtid }) => gtid === DICE_COIN)?.num ?? 0
      this.need("txtContent", Label).text = textWith(Texts.MonopolyDoubleRules, coins, grid_level)
    })
  }

  override onAfterOpen(): void {
    const { cost_level = 0 } = configPay_mall.getDataByKey(DOUBLE_CARD) ?? {}
    // Keeps the text of an earlier offer from showing until the new reply arrives.
    this.need("txtContent", Label).text = ""
    this.need("btnBuy/Label", Label).text = ISN("PayDataCache").GetPriceString(cost_level)
    ISN("MonopolyControl").reqMonopolyDouble()
  }
}
