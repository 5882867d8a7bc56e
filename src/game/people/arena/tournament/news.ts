import { StorageUtil } from "../../../../core/util/StorageUtil"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { OpenFunction } from "../../../../ui/view/OpenFunction"
import { PvpDataCache } from "../PvpDataCache"
import { Phase } from "../PvpDefine"

/** The dot of the tournament, on its tab and on the main screen. */
export const TOURNAMENT_RED = "CROSS_PVP_REMIND"
/** On the device: when the player looked at it last, in server seconds. */
export const LAST_SEEN = "CROSS_PVP_REMIND"

/** The tournament calls for those who haven't signed up, and then once a day as long as there are fights. */
export function showNews(): void {
  const info = IS(PvpDataCache).CrossPvpInfo
  if (!info) return
  const isOpen = ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_CROSS_PVP)
  const calls = info.type === Phase.SignUp ? !info.is_sign : info.type !== Phase.Ended && !isSeenToday()
  ISN("RedPointMgr").changeValue(TOURNAMENT_RED, isOpen && calls)
}

function isSeenToday(): boolean {
  const seen = Number(StorageUtil.get(LAST_SEEN))
  const dayOf = (seconds: number) => TimeUtil.formatDate(TimeUtil.DeviceDate(seconds * 1000), "MM/dd")
  return seen > 0 && dayOf(seen) === dayOf(TimeUtil.serverTime)
}
