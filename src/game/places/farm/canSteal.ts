import type { FarmLand } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { tip } from "../../../ui/text/tip"

/** Whether the player may steal from a crop. With `showsReason`, a refusal is shown to the player. */
export function canSteal(crop: FarmLand["crop"], showsReason: boolean): boolean {
  if (!crop) return false
  const { try_stolen_limit = 0, stolen_limit = 0 } = configFarm_greens.getDataByKey(crop.cfg_id) ?? {}
  const own = ISN("RoleDataCache").GetRoleId()
  // Despite its name, `stolen_limit` limits the failed attempts.
  const failed = crop.robber_list.filter(({ v }) => v === 0).length
  const reason =
    crop.robber_list.length >= try_stolen_limit
      ? Texts.TooManyThievesTried
      : crop.robber_list.some(({ k }) => k === own)
        ? Texts.YouHaveAlreadyTriedItHere
        : failed >= stolen_limit
          ? Texts.TooManyThievesTried
          : 0
  if (reason && showsReason) tip(reason)
  return !reason
}
