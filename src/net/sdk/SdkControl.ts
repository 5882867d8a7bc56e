import { Texts } from "../../../build/generated/texts"
import "../../core/globals"
import { deployment } from "../../base/deployment"
import { GlobalDefine } from "../../base/GlobalDefine"
import { printLog, printLogErr, printLogException } from "../../base/log"
import { MathUtil } from "../../core/util/MathUtil"
import { HttpClient, HttpCode } from "../../engine/HttpClient"
import { platform } from "../../engine/platform"
import { LoginDataCache } from "../login/LoginDataCache"
import { LoginEventDefine } from "../login/LoginEventDefine"
import "./NativeToJs"
import { PublisherExtras } from "./PublisherExtras"
import { ZephCode } from "./publisher"
import { SdkDataCache, type SharePicture } from "./SdkDataCache"
import { SdkEventDefine } from "./SdkEventDefine"

declare global {
  var sdkControl: SdkControl
  interface Singletons {
    SdkControl: SdkControl
  }
}

/** Keys of the settings for music and sound. */
const MUSIC_ON = 1
const SOUND_ON = 2

/** What a voice event is about. */
const VoiceTag = { Upload: 0, Download: 1, Record: 2, Play: 3 } as const

interface VoiceEvent {
  tag: number
  code: number
  param: string
  vcode: string
}

/** What the store is told of a purchase. */
export interface Purchase {
  price: string
  productId: string
  productName: string
  productDesc: string
  productCount: string
  rate: string
  coinName: string
  /** Comes back to the game's server: who buys which bundle. */
  callbackInfo: string
  uid: string
  serverId: string
  roleName: string
  roleId: string
  level: string
}

/** The publisher's services under one roof: login, statistics, sharing, text check, videos, voice, pictures, payment. */
export class SdkControl extends PublisherExtras {
  is_record = false
  is_play = false
  is_upload = false
  is_download = false
  /** The message to play once it is here. */
  play_voiceCode = ""
  /** The device is silent for a recording, whatever else ends meanwhile. */
  #isSilenced = false
  readonly #cache = IS(SdkDataCache)
  readonly #login = IS(LoginDataCache)

  constructor() {
    super()
    _G("sdkControl", this)
  }

  initSdk(): void {
    NativeToJs.RegisterFun()
    this.login()
  }

  /** The answer comes as an event of the app and leads on to the login centre. */
  login(): void {
    NativeToJs.Login()
  }

  SwitchUser(): void {
    NativeToJs.SwitchUser()
  }

  /** Ends the publisher's session. */
  logout(): void {
    ZephSDK.invoke("logout")
  }

  setOauthData(oauthData: unknown): void {
    ZephSDK.invoke("setOauthData", { oauthData })
  }

  // Statistics

  logLoginFinish(uid: string, userName: string): void {
    NativeToJs.logLoginFinish({ uid, userName })
  }

  logSelectServer(userName: string, roleId: string, roleLevel: string, serverId: string): void {
    NativeToJs.logSelectServer({ userName, roleId, roleLevel, serverId })
  }

  logCreateRole(roleId: string, roleName: string, serverId: string, serverName: string): void {
    NativeToJs.logCreateRole({ roleId, roleName, serverId, serverName })
  }

  logEnterGame(
    uid: string,
    roleId: string,
    roleName: string,
    roleLevel: string,
    serverId: string,
    serverName: string,
  ): void {
    NativeToJs.logRoleLoginLog({ roleId, roleName })
    NativeToJs.logEnterGame({ uid, roleId, roleName, roleLevel, serverId, serverName })
    NativeToJs.hwLogEventApi("Enter_Game")
  }

  logRoleLevel(level: number, serverId: string): void {
    NativeToJs.logRoleLevel({ roleLevel: String(level), serverId })
  }

  // The publisher of this build offers none of these.
  setShareCallbackInfo(_kind: number, _roleId: number): void {}
  Hwlog(_name: string): void {}
  requestSubscribeMessage(_ids: readonly number[]): void {}
  showRevisitGuide(): void {}

  // Sharing and other programs

  weinxinShare(title: string, imageUrl: string, imageUrlId: string, imgId = 0, key = "0"): void {
    const query = `${imgId > 0 ? `share_img_id=${imgId}&` : ""}key1=${key}`
    ZephSDK.invoke("shareAppMessage", { title, imageUrl, imageUrlId, query }, () => {})
  }

  /** Answers the publisher whenever it asks what to share. */
  onShareParamState(): void {
    ZephSDK.invoke("setCallbackOnShareParamState", {}, (_code, _message, { shareTo }) => {
      const picture = this.#anySharePicture()
      const content = shareTo === "app_msg" &&
        picture && { title: picture.text, imageUrl: picture.url, imageUrlId: picture.urlId }
      ZephSDK.invoke("backShareParam", { shareTo, ...content }, code => printLog("backShareParam", code))
    })
  }

  openCustomService(): void {
    ZephSDK.invoke("openCustomerServiceConversation", {}, () => {})
  }

  openOtherXcx(trial: boolean, plat: string, server: string, roleId: string): void {
    const query = `game=idlerpg&platform=${plat}&server=${server}&roleID=${roleId}`
    const params = {
      wxAppId: deployment.otherProgram,
      envVersion: trial ? "trial" : "release",
      xcxPath: `${deployment.otherProgramPage}?${query}`,
    }
    ZephSDK.invoke("openXcxCommon", params, code => printLog("openXcxCommon", code))
  }

  getGameClubData(): void {
    ZephSDK.invoke("getGameClubData", { type: "1|4|5|6|7|8|9" }, (code, _message, { dataList }) => {
      if (code === ZephCode.SUCC) ISN("GameClubModel").InitWXGameClubInfo(dataList)
    })
  }

  /** Asks whether a player's text may be shown, and how. A check that fails lets it pass. */
  checkStr(text: string, done: (text: string, ok: boolean) => void, mode = 1): void {
    const refuse = () => {
      ISN("MessageView").showFlyTip(GetLanguage(Texts.TextRefused))
      done("", false)
    }
    if (GlobalDefine.PLAT_TAG === "qph5") {
      ZephSDK.invoke("qpCheckMsgSecurity", { content: text }, (code, _message, { isPass }) => {
        if (code !== ZephCode.SUCC || String(isPass).toLowerCase() === "true" || Number(isPass) === 1) done(text, true)
        else refuse()
      })
      return
    }
    const query = `g=idlerpg&p=mix_global&${mode === 2 ? "f" : "c"}=${encodeURIComponent(text)}`
    const onAnswer = (code: number, answer = "") => {
      if (code === HttpCode.Ok && answer === "FALSE") refuse()
      else done(code !== HttpCode.Ok || answer === "TRUE" ? text : answer, true)
    }
    HttpClient.get(`${deployment.textFilter}/mask?${query}`, onAnswer, 1)
  }

  /** The end of the video comes as "AD_WATCH_FINISH". */
  openewardedVideoAd(id: number | string): void {
    netManager.send("ad.ad_begin_c2s", {})
    NativeToJs.callFunByName("hasLoadedVideo", String(id))
  }

  // Voice: either recorded or loaded; playing stops for a recording

  GetIsRecord(): boolean {
    return this.is_record
  }

  GetIsPlay(): boolean {
    return this.is_play
  }

  GetIsUpload(): boolean {
    return this.is_upload
  }

  GetIsDownload(): boolean {
    return this.is_download
  }

  ResetVoiceState(): void {
    this.is_record = this.is_play = this.is_upload = this.is_download = false
  }

  setCallbackRecordVoice(): void {
    NativeToJs.callFunByName("SetLinstenCallBack")
  }

  setCallbackPlayVoice(): void {
    NativeToJs.callFunByName("setCallbackPlayVoice")
  }

  startRecordVoice(): void {
    if (this.is_record) return
    if (this.is_play) this.stopPlayVoice()
    if (platform.os === "android") {
      this.#isSilenced = true
      this.#mute()
    }
    const { roleId, loginServer } = this.#login
    const place = { roleId: String(roleId), serverId: String(loginServer?.id ?? "") }
    const request = { ...place, lang: NativeToJs.GetShellLanguage() }
    NativeToJs.callFunByName("startRecordVoice", JSON.stringify(request))
  }

  finishRecordVoice(): void {
    NativeToJs.callFunByName("finishRecordVoice")
  }

  downloadVoice(_id: unknown, vcode: string): void {
    if (this.is_record || this.is_download) return
    // The code comes from another player and becomes the name of a file.
    if (!vcode || /[/\\]|\.\.|\p{Cc}/u.test(vcode)) {
      printLogErr("refused voice code", JSON.stringify(vcode))
      return
    }
    this.is_download = true
    this.play_voiceCode = vcode
    const request = { serverId: this.#login.loginServer?.id ?? "", vcode, savePath: `${vcode}.wav` }
    NativeToJs.callFunByName("downloadMP3", JSON.stringify(request))
  }

  startPlayVoice(voicePath: string): void {
    if (this.is_play) return
    this.#mute()
    NativeToJs.callFunByName("startPlayVoice", JSON.stringify({ voicePath }))
  }

  stopPlayVoice(): void {
    NativeToJs.callFunByName("stopPlayVoice")
  }

  OnZephServerReturnEventstring(text: string): void {
    const event = readVoiceEvent(text)
    if (!event) return
    const { tag, code, param, vcode } = event
    if (tag === VoiceTag.Upload) {
      normalEvent.emit(LoginEventDefine.BAIDUSPEECHTOTEXT_BACK, code === 0 ? param : "", "")
      this.ResetVoiceState()
    } else if (tag === VoiceTag.Download) {
      this.is_download = false
      if (code !== 0) printLogErr("voice download failed", code)
      else if (vcode === this.play_voiceCode) this.startPlayVoice(param)
    } else if (tag === VoiceTag.Record) {
      if (code === 2) this.is_record = true
      else if (code === 0 || code === 3 || code === -2) {
        if (code === -2) {
          this.ResetVoiceState()
          normalEvent.emit(SdkEventDefine.RecordingFailed)
        }
        this.is_record = this.#isSilenced = false
        this.#restoreVolumes()
      }
    } else if (tag === VoiceTag.Play) {
      if (code === 2) this.is_play = true
      else if (code === 0 || code === 1 || code === 3) {
        if (code !== 1) this.ResetVoiceState()
        this.is_play = false
        if (!this.#isSilenced) this.#restoreVolumes()
      }
    }
  }

  // Pictures and payment

  uploadImg(imagePath: string): void {
    ZephSDK.invoke("uploadImage", { imagePath }, (code, message, { url }) => {
      if (code === ZephCode.SUCC) {
        normalEvent.emit(LoginEventDefine.UPLOADIMGBACK, String(url))
        return
      }
      loginControl.apmlog(5008, `图片上传,错误码：${code}url:,msg：${message}`)
      ISN("MessageView").showFlyTip(GetLanguage(Texts.PictureNotSent))
    })
  }

  checkImgState(imageUrl: string): void {
    ZephSDK.invoke("checkImage", { imageUrl }, (_code, _message, { state }) => printLog("checkImage", state))
  }

  pay(purchase: Purchase): void {
    const currencyCode = ISN("PayDataCache")?.CurrencyCode ?? "USD"
    NativeToJs.pay({ ...purchase, currencyCode, sendMessageImg: this.#anySharePicture()?.url ?? "" })
  }

  #anySharePicture(): SharePicture | undefined {
    const { sharePictures } = this.#cache
    return sharePictures[MathUtil.getRandomInt(0, sharePictures.length)]
  }

  #mute(): void {
    audioMgr.setSoundVolume(0)
    audioMgr.setMusicVolume(0)
  }

  #restoreVolumes(): void {
    const settings = ISN("GameSetting")
    audioMgr.setSoundVolume(settings.Get(SOUND_ON) ? 1 : 0)
    audioMgr.setMusicVolume(settings.Get(MUSIC_ON) ? 1 : 0)
  }
}

/** Android sends a list, the others a record. */
function readVoiceEvent(text: string): VoiceEvent | null {
  try {
    const value = JSON.parse(text)
    const [tag, code, param, vcode] = Array.isArray(value) ? value : [value.tag, value.code, value.param, value.vcode]
    return { tag: Number.parseInt(tag, 10), code: Number.parseInt(code, 10), param, vcode }
  } catch (error) {
    printLogException(error, "voice event")
    return null
  }
}

ISInclude.SdkControl = SdkControl
