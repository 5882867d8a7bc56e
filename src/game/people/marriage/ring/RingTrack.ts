import type { KV, Messages } from "../../../../../build/generated/messages"
import { SILVER } from "../../../../config/contract/marriage"
import { LevelTrack } from "../../../shared/tracks/LevelTrack"

/** The state of the player's ring. */
export class RingTrack extends LevelTrack {
  override readonly food = SILVER
  /** The look in use, by its id in `Ring`. 0: none. */
  ring_id = 0
  talent_list: KV[] = []

  override get levels() {
    return configRing_level.rows
  }

  take(info: Messages["marry.marry_ring_info_s2c"]): void {
    this.takeInfo(info)
    this.ring_id = info.use
    this.talent_list = info.talent_list
  }
}
