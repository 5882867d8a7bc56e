import type { StolenEntry } from "../../../../../build/generated/messages"
import { EStealType } from "../../../../config/contract/farm"
import { BaseView } from "../../../../ui/view/BaseView"
import { PlantEventDefine } from "../PlantDefine"
import type { VisitableFarm } from "./FarmRow"

/** A panel that lists farms to visit. It closes when the chosen farm has arrived. */
export abstract class VisitPanel extends BaseView {
  /** The role id of the owner of the requested farm; 0 for none. */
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

/** Returns the farm in the state of a running theft by the player. */
export function withTheft(farmer: VisitableFarm, { end_time }: StolenEntry): VisitableFarm {
  return { ...farmer, state: EStealType.Stealing, time: end_time }
}

/** Sorts farms with a running theft by the player first. The other farms keep their order. */
export function theftsFirst(farmers: readonly VisitableFarm[]): VisitableFarm[] {
  const isUnderway = ({ state }: VisitableFarm) => Number(state === EStealType.Stealing)
  return [...farmers].sort((a, b) => isUnderway(b) - isUnderway(a))
}
