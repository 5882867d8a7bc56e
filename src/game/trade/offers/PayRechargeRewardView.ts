import { TimeUtil } from "../../../core/util/TimeUtil"
import { BundleReward, PayEventDefine } from "../payment/PayDefine"
import { OfferView } from "./OfferView"

/** The gifts that thank for a first purchase, one after the other. */
export class PayRechargeRewardView extends OfferView {
  protected override percent = 1000

  override registerUpdateHandler(): void {
    for (const event of [PayEventDefine.PAY_INFO_UPDATE, PayEventDefine.PAY_REWARD_UPDATE] as const)
      this.addEvent(event, () => this.#show())
    this.addEvent(PayEventDefine.PAY_RECHARGE_SUCCESS, () => this.#show())
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    this.#show()
  }

  protected override timeText(): string {
    const left = (ISN("PayDataCache").GetPayRechargeGift()?.end_time ?? 0) - TimeUtil.serverTime
    if (left > 0) return TimeUtil.formatTimeStringForSecond(left)
    this.close()
    return ""
  }

  #show(): void {
    const info = ISN("PayDataCache").GetPayRechargeGift()
    if (!info) {
      this.close()
      return
    }
    const { payCfg, rewardState } = info
    const next = rewardState === BundleReward.Claimed && configPay_mall.getDataByKey(payCfg.next_id)
    this.showBundle(next || payCfg)
  }
}
