import type { Messages } from "../../../../build/generated/messages"
import { event } from "../../../base/event"

export { StatueRowState } from "../../../config/contract/statue"

/** On `normalEvent`. */
export const StatueEventDefine = {
  /** With the whole statue. */
  HOME_FARM_STATUE_INFO_BACK: event<[statue: Messages["home.home_farm_statue_info_s2c"]]>("HOME_FARM_STATUE_INFO_BACK"),
  /** With the tab in which a line was carved, locked or let go. */
  HOME_FARM_STATUE_UPDATE_BUFF_LOCK: event<[tab: number]>("HOME_FARM_STATUE_UPDATE_BUFF_LOCK"),
  /** With the tab and its name. */
  HOME_FARM_STATUE_UPDATE_TAB_NAME: event<[reply: Messages["home.home_farm_statue_tab_change_name_s2c"]]>(
    "HOME_FARM_STATUE_UPDATE_TAB_NAME",
  ),
  /** With the tab that is in use now. */
  HOME_FARM_STATUE_UPDATE_TAB_IDX: event<[reply: Messages["home.home_farm_statue_tab_use_s2c"]]>(
    "HOME_FARM_STATUE_UPDATE_TAB_IDX",
  ),
}

/** In place of a price. */
export const NO_ROLL = -1
