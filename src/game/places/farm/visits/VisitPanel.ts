import type { StolenEntry } from "../../../../../build/generated/messages"
import { BaseView } from "../../../../ui/view/BaseView"
import { EStealType, PlantEventDefine } from "../PlantDefine"
import type { Farmer } from "./FarmerRow"

/** A panel with farms to visit: it goes once the farm has come. */
export abstract class VisitPanel extends BaseView {
  /** Whose farm has been asked for. */
  #awaited = 0

  override registerUpdateHandler(): void {
    this.addEvent(PlantEventDefine.ROLE_HOME_FARM_INFO_BACK, farm => {
      if (farm.role_id !== this.#awaited) return
      ISN("PlantModel").tryOpenFarm(farm)
      this.close()
    })
  }

  override onBeforeClose(): void {
    this.#awaited = 0
  }

  visit(roleId: number): void {
    this.#awaited = roleId
    ISN("PlantControl").reqFarmInfo(roleId)
  }
}

/** A farm on which the player's thief is at work. */
export function withThief(farmer: Farmer, { end_time }: StolenEntry): Farmer {
  return { ...farmer, state: EStealType.Stealing, time: end_time }
}

/** Where the player's thieves are comes first; the others keep their order. */
export function thievesFirst(farmers: readonly Farmer[]): Farmer[] {
  const isUnderway = ({ state }: Farmer) => Number(state === EStealType.Stealing)
  return [...farmers].sort((a, b) => isUnderway(b) - isUnderway(a))
}
