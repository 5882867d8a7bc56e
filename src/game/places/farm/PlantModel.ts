import type { FarmBuilding, FarmCrop, FarmLand, StolenEntry } from "../../../../build/generated/messages"
import { WHOLE } from "../../../base/shares"
import { CropState } from "../../../config/contract/farm"
import { PrivilegeCardEffect } from "../../../config/contract/privileges"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { type OtherFarmInfo, PlantEventDefine } from "./PlantDefine"

declare global {
  interface Singletons {
    PlantModel: PlantModel
  }
}

/** The growth of a crop. Step 0 is a seed, whose kind isn't shown yet. `cropShow` is the appearance of the step. */
interface Growth {
  cropShow?: number
  step: number
}

/** Queries on the farm's state for views. */
export class PlantModel {
  readonly #data = ISN("PlantDataCache")

  getFarmLevel(): number {
    return this.#data.farmLevel
  }

  getFarmExp(): number {
    return this.#data.farmExp
  }

  getallLandInfo(): ReadonlyMap<number, FarmLand> {
    return this.#data.landIdToInfo
  }

  getLandInfoById(land: number): FarmLand | undefined {
    return this.#data.landIdToInfo.get(land)
  }

  checkLandUnlock(land: number): boolean {
    return this.#data.landIdToInfo.has(land)
  }

  getLandCropInfo(land: number): FarmCrop | undefined {
    return this.getLandInfoById(land)?.crop ?? undefined
  }

  getBuildingInfoById(building: number): FarmBuilding | undefined {
    return this.#data.buildingIdToinfo.get(building)
  }

  getCropShowByInfo({ cfg_id, state, start_time, end_time, acc_time }: FarmCrop): Growth | undefined {
    const { transformation = [] } = configFarm_greens.getDataByKey(cfg_id) ?? {}
    if (state === CropState.NOT_EXIT) return undefined
    if (state !== CropState.GROWING)
      return { cropShow: Number(transformation.at(-1)?.[1] ?? 0), step: transformation.length - 1 }
    const progress = (TimeUtil.serverTime - start_time + acc_time) / (end_time - start_time)
    const growth: Growth = { step: 0 }
    for (const [i, [threshold, show]] of transformation.entries()) {
      if (progress < threshold / WHOLE) break
      growth.cropShow = Number(show)
      growth.step = i + 1
    }
    return growth
  }

  /** Shows another player's farm, in the open farm screen if there is one. */
  tryOpenFarm(farm: OtherFarmInfo): void {
    if (uiMgr.getOpenView("PlantMainView")) normalEvent.emit(PlantEventDefine.FARM_FORCE_CHANGE, farm)
    else uiMgr.openView("PlantMainView", farm)
  }

  getStealingList(): readonly StolenEntry[] {
    return this.#data.stolenList
  }

  checkHasNotStealing(): boolean {
    return !this.#data.stolenList.length
  }

  /** Returns the theft that ends first. */
  getStealingInfo(): StolenEntry | undefined {
    return [...this.#data.stolenList].sort((a, b) => a.end_time - b.end_time)[0]
  }

  /** Whether another theft can be started. A privilege card allows more thefts at a time. */
  checkCanStealByStealingCount(): boolean {
    const more = ISN("PrivilegeDataCache").getPrivilegeCardValue(PrivilegeCardEffect.STEALVALUE)
    return this.#data.stolenList.length <= more
  }

  checkBeStealing(): boolean {
    return this.#data.checkLandHasTargetStatus(CropState.STEALING)
  }

  checkRemindCanPlant(): boolean {
    return this.#data.checkLandHasTargetStatus(CropState.NOT_EXIT) && this.#data.checkHasSeed()
  }
}
