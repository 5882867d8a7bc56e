import { TrackBuyView, type TrackOnSale } from "../../shared/ladder/TrackBuyView"
import { passLevels, passRow } from "./BattlePassDefine"

/** Pays for a track of a pass with vouchers. */
export class BattlePassBuyView extends TrackBuyView {
  declare openArgs: [pass: number, isSecond: boolean]

  protected override get track(): TrackOnSale {
    return trackOf(...this.openArgs)
  }
}

/** A paid track of a pass. */
export function trackOf(pass: number, isSecond: boolean): TrackOnSale {
  const { bundle_id = 0, bundle_id2 = 0 } = passRow(pass) ?? {}
  const levels = passLevels(pass).map(({ high_reward, middle_reward }) => (isSecond ? middle_reward : high_reward))
  return {
    bundle: isSecond ? bundle_id2 : bundle_id,
    levels,
    reached: ISN("BattlePassDataCache").getPassInfo(pass)?.lev ?? 0,
    last: levels.length,
  }
}
