import { type Control, controlMgr } from "../../../core/controlMgr"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { SdkEventDefine } from "../../../net/sdk/SdkEventDefine"
import { OpenFunction } from "../../../ui/view/OpenFunction"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { ADS_TYPE, AdEventDefine } from "../ads/AdDefine"

declare global {
  interface Singletons {
    FloatADControl: FloatADControl
  }
}

const FILM = ADS_TYPE.AD_FLOAT

/** A balloon passes by now and then, for those who have been here for a while, and brings an ad's worth of something. */
export class FloatADControl implements Control {
  /** Since when the player has waited for it, in server seconds; 0: not in the game yet. */
  #since = 0
  #timer = 0

  constructor() {
    controlMgr.addControl(this)
    normalEvent.on(RoleEventDefine.ROLE_INFO_INIT, this.startCheck, this)
    normalEvent.on(RoleEventDefine.ROLE_OPEN_FUNCTION_UPDATE, this.#onFunction, this)
    normalEvent.on(AdEventDefine.AD_INFO_UPDATE, this.#onAd, this)
    normalEvent.on(SdkEventDefine.AD_WATCH_FINISH, this.#onAdEnd, this)
  }

  onLogin(): void {
    this.#since = TimeUtil.serverTime
  }

  onReconnect(): void {}

  /** From now on it may come again. */
  wait(): void {
    this.#since = TimeUtil.serverTime
    this.startCheck()
  }

  startCheck(): void {
    this.stopCheck()
    if (ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_FLOAT_AD))
      this.#timer = normalTimer.start(1, -1, () => this.#check())
  }

  stopCheck(): void {
    normalTimer.stop(this.#timer)
  }

  #check(): void {
    const { times = 0, cd = 0 } = configAds.getDataByKey(FILM) ?? {}
    if (ISN("AdModel").getAdWatchCount(FILM) >= times) {
      this.stopCheck()
      return
    }
    if (!this.#since || TimeUtil.serverTime - this.#since < cd) return
    this.#since = TimeUtil.serverTime
    ISN("MainViewModel").floatAD(true)
  }

  #onFunction(id: number): void {
    if (id === OpenFunction.FUNC_FLOAT_AD) this.wait()
  }

  #onAd(ad: number): void {
    if (ad !== FILM) return
    this.startCheck()
    uiMgr.close("FloatADView")
  }

  /** After any ad the balloon goes, and the wait for the next begins anew. */
  #onAdEnd(): void {
    ISN("MainViewModel").floatAD(false)
    uiMgr.close("FloatADView")
    this.wait()
  }
}
