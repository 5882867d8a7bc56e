/*
 * Tells the shared purchase view which track of a fund is on sale. The arguments choose the high
 * or the middle track; bundle, rewards and payment state are then read for that track, while the
 * level reached is the same for both.
 */
import { TrackBuyView, type TrackOnSale } from "../../shared/ladder/TrackBuyView"
import { FundEventDefine } from "./FundDefine"

/** Asks whether to buy a track of a fund with vouchers. */
export class FundBuyView extends TrackBuyView {
  declare openArgs: [fund: number, isMiddle?: boolean]
  protected override readonly changedEvent = FundEventDefine.FUND_INIT_FINISH

  protected override get track(): TrackOnSale {
    const [fund, isMiddle] = this.openArgs
    // Missing config or progress turns into zeros and an empty list instead of an error.
    const { gift_id = 0, mid_gift_id = 0 } = configFund.getDataByKey(fund) ?? {}
    const { lev = 0, pay_status = 0, pay_status_2 = 0 } = ISN("FundDataCache").getFundInfoByFundID(fund) ?? {}
    const rows = configFund_reward.getDataListByKey(fund) ?? []
    return {
      bundle: isMiddle ? mid_gift_id : gift_id,
      levels: rows.map(({ mid_reward, high_reward }) => (isMiddle ? mid_reward : high_reward)),
      reached: lev,
      last: rows.at(-1)?.condition[2] ?? 0,
      isForSale: !(isMiddle ? pay_status_2 : pay_status),
    }
  }
}
