import type { FarmCrop } from "../../../../../build/generated/messages"
import type { Texts } from "../../../../../build/generated/texts"
import { tip } from "../../../../ui/text/tip"
import type { OtherFarmInfo } from "../PlantDefine"

/**
 * Starts a fight against the thief on a field. Returns false and shows the text `refusal` if the player has already
 * fought this thief. `farm` reopens after the fight; undefined for the player's own farm.
 */
export function fightThief(crop: FarmCrop, land: number, farm: OtherFarmInfo | undefined, refusal: Texts): boolean {
  if (crop.battle_list.includes(ISN("RoleDataCache").GetRoleId())) {
    tip(refusal)
    return false
  }
  ISN("PlantControl").reqHomeFarmBattleBegin(crop.id, crop.robber?.id ?? 0, farm, land)
  return true
}
