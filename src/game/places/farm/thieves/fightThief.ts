import type { FarmCrop } from "../../../../../build/generated/messages"
import { tip } from "../../../../ui/text/tip"
import type { OtherFarmInfo } from "../PlantDefine"

/**
 * Fights the thief on a field. False when the player has done so before, which `again` then says. The farm shows when
 * it is over, the player's own where none is given.
 */
export function fightThief(crop: FarmCrop, land: number, farm: OtherFarmInfo | undefined, again: number): boolean {
  if (crop.battle_list.includes(ISN("RoleDataCache").GetRoleId())) {
    tip(again)
    return false
  }
  ISN("PlantControl").reqHomeFarmBattleBegin(crop.id, crop.robber?.id ?? 0, farm, land)
  return true
}
