import { type Control, controlMgr } from "../../../core/controlMgr"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { countRed } from "../../../ui/red/countRed"
import { OpenFunction } from "../../../ui/view/OpenFunction"
import { ADS_TYPE } from "../ads/AdDefine"
import { RouletteEventDefine } from "./RouletteDefine"

declare global {
  interface Singletons {
    RouletteControl: RouletteControl
  }
}

/** The lucky wheel: what the server says of its turns. */
export class RouletteControl implements Control {
  /** Turns that are paid for. */
  rollTime = 0
  /** Until when it rests, in server seconds. */
  rollCD = 0
  /** Where it stops: a place of `Turntable`, from 1. */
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

  onReconnect(): void {
    this.onLogin()
  }

  /** Turns the wheel, or watches the ad that pays for a turn. */
  reqStartRoll(): void {
    if (this.rollTime > 0) netManager.send("ad.ad_wheel_spin_c2s", {})
    else ISN("AdModel").tryWatchAd(ADS_TYPE.AD_TURNTABLE)
  }

  /** 1 while there is an ad or a turn left. */
  checkRedPoint(): number {
    const ads = ISN("AdModel")
    const isOver = ads.getAdWatchCount(ADS_TYPE.AD_TURNTABLE) >= ads.getAdLimit(ADS_TYPE.AD_TURNTABLE)
    const canTurn = (this.rollTime > 0 || !isOver) && this.rollCD <= TimeUtil.serverTime
    return Number(canTurn)
  }
}

countRed("Roulette_Redpoint", () => ISN("RouletteControl").checkRedPoint(), OpenFunction.FUNC_ROLL)
