import type { Messages } from "../../../../build/generated/messages"
import { event } from "../../../base/event"

/** Events on `normalEvent`. */
export const SlaveEventDefine = {
  /** The master and the captives of a player have arrived. */
  SLAVE_INFO_BACK: event<[roleId: number, reply: Messages["capture_slave.capture_slave_info_s2c"]]>("SLAVE_INFO_BACK"),
  /** The player has freed a captive. */
  SLAVE_INFO_UPDATE: event("SLAVE_INFO_UPDATE"),
  SLAVE_SEARCH_INFO_BACK: event<[reply: Messages["capture_slave.capture_slave_search_s2c"]]>("SLAVE_SEARCH_INFO_BACK"),
  SLAVE_SEARCH_INFO_REFRESH:
    event<[reply: Messages["capture_slave.capture_slave_refresh_s2c"]]>("SLAVE_SEARCH_INFO_REFRESH"),
  /** The log of the player's capture fights has arrived. */
  SLAVE_VIDEO_BACK: event<[reply: Messages["capture_slave.capture_slave_video_s2c"]]>("SLAVE_VIDEO_BACK"),
  SLAVE_REWARD_INFO_BACK: event<[reply: Messages["capture_slave.capture_slave_reward_s2c"]]>("SLAVE_REWARD_INFO_BACK"),
  /** The player has teased a captive. */
  SLAVE_EFFECT_BACK: event<[reply: Messages["capture_slave.capture_slave_effect_s2c"]]>("SLAVE_EFFECT_BACK"),
  /** The player has given a captive a nickname. `roleId` is the captive's. */
  SLAVE_RENAME_SUCCESS: event<[roleId: number]>("SLAVE_RENAME_SUCCESS"),
  /** The server has marked the log as seen. */
  SLAVE_LOG_READ: event("SLAVE_LOG_READ"),
  /** The player has looked at an income. */
  SLAVE_SEE_REWARD: event("SLAVE_SEE_REWARD"),
}
