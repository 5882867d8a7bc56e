import { ADS_TYPE } from "../../../config/contract/ads"
import { OpenFunction } from "../../../config/contract/functions"
import { type Control, controlMgr } from "../../../core/controlMgr"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { SdkEventDefine } from "../../../net/sdk/SdkEventDefine"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { AdEventDefine } from "../ads/AdDefine"

declare global {
  interface Singletons {
    FloatADControl: FloatADControl
  }
}

const AD = ADS_TYPE.AD_FLOAT

/** Shows a balloon on the main screen from time to time. It offers a reward for an ad. */
export class FloatADControl implements Control {
  /** Server time in seconds from which the wait for the next balloon counts; 0 before the login. */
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

  /** Restarts the wait for the next balloon. */
  wait(): void {
    this.#since = TimeUtil.serverTime
    this.startCheck()
  }

  /** Checks every second whether the balloon is due. */
  startCheck(): void {
    this.stopCheck()
    if (ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_FLOAT_AD))
      this.#timer = normalTimer.start(1, -1, () => this.#check())
  }

  stopCheck(): void {
    normalTimer.stop(this.#timer)
  }

  #check(): void {
    const { times = 0, cd = 0 } = configAds.getDataByKey(AD) ?? {}
    if (ISN("AdModel").getAdWatchCount(AD) >= times) {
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
    if (ad !== AD) return
    this.startCheck()
    uiMgr.close("FloatADView")
  }

  /** After any ad, hides the balloon and restarts the wait for the next one. */
  #onAdEnd(): void {
    ISN("MainViewModel").floatAD(false)
    uiMgr.close("FloatADView")
    this.wait()
  }
}
