import type { ActivityType } from "../../../config/contract/activities"
import { TrackBuyView, type TrackOnSale } from "../../shared/ladder/TrackBuyView"
import { BattlePassDefine, trackOf } from "../../trade/pass/BattlePassDefine"
import { pointsOf } from "./passPoints"
import { passOf } from "./reds"

/** Sells the first or second paid track of an event's pass for vouchers. Its prefab is a `TrackWindow`. */
export abstract class EventTrackBuyView extends TrackBuyView {
  declare openArgs: [type: ActivityType, track: number]
  /** The event's name for experience. */
  abstract readonly points: number
  protected override readonly changedEvent = BattlePassDefine.BATTLE_PASS_INFO_UPDATE

  protected override get track(): TrackOnSale {
    const [type, track] = this.openArgs
    const pass = passOf(type)
    return { ...trackOf(pass, track === 2), last: pointsOf(pass), points: this.points }
  }
}
