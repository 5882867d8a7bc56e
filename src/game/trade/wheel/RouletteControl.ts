import { ADS_TYPE } from "../../../config/contract/ads"
import { OpenFunction } from "../../../config/contract/functions"
import { type Control, controlMgr } from "../../../core/controlMgr"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { countRed } from "../../../ui/red/countRed"
import { RouletteEventDefine } from "./RouletteDefine"

declare global {
  interface Singletons {
    RouletteControl: RouletteControl
  }
}

/** The state and the requests of the lucky wheel. */
export class RouletteControl implements Control {
  /** Number of available turns. */
  rollTime = 0
  /** Server time in seconds from which the wheel can be turned. */
  rollCD = 0
  /** The last prize: its position in `Turntable`, from 1. */
  rewardNum = 0

  constructor() {
    controlMgr.addControl(this)
    netManager.addEventListener("ad.ad_wheel_info_s2c", ({ num, cd }) => {
      this.rollTime = num
      this.rollCD = cd
      normalEvent.emit(RouletteEventDefine.ROULETTE_TURNS_UPDATE)
    })
    netManager.addEventListener("ad.ad_wheel_spin_s2c", ({ id }) => {
      this.rewardNum = id
      normalEvent.emit(RouletteEventDefine.ROULETTE_INFO_UPDATE)
    })
  }

  onLogin(): void {
    netManager.send("ad.ad_wheel_info_c2s", {})
  }

  /** Turns the wheel. Without available turns, plays an ad for one instead. */
  reqStartRoll(): void {
    if (this.rollTime > 0) netManager.send("ad.ad_wheel_spin_c2s", {})
    else ISN("AdModel").tryWatchAd(ADS_TYPE.AD_TURNTABLE)
  }

  /** Returns the number of ads left today. */
  get adsLeft(): number {
    const ads = ISN("AdModel")
    return ads.getAdLimit(ADS_TYPE.AD_TURNTABLE) - ads.getAdWatchCount(ADS_TYPE.AD_TURNTABLE)
  }

  /** Returns 1 if the wheel isn't cooling down and ads are left, else 0. */
  checkRedPoint(): number {
    return Number(this.rollTime >= 0 && this.adsLeft > 0 && this.rollCD <= TimeUtil.serverTime)
  }
}

countRed("Roulette_Redpoint", () => ISN("RouletteControl").checkRedPoint(), OpenFunction.FUNC_ROLL)
