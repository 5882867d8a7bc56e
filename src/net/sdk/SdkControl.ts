/*
 * Gives the game one object for the publisher's services, reached either through `NativeToJs` or
 * directly through `ZephSDK`. Most of the state concerns voice messages: start methods send a
 * request to the app, and `OnZephServerReturnEventstring` later updates the flags, volumes and
 * listeners from the app's events. Because of this delay, a flag such as `is_record` tells what
 * the app has confirmed, not what was requested; `is_download` is the exception and is set with
 * the request. Text checks pass their result to a callback, while payment and sharing draw a
 * random picture from `SdkDataCache`.
 */
import "../../core/globals"
import { Texts } from "../../../build/generated/texts"
import { deployment } from "../../base/deployment"
import { GlobalDefine } from "../../base/GlobalDefine"
import { printLog, printLogErr, printLogException } from "../../base/log"
import { ObjectUtil } from "../../core/util/ObjectUtil"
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

/** Key of the setting for music. */
const MUSIC_ON = 1
/** Key of the setting for sound. */
const SOUND_ON = 2

/** Types of voice events. */
const VoiceTag = { Upload: 0, Download: 1, Record: 2, Play: 3 } as const

/**
 * The meaning of `code` depends on `tag`: 0 is a success for uploads and downloads, while 2 marks
 * the start of a recording or playback.
 */
interface VoiceEvent {
  tag: number
  code: number
  param: string
  vcode: string
}

/** A purchase as it is sent to the store. */
export interface Purchase {
  price: string
  productId: string
  productName: string
  productDesc: string
  productCount: string
  rate: string
  coinName: string
  /** Passed on to the game server: who buys which bundle. */
  callbackInfo: string
  uid: string
  serverId: string
  roleName: string
  roleId: string
  level: string
}

/** The publisher's services: login, statistics, sharing, text check, ads, voice messages, pictures and payment. */
export class SdkControl extends PublisherExtras {
  is_record = false
  is_play = false
  is_upload = false
  is_download = false
  /** Code of the voice message to play when its download ends. */
  play_voiceCode = ""
  /** Whether sound is muted for a recording. The end of a playback must not restore it. */
  #isMutedForRecording = false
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

  /** Opens the publisher's login. The app replies with the event "SdkLoginBack". */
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

  /**
   * Writes three records. The test for a build without a publisher shows that the first and the
   * last are sent even then.
   */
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

  // Not supported by this build's publisher
  setShareCallbackInfo(_kind: number, _roleId: number): void {}
  /**
   * The empty methods let callers use the same calls without asking which publisher the build has.
   */
  Hwlog(_name: string): void {}
  requestSubscribeMessage(_ids: readonly number[]): void {}
  showRevisitGuide(): void {}

  // Sharing, text check and ads

  weinxinShare(title: string, imageUrl: string, imageUrlId: string, imgId = 0, key = "0"): void {
    // The picture's id is left out unless it is positive. With `imgId` 12 and `key` "3" the query
    // is "share_img_id=12&key1=3"; with the defaults it is "key1=0".
    const query = `${imgId > 0 ? `share_img_id=${imgId}&` : ""}key1=${key}`
    ZephSDK.invoke("shareAppMessage", { title, imageUrl, imageUrlId, query }, () => {})
  }

  /** Registers the callback that supplies the SDK with content to share. */
  onShareParamState(): void {
    ZephSDK.invoke("setCallbackOnShareParamState", {}, (_code, _message, { shareTo }) => {
      const picture = this.#anySharePicture()
      // Yields false or undefined if the target is not "app_msg" or there is no picture. Spreading
      // either adds no fields, so the SDK still gets a reply, with `shareTo` alone.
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

  /** Checks a player's text. Passes the text to show to `done`. If the check fails, the text is accepted. */
  checkStr(typed: string, done: (text: string, ok: boolean) => void, mode = 1): void {
    // A pasted text can contain half an emoji, which no address can transport.
    const text = typed.replace(/\p{Surrogate}/gu, "\ufffd")
    // Refusal passes an empty text, so callers must look at `ok` before they use it.
    const reject = () => {
      ISN("MessageView").showFlyTip(GetLanguage(Texts.TextRefused))
      done("", false)
    }
    if (GlobalDefine.PLAT_TAG === "qph5") {
      ZephSDK.invoke("qpCheckMsgSecurity", { content: text }, (code, _message, { isPass }) => {
        // Accepts `isPass` as a boolean, as a text in any case, or as 1 or "1". A successful call
        // without `isPass` is a refusal, because "undefined" matches none of these.
        if (code !== ZephCode.SUCC || String(isPass).toLowerCase() === "true" || Number(isPass) === 1) done(text, true)
        else reject()
      })
      return
    }
    // The mode only selects the name of the parameter: `f` for mode 2, `c` for all others.
    // Encoding keeps characters such as "&" inside the text from splitting the query.
    const query = `g=idlerpg&p=mix_global&${mode === 2 ? "f" : "c"}=${encodeURIComponent(text)}`
    const onAnswer = (code: number, answer = "") => {
      // The filter answers "TRUE", "FALSE" or a masked text. For "a&b", the answer "TRUE" passes
      // on "a&b", "FALSE" refuses it, and "a***" is itself passed on as the text to show.
      if (code === HttpCode.Ok && answer === "FALSE") reject()
      else done(code !== HttpCode.Ok || answer === "TRUE" ? text : answer, true)
    }
    HttpClient.get(`${deployment.textFilter}/mask?${query}`, onAnswer, 1)
  }

  /** Shows an ad. Emits `AD_WATCH_FINISH` when it ends. */
  openewardedVideoAd(id: number | string): void {
    // Tells the game server that an ad begins, before the app is asked for it.
    netManager.send("ad.ad_begin_c2s", {})
    NativeToJs.callFunByName("hasLoadedVideo", String(id))
  }

  // Voice messages. Recording and downloading exclude each other, and a recording stops the playback.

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

  /**
   * Clears only the four flags. The volumes, `play_voiceCode` and the mute for a recording stay as
   * they are.
   */
  ResetVoiceState(): void {
    this.is_record = this.is_play = this.is_upload = this.is_download = false
  }

  setCallbackRecordVoice(): void {
    NativeToJs.callFunByName("SetLinstenCallBack")
  }

  setCallbackPlayVoice(): void {
    NativeToJs.callFunByName("setCallbackPlayVoice")
  }

  /**
   * Asks the app to record. `is_record` is not set here but when the app reports code 2, so a
   * second call before that report is not held back by the flag.
   */
  startRecordVoice(): void {
    if (this.is_record) return
    if (this.is_play) this.stopPlayVoice()
    if (platform.os === "android") {
      // Set before the app can report the end of the stopped playback, since that report would
      // otherwise turn the sound on again during the recording.
      this.#isMutedForRecording = true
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

  /**
   * Requests one voice message at a time. Calls during a recording or another download are
   * dropped, not queued.
   */
  downloadVoice(_id: unknown, vcode: string): void {
    if (this.is_record || this.is_download) return
    // Another player's client sent the code, which becomes a file name.
    if (!vcode || /[/\\]|\.\.|\p{Cc}/u.test(vcode)) {
      // `JSON.stringify` escapes control characters, so a refused code cannot break the log into
      // several lines.
      printLogErr("refused voice code", JSON.stringify(vcode))
      return
    }
    this.is_download = true
    // Remembered because the download's event arrives later and is compared with this code before
    // anything is played.
    this.play_voiceCode = vcode
    const request = { serverId: this.#login.loginServer?.id ?? "", vcode, savePath: `${vcode}.wav` }
    NativeToJs.callFunByName("downloadMP3", JSON.stringify(request))
  }

  /**
   * Mutes the game's sound and music while a message plays. They come back in the handler of the
   * playback's end event, not in `stopPlayVoice`.
   */
  startPlayVoice(voicePath: string): void {
    if (this.is_play) return
    this.#mute()
    NativeToJs.callFunByName("startPlayVoice", JSON.stringify({ voicePath }))
  }

  stopPlayVoice(): void {
    NativeToJs.callFunByName("stopPlayVoice")
  }

  /**
   * Applies an event of the app to the voice state. An unreadable event is ignored, and a tag
   * outside `VoiceTag` matches no branch.
   */
  OnZephServerReturnEventstring(text: string): void {
    const event = readVoiceEvent(text)
    if (!event) return
    const { tag, code, param, vcode } = event
    if (tag === VoiceTag.Upload) {
      // A finished upload uses the same event as speech recognition, with `param` as the key and
      // an empty text.
      if (code === 0) normalEvent.emit(LoginEventDefine.BAIDUSPEECHTOTEXT_BACK, param, "")
      else normalEvent.emit(SdkEventDefine.VoiceUploadFailed)
      this.ResetVoiceState()
    } else if (tag === VoiceTag.Download) {
      // Cleared for failures too, otherwise no later download could start.
      this.is_download = false
      if (code !== 0) printLogErr("voice download failed", code)
      else if (vcode === this.play_voiceCode) this.startPlayVoice(param)
    } else if (tag === VoiceTag.Record) {
      // Code 2 starts a recording, and 0, 3 and -2 end it. Other codes change nothing.
      if (code === 2) this.is_record = true
      else if (code === 0 || code === 3 || code === -2) {
        if (code === -2) {
          // The flags are cleared before the event, so listeners to `RecordingFailed` already see
          // the idle state.
          this.ResetVoiceState()
          normalEvent.emit(SdkEventDefine.RecordingFailed)
        }
        // The mute marker goes together with the recording, which lets the end of a later playback
        // restore the volumes again.
        this.is_record = this.#isMutedForRecording = false
        this.#restoreVolumes()
      }
    } else if (tag === VoiceTag.Play) {
      if (code === 2) this.is_play = true
      else if (code === 0 || code === 1 || code === 3) {
        // Code 1 ends only the playback; 0 and 3 clear the other flags as well.
        if (code !== 1) this.ResetVoiceState()
        this.is_play = false
        // On Android, starting a recording during a playback first stops the playback. Its end
        // event finds the marker set and leaves the volumes at 0, and the recording's own end
        // event restores them.
        if (!this.#isMutedForRecording) this.#restoreVolumes()
      }
    }
  }

  // Pictures and payment

  uploadImg(imagePath: string): void {
    // Success emits the address; failure is logged and shown to the player, without an event.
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
    // Falls back to "USD" if the payment cache or its currency code is null or undefined.
    const currencyCode = ISN("PayDataCache")?.CurrencyCode ?? "USD"
    NativeToJs.pay({ ...purchase, currencyCode, sendMessageImg: this.#anySharePicture()?.url ?? "" })
  }

  #anySharePicture(): SharePicture | undefined {
    const { sharePictures } = this.#cache
    return ObjectUtil.getRandomValueInArray(sharePictures)
  }

  #mute(): void {
    audioMgr.setSoundVolume(0)
    audioMgr.setMusicVolume(0)
  }

  /**
   * Takes the volumes from the player's settings, not from their values before muting. Music that
   * is switched off therefore stays at 0.
   */
  #restoreVolumes(): void {
    const settings = ISN("GameSetting")
    audioMgr.setSoundVolume(settings.Get(SOUND_ON) ? 1 : 0)
    audioMgr.setMusicVolume(settings.Get(MUSIC_ON) ? 1 : 0)
  }
}

/** Parses a voice event. Android sends an array, other systems an object. */
function readVoiceEvent(text: string): VoiceEvent | null {
  try {
    const value = JSON.parse(text)
    // Both forms lead to the same four values: `["1","0","path","v1"]` gives the tag "1", the code
    // "0", the param "path" and the vcode "v1". JSON `null` throws here and is handled like a
    // syntax error.
    const [tag, code, param, vcode] = Array.isArray(value) ? value : [value.tag, value.code, value.param, value.vcode]
    // Parsing accepts numbers as well as texts, so the strict comparisons with `VoiceTag` work for
    // both. A missing tag becomes NaN, which equals no tag.
    return { tag: Number.parseInt(tag, 10), code: Number.parseInt(code, 10), param, vcode }
  } catch (error) {
    printLogException(error, "voice event")
    return null
  }
}

// Registers the class under the name that the `Singletons` declaration above gives a type.
ISInclude.SdkControl = SdkControl
