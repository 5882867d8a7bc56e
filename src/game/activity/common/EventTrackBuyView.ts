import { TrackBuyView, type TrackOnSale } from "../../shared/ladder/TrackBuyView"
import { BattlePassDefine, trackOf } from "../../trade/pass/BattlePassDefine"
import { pointsOf } from "./EventPassView"
import { passOf } from "./reds"

/**
 * Pays with vouchers for the first or the second paid track of an event's pass, whose experience has a name of its own. Its
 * prefab is a `TrackWindow`.
 */
export abstract class EventTrackBuyView extends TrackBuyView {
  declare openArgs: [type: number, track: number]
  /** What the experience is called. */
  abstract readonly points: number
  protected override readonly changedEvent = BattlePassDefine.BATTLE_PASS_INFO_UPDATE

  protected override get track(): TrackOnSale {
    const [type, track] = this.openArgs
    const pass = passOf(type)
    return { ...trackOf(pass, track === 2), last: pointsOf(pass), points: this.points }
  }
}
