import { Phase } from "../../../../config/contract/arena"
import { OpenFunction } from "../../../../config/contract/functions"
import { StorageUtil } from "../../../../core/util/StorageUtil"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { countRed } from "../../../../ui/red/countRed"
import { heroKey } from "../../../shared/heroKey"
import { TOURNAMENT_RED } from "../PvpDefine"

/** Returns the storage key of the time at which the hero last opened the tournament, in server seconds. */
export const lastSeen = () => heroKey("CROSS_PVP_REMIND")

// During the sign-up the dot shows until the player has signed up. Later it shows once a day while fights are possible.
countRed(
  TOURNAMENT_RED,
  () => {
    const info = ISN("PvpDataCache").CrossPvpInfo
    if (!info) return false
    return info.type === Phase.SignUp ? !info.is_sign : info.type !== Phase.Ended && !isSeenToday()
  },
  OpenFunction.FUNC_CROSS_PVP,
)

function isSeenToday(): boolean {
  const seen = StorageUtil.number(lastSeen())
  const dayOf = (seconds: number) => TimeUtil.formatDate(TimeUtil.DeviceDate(seconds * 1000), "MM/dd")
  return seen > 0 && dayOf(seen) === dayOf(TimeUtil.serverTime)
}
