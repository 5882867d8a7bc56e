import type { Messages, StatueAttr } from "../../../../build/generated/messages"
import { event } from "../../../base/event"

/** On `normalEvent`. */
export const StatueEventDefine = {
  HOME_FARM_STATUE_INFO_BACK: event<[statue: Messages["home.home_farm_statue_info_s2c"]]>("HOME_FARM_STATUE_INFO_BACK"),
  /** An attribute was unlocked, locked or released. */
  HOME_FARM_STATUE_UPDATE_BUFF_LOCK: event<[attribute: StatueAttr]>("HOME_FARM_STATUE_UPDATE_BUFF_LOCK"),
  HOME_FARM_STATUE_UPDATE_TAB_NAME: event<[reply: Messages["home.home_farm_statue_tab_change_name_s2c"]]>(
    "HOME_FARM_STATUE_UPDATE_TAB_NAME",
  ),
  HOME_FARM_STATUE_UPDATE_TAB_IDX: event<[reply: Messages["home.home_farm_statue_tab_use_s2c"]]>(
    "HOME_FARM_STATUE_UPDATE_TAB_IDX",
  ),
}

/** Price in `Statue_spend` if nothing can be drawn. */
export const NO_DRAW = -1
