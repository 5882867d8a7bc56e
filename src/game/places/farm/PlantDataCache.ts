import type {
  FarmBuilding,
  FarmLand,
  HelpRequest,
  Messages,
  StealTarget,
  StolenEntry,
} from "../../../../build/generated/messages"
import { CropState, SEEDS } from "../../../config/contract/farm"
import { OpenFunction } from "../../../config/contract/functions"
import { countRed } from "../../../ui/red/countRed"
import { firstOf, owned } from "../../shared/prices"
import { BUILDINGS, type OtherFarmInfo, PlantEventDefine } from "./PlantDefine"

declare global {
  interface Singletons {
    PlantDataCache: PlantDataCache
  }
}

/** The last received state of the player's farm, thefts and help requests. */
export class PlantDataCache {
  farmLevel = 1
  farmExp = 0
  /** By field id. Locked fields are missing. */
  landIdToInfo = new Map<number, FarmLand>()
  readonly buildingIdToinfo = new Map<number, FarmBuilding>()
  stealSearchList: readonly StealTarget[] | undefined
  stealEnemyList: readonly StealTarget[] | undefined
  /** The server time in seconds from which the search list can be refreshed. */
  stealSearchRefreshTime: number | undefined
  /** The server time in seconds of the last farm request. */
  lastReqTime = 0
  /** The id of the field whose thief was defeated, until the farm screen has shown the defeat. */
  waitShowDeafeatThiefLand: number | undefined
  /** The id of the field of the current fight against a thief. */
  curFightLandId: number | undefined
  /** The player's running thefts. */
  stolenList: readonly StolenEntry[] = []
  /** Received requests for help against thieves, by crop id. */
  readonly helpList = new Map<number, HelpRequest>()

  /** Stores the player's own farm. Other farms are only passed on in an event. */
  onHomeFarmInfoBack(farm: Messages["home.home_farm_info_s2c"]): void {
    const { role_id, level, exp, land_list, building_list, self_stolen_list, name, can_help_battle } = farm
    const landIdToInfo = new Map(land_list.map(land => [land.id, land]))
    if (role_id && role_id !== ISN("RoleDataCache").GetRoleId()) {
      const other: OtherFarmInfo = {
        role_id,
        name,
        farmLevel: level,
        farmExp: exp,
        landIdToInfo,
        buildingIdToinfo: new Map(building_list.map(building => [building.cfg_id, building])),
        stolenList: self_stolen_list,
        canHelpBattle: can_help_battle,
      }
      normalEvent.emit(PlantEventDefine.ROLE_HOME_FARM_INFO_BACK, other)
      return
    }
    const opened = [...landIdToInfo.keys()].filter(land => !this.landIdToInfo.has(land))
    this.farmLevel = level
    this.farmExp = exp
    this.landIdToInfo = landIdToInfo
    for (const building of building_list) this.buildingIdToinfo.set(building.cfg_id, building)
    this.stolenList = self_stolen_list
    if (opened.length) normalEvent.emit(PlantEventDefine.FARM_LAND_UNLOCK_ACTION, opened)
    normalEvent.emit(PlantEventDefine.HOME_FARM_INFO_INIT)
  }

  getFarmRedPoint(): number {
    if (!ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_FARM)) return 0
    return Number(this.checkHasLandRemind() || this.checkHasBuildingCanUpgrade())
  }

  checkLandHasTargetStatus(state: CropState): boolean {
    return [...this.landIdToInfo.values()].some(({ crop }) => (crop?.state ?? CropState.NOT_EXIT) === state)
  }

  /** Whether a crop is growing and none is ready to collect or harvest. */
  checkShowGrowing(): boolean {
    return !this.#hasHarvest() && this.checkLandHasTargetStatus(CropState.GROWING)
  }

  checkHasLandRemind(): boolean {
    return this.#hasHarvest() || (this.checkLandHasTargetStatus(CropState.NOT_EXIT) && this.checkHasSeed())
  }

  checkHasSeed(): boolean {
    return SEEDS.some(seed => owned(seed) > 0)
  }

  checkHasBuildingCanUpgrade(): boolean {
    return BUILDINGS.some(building => this.checkBuildingCanUpgrade(building))
  }

  checkBuildingCanUpgrade(building: number): boolean {
    const { level = 0, end_time = 0 } = this.buildingIdToinfo.get(building) ?? {}
    const next = configFarm_buildings.getDataByKeys("id", building, "level", level + 1)
    if (end_time > 0 || !next) return false
    const [timber, price] = firstOf(next.cost)
    return next.condition.every(([other, least]) => this.levelOf(other) >= least) && owned(timber) >= price
  }

  /** Returns 0 if the building doesn't exist yet. */
  levelOf(building: number): number {
    return this.buildingIdToinfo.get(building)?.level ?? 0
  }

  #hasHarvest(): boolean {
    return [CropState.WAIT_FETCH, CropState.MATURE].some(state => this.checkLandHasTargetStatus(state))
  }
}

countRed("MainView/tab-4/farm", () => ISN("PlantDataCache").getFarmRedPoint())
countRed("FarmHelp", () => ISN("PlantDataCache").helpList.size)
