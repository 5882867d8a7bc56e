import type { FarmBuilding, FarmLand, Messages, Reward, StolenEntry } from "../../../../build/generated/messages"
import { event } from "../../../base/event"
import type { TheftState } from "../../../config/contract/farm"
import { housePlaces } from "./fields/layout"

export const BUILDINGS = housePlaces.map(({ id }) => id)

/** The last received state of another player's farm. */
export interface OtherFarmInfo {
  role_id: number
  name: string
  farmLevel: number
  farmExp: number
  /** By field id. Locked fields are missing. */
  landIdToInfo: Map<number, FarmLand>
  buildingIdToinfo: Map<number, FarmBuilding>
  stolenList: readonly StolenEntry[]
  /** 1: the player may fight thieves there. */
  canHelpBattle: number
}

/** On `normalEvent`. */
export const PlantEventDefine = {
  /** The state of the player's own farm has arrived. */
  HOME_FARM_INFO_INIT: event("HOME_INFO_INIT"),
  /** The state of another player's farm has arrived. */
  ROLE_HOME_FARM_INFO_BACK: event<[farm: OtherFarmInfo]>("ROLE_HOME_FARM_INFO_BACK"),
  /** A field has changed. `roleId` is the owner of the farm. */
  ROLE_LAND_INFO_UPDATE: event<[roleId: number, land?: FarmLand | null]>("ROLE_LAND_INFO_UPDATE"),
  /** The player has harvested a field. `isLevelUp`: the farm has reached another level. */
  FARM_LAND_HARVEST_FINISH:
    event<[landId: number, rewards: readonly Reward[], isLevelUp: boolean]>("ROLE_LAND_HARVEST_FINISH"),
  FARM_LOG_BATTLE: event<[page: Messages["home.home_farm_battle_report_list_s2c"]]>("FARM_LOG_BATTLE"),
  FARM_LOG_DETAIL: event<[page: Messages["home.home_farm_log_list_s2c"]]>("FARM_LOG_DETAIL"),
  /** A building has changed, for example because its upgrade has begun. */
  FARM_BUILDING_UPDATE: event<[building: number]>("FARM_BUILDING_UPDATE"),
  /** A building has reached its next level. Follows FARM_BUILDING_UPDATE. */
  FARM_BUILDING_UPGRADE_FINISH: event<[building: number]>("FARM_BUILDING_UPGRADE_FINISH"),
  /** The farms that the player can visit as a thief have arrived, and those of earlier thieves. */
  FARM_STEAL_SEARCH_LIST: event("FARM_STEAL_SEARCH_LIST"),
  /** The player has requested other farms, and they have arrived. */
  FARM_STEAL_REFRESH_LIST: event("FARM_STEAL_REFRESH_LIST"),
  /** Makes the open farm screen show another farm. */
  FARM_FORCE_CHANGE: event<[farm: OtherFarmInfo]>("FARM_FORCE_CHANGE"),
  /** A fight against a thief has been decided and can be shown. */
  FARM_DEFEND_INFO_BACK: event<[fight: Messages["home.home_farm_battle_begin_s2c"]]>("FARM_DEFEND_INFO_BACK"),
  /** One of the player's own thefts has begun or ended. */
  FARM_STOLEN_INFO_UPDATE: event<[type: TheftState, theft: StolenEntry]>("FARM_STOLEN_INFO_UPDATE"),
  /** The player fertilizes a field. Emitted before the server has replied. */
  FARM_FERTILIZE_PLANT_ACTION: event<[landId: number]>("FARM_FERTILIZE_PLANT_ACTION"),
  /** The server has refused a fight against a thief. */
  FARM_BATTLE_REQ_FAIL: event("FARM_BATTLE_REQ_FAIL"),
  /** A field has been sown. Emitted before its new state is stored. */
  FARM_SEED_PLANT_ACTION: event<[landId: number]>("FARM_SEED_PLANT_ACTION"),
  /** New fields have been unlocked. */
  FARM_LAND_UNLOCK_ACTION: event<[landIds: readonly number[]]>("FARM_LAND_UNLOCK_ACTION"),
  /** Friends' requests for help against thieves have changed. */
  FARM_HELP_LIST: event("FARM_HELP_LIST"),
}
