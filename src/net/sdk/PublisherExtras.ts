/*
 * Wraps calls to the publisher's SDK by name and turns their answers into events, cached values or
 * follow-up calls. Results come back through callbacks, so the methods return nothing, and callers
 * watch `normalEvent` or the shared caches. Two flows chain methods: an ad is loaded, polled and
 * then played, and a picture is picked and then uploaded. The poll count is kept in
 * `SdkDataCache`, and login data goes into `LoginDataCache` before the login centre is contacted.
 */
import { Texts } from "../../../build/generated/texts"
import { printLog } from "../../base/log"
import { LoginDataCache } from "../login/LoginDataCache"
import { LoginEventDefine } from "../login/LoginEventDefine"
import { readRecord } from "../readRecord"
import { ZephCode } from "./publisher"
import { SdkDataCache } from "./SdkDataCache"
import { SdkEventDefine } from "./SdkEventDefine"

/** Number of checks whether an ad has loaded, one per second. */
const AD_CHECKS = 5

/** Functions of the publisher's SDK that only other app packages use: login, ads and pictures. */
export abstract class PublisherExtras {
  zephadv_initAD(appId: string): void {
    ZephSDK.invoke("zephadv_initAD", { appId }, code => printLog("zephadv_initAD", code))
  }

  getPlatformInfo(): void {
    NativeToJs.getPlatformInfo()
  }

  /**
   * Turns purchases off only if the configuration has the number 1 as `its.state`. A missing
   * `its`, a missing state or any other value sets `showrechage` to true.
   */
  getIosRechangeOpen(): void {
    ZephSDK.invoke("getCfgData", {}, (_code, _message, { cfgStr }) => {
      const settings = readRecord<{ its: { state?: number } }>(String(cfgStr))
      IS(SdkDataCache).showrechage = settings?.its?.state !== 1
    })
  }

  loadwardedVideoAdApk1(AdUnitID: string): void {
    ZephSDK.invoke("zephadv_loadVideoAD", { AdUnitID }, code => printLog("zephadv_loadVideoAD", code))
  }

  /** Loads an ad and shows it as soon as it is ready. */
  loadwardedVideoAdApk(AdUnitID: string): void {
    // A new request starts with a full set of checks, whatever an earlier one left in the shared
    // counter.
    IS(SdkDataCache).LoadAdTimeOut = 0
    ZephSDK.invoke("zephadv_loadVideoAD", { AdUnitID }, code => {
      // Even after a successful load request the first check waits a second. If the request fails,
      // no check is made and only the music is started again.
      afterOneSecond(() => (code === ZephCode.SUCC ? this.HasloadwardedVideoAdApk(AdUnitID) : playBattleMusic()))
    })
  }

  /**
   * Asks whether the ad is loaded and calls itself again after a second if it is not. The counter
   * rises before it is compared, so failed checks 1 to 4 schedule another one, and the fifth shows
   * the tip and restarts the music.
   */
  HasloadwardedVideoAdApk(AdUnitID: string): void {
    const cache = IS(SdkDataCache)
    ZephSDK.invoke("zephadv_hasLoadedVideo", { AdUnitID }, code => {
      if (code === ZephCode.SUCC) {
        cache.LoadAdTimeOut = 0
        this.playVideoAdApk(AdUnitID)
      } else if (++cache.LoadAdTimeOut < AD_CHECKS) afterOneSecond(() => this.HasloadwardedVideoAdApk(AdUnitID))
      else {
        ISN("MessageView").showFlyTip(GetLanguage(Texts.NoVideoReady))
        playBattleMusic()
      }
    })
  }

  playVideoAdApk(AdUnitID: string): void {
    ZephSDK.invoke("zephadv_showVideoAD", { AdUnitID }, code => {
      // Listeners get a result in either case: 1 for `SUCC`, 0 for every other code.
      normalEvent.emit(SdkEventDefine.AD_WATCH_FINISH, code === ZephCode.SUCC ? 1 : 0)
      afterOneSecond(playBattleMusic)
    })
  }

  GetSavePath(): void {
    ZephSDK.invoke("getExternalStoragePath", {}, (_code, _message, data) => printLog(data["external-path"]))
  }

  hwLoginBind(): void {
    ZephSDK.invoke("hwLoginBind", {}, code => printLog("hwLoginBind", code))
  }

  cleanVoiceFiles(): void {
    NativeToJs.callFunByName("cleanVoiceFiles")
  }

  uploadVoice(): void {
    NativeToJs.callFunByName("uploadMP3")
  }

  /**
   * Sends a recording to speech recognition. The answer is emitted with the caller's `key`, so
   * that a listener can match it to its recording. On failure the event still comes, with a
   * localized message in place of the recognized text.
   */
  baiduSpeechToText(voicePath: string, key: string): void {
    ZephSDK.invoke("baiduSpeechToText", { voicePath, format: "m4a", rate: "8000" }, (code, _message, { text }) => {
      const heard = code === ZephCode.SUCC ? String(text) : GetLanguage(Texts.NothingUnderstood)
      normalEvent.emit(LoginEventDefine.BAIDUSPEECHTOTEXT_BACK, key, heard)
    })
  }

  H5SelectImg(type = "1"): void {
    const place = { hw_param_areaId: NativeToJs.GetBagAreaId() }
    ZephSDK.invoke("pickImageFromLocal", { hw_param_imageType: type, ...place }, (code, _message, { outputPath }) => {
      // `type` is handed on to the upload, which emits it with the address. If picking does not
      // succeed, the chain ends here without an event.
      if (code === ZephCode.SUCC) this.H5UploadImg(String(outputPath), type)
    })
  }

  H5UploadImg(imagePath: string, type: string): void {
    const params = { imagePath, type, hw_param_areaId: NativeToJs.GetBagAreaId() }
    ZephSDK.invoke("hwApiUploadImg", params, (code, _message, { url }) => {
      if (code === ZephCode.SUCC) normalEvent.emit(SdkEventDefine.PhotoUpLoadSuccess, String(url), type)
    })
  }

  getDeviceInfo(): void {
    ZephSDK.invoke("getDeviceInfo", undefined, (_code, _message, { deviceId }) => {
      // Without an id from the SDK the cache holds the text "0", not "undefined".
      IS(LoginDataCache).device_id = String(deviceId ?? "0")
    })
  }

  /** Registers the callback for logins, logouts and account switches that the SDK starts. */
  setCallbackLogin(): void {
    ZephSDK.invoke("setCallbackLoginState", undefined, (code, _message, { uid, name, ext }) => {
      if (code === ZephCode.SUCC) {
        const login = { uid: String(uid), uname: String(name ?? ""), sdkExt: JSON.stringify(ext), hasLoginsdk: true }
        // `checkSdkLoginCenterServer` gets no arguments, so the new login must be in the cache
        // before the call.
        Object.assign(IS(LoginDataCache), login)
        loginControl.checkSdkLoginCenterServer()
      } else if (code === ZephCode.FAIL)
        GameLoadingView.instance.showExitGameNotice(GetLanguage(Texts.LoginFailedRestart))
      else if (code === ACCOUNT_SWITCHED || code === LOGGED_OUT) {
        // Codes 3 and 5 both reset the app. Only a switch of accounts tells the player why.
        if (code === ACCOUNT_SWITCHED) ISN("MessageView").showFlyTip(GetLanguage(Texts.OtherAccountIn))
        mainGame.resetApp()
      }
    })
  }

  /**
   * Reports a finished payment without a callback, so the caller learns nothing about the outcome.
   */
  logPayFinish(productInfo: string, money: string, orderId: string): void {
    const params = { param_pay_productinfo: productInfo, param_pay_money: money, param_pay_orderid: orderId }
    ZephSDK.invoke("func_logPayFinish", params)
  }
}

/** Further codes of `setCallbackLoginState`. */
const ACCOUNT_SWITCHED = 3
const LOGGED_OUT = 5

function afterOneSecond(action: () => void): void {
  normalTimer.start(1, 1, action)
}

function playBattleMusic(): void {
  audioMgr.playMusic("battle")
}
