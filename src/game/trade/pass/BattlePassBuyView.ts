import { TrackBuyView, type TrackOnSale } from "../../shared/ladder/TrackBuyView"
import { BattlePassDefine, trackOf } from "./BattlePassDefine"

/** Asks whether to buy a track of a pass with vouchers. */
export class BattlePassBuyView extends TrackBuyView {
  declare openArgs: [pass: number, isSecond: boolean]
  protected override readonly changedEvent = BattlePassDefine.BATTLE_PASS_INFO_UPDATE

  protected override get track(): TrackOnSale {
    return trackOf(...this.openArgs)
  }
}
