import { percent } from "../../../base/numbers"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { IconAseetType } from "../../../ui/widgets/ItemIcon"
import { type Bundle, BundleReward, PayEventDefine } from "../payment/PayDefine"
import { OfferView } from "./OfferView"

/** The value of `show` for bundles whose value is given in diamonds instead of per cent. */
const IN_DIAMONDS = 2
/** Pictures in the atlas "gift", by bundle. */
const pictures: Readonly<Record<number, string>> = {
  10101: "sc_IMG_maijiaxiu01",
  10102: "sc_IMG_maijiaxiu02",
  10103: "sc_IMG_maijiaxiu03",
}

/** Shows the bundles of the first-purchase chain, one after another. */
export class PayRechargeRewardView extends OfferView {
  override registerUpdateHandler(): void {
    for (const event of [PayEventDefine.PAY_INFO_UPDATE, PayEventDefine.PAY_REWARD_UPDATE] as const)
      this.addEvent(event, () => this.#show())
    this.addEvent(PayEventDefine.PAY_RECHARGE_SUCCESS, () => this.#show())
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    this.#show()
  }

  protected override worthOf({ show, gem_value, ratio }: Bundle): string {
    if (show === IN_DIAMONDS) return String(gem_value)
    return ratio ? percent(Math.round(ratio * 1000)) : ""
  }

  protected override pictureOf({ id, show }: Bundle) {
    const picture = show === IN_DIAMONDS ? undefined : pictures[id]
    return picture ? (["gift", picture, IconAseetType.UI_ATLAS] as const) : undefined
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
    const shown = next || payCfg
    this.need("show/gem").active = shown.show === IN_DIAMONDS
    this.showBundle(shown)
  }
}
