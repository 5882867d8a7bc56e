import { TrackBuyView, type TrackOnSale } from "../../shared/ladder/TrackBuyView"

/** Pays for a track of a fund with vouchers. */
export class FundBuyView extends TrackBuyView {
  declare openArgs: [fund: number, isMiddle?: boolean]

  protected override get track(): TrackOnSale {
    const [fund, isMiddle] = this.openArgs
    const { gift_id = 0, mid_gift_id = 0 } = configFund.getDataByKey(fund) ?? {}
    const rows = configFund_reward.getDataListByKey(fund) ?? []
    return {
      bundle: isMiddle ? mid_gift_id : gift_id,
      levels: rows.map(({ mid_reward, high_reward }) => (isMiddle ? mid_reward : high_reward)),
      reached: ISN("FundDataCache").getFundInfoByFundID(fund)?.lev ?? 0,
      last: rows.at(-1)?.condition[2] ?? 0,
    }
  }
}
