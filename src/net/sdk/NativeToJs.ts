import "../../core/globals"
import { Texts } from "../../../build/generated/texts"
import { deployment } from "../../base/deployment"
import { GlobalDefine } from "../../base/GlobalDefine"
import { printLog, printLogException } from "../../base/log"
import { update } from "../../base/update"
import { ClientLog } from "../../config/contract/clientData"
import { GameState } from "../../core/MainGame"
import { MulLanguageUtil } from "../../core/util/MulLanguageUtil"
import { assets } from "../../engine/assets/assets"
import { HttpClient, HttpCode } from "../../engine/HttpClient"
import { laterScripts } from "../../engine/laterScripts"
import { platform } from "../../engine/platform"
import { logNative, shell } from "../../engine/shell"
import { LoginDataCache } from "../login/LoginDataCache"
import { LoginDefine } from "../login/LoginDefine"
import { LoginEventDefine } from "../login/LoginEventDefine"
import { readRecord } from "../readRecord"
import { queryOf } from "../signedQuery"
import { SdkEventDefine } from "./SdkEventDefine"
import { TranslateMgr } from "./TranslateMgr"

declare global {
  var NativeToJs: typeof bridge
}

type Fields = Readonly<Record<string, unknown>>

interface PublisherLogin {
  errorMsg: string
  errMsg: string
  uid: string
  name: string
  ext: unknown
}

interface PlatformInfo {
  zephgid: string
  zephpid: string
  zephpidunion: string
  DeviceName: string
  DeviceType: string
  DeviceId: string
}

/** Area ids of the image service by package tag: for the Americas and for Europe. */
const imageAreas: Readonly<Record<number, readonly [string, string]>> = {
  1: ["66", "68"],
  2: ["78", "82"],
  3: ["70", "72"],
  4: ["74", "76"],
  5: ["86", "88"],
  6: ["82", "84"],
}

const shellLanguages: Readonly<Record<string, string>> = { zh: "zh_cn", tw: "zh_tw", vi: "vn" }
/** The longest time that timers support, in milliseconds. */
const NO_TIMEOUT = 2 ** 31 - 1
/** Key of the setting for the voice: 0 means that the player hasn't chosen one. */
const LANGUAGE_SELECT = 32
const sharePictureLanguages = ["de", "en", "es", "fr", "pt", "ru", "tr"]

/**
 * Interface to the native app that contains the game. Most methods send one named message. `RegisterFun` registers the
 * handlers of the app's events. Without an app, `simulated.ts` replies.
 */
const bridge = {
  /** Reply of the publisher's login, kept until the platform information arrives. */
  login_usr: "",
  share_url: "",
  /** On iOS: the player is switching accounts. */
  is_switch_user: false,
  /** Whether the permissions were requested in this run. */
  PermissionCache: false,
  CountryCode: "CN",
  UseLanguage: "CN",
  /** In percent. */
  BatteryRate: "100",
  maineInfo: emptyOrigin(),

  getCfgData: () => shell.send("getCfgData"),
  Login: () => shell.send("login"),
  getPlatformInfo: () => shell.send("getPlatformInfo"),
  deleteAccount: () => shell.send("deleteAccount"),
  exitGame: () => shell.send("exitGame"),
  bindTempAccount: () => shell.send("bindTempAccount"),
  checkPermissions: () => shell.send("checkPermissions"),
  GetBatteryRate: () => shell.send("GetBatteryRate"),
  GetFirebaseToken: () => shell.send("GetFirebaseToken"),
  GetCurrencyCode: (productId: string) => send("GetCurrencyCode", { productId }),
  pay: (record: Fields) => send("NativeToPay", record),
  logRoleLoginLog: (record: Fields) => send("logRoleLoginLog", record),
  hwLogEventApi: (eventName: string) => send("hwLogEventApi", { eventName }),
  openURL: (url: string) => shell.send("openURL", url),
  logNative,

  SwitchUser(): void {
    if (platform.os === "ios") bridge.is_switch_user = true
    shell.send("switchUser")
  },

  // Events for the publisher's statistics
  noticePayFinish(record: Fields): void {
    if (GlobalDefine.ENABLE_SDK) printLog(JSON.stringify(record))
    sendToPublisher("noticePayFinish", record)
  },
  logLoginFinish: (record: Fields) => sendToPublisher("logLoginFinish", record),
  logSelectServer: (record: Fields) => sendToPublisher("logSelectServer", record),
  logCreateRole: (record: Fields) => sendToPublisher("logCreateRole", record),
  logRoleLevel: (record: Fields) => sendToPublisher("logRoleLevel", record),
  logGameEvent: (eventName: string, eventValue: string) => sendToPublisher("logGameEvent", { eventName, eventValue }),
  logEnterGame(record: Fields): void {
    sendToPublisher("logEnterGame", record)
    if (GlobalDefine.ENABLE_SDK) bridge.GetFirebaseToken()
  },

  /** Passes the player's language to the app. */
  selectLanguage: (code: string) => shell.send("selectLanguage", shellLanguages[code] ?? code),
  translate: (key: string, content: string) => send("translate", { key, content, target: bridge.GetShellLanguage() }),
  GetShellLanguage: () => shellLanguages[MulLanguageUtil.GetGurLanuage()] ?? MulLanguageUtil.GetGurLanuage(),

  TakePhoto: (imageType = "1") => send("takePhoto", photoRequest(imageType, true)),
  SelectImg: (imageType = "1") => send("selectSystemImg", photoRequest(imageType, false)),
  /** Saves a picture to the device's album. Returns false if the app can't: only the app for iOS can. */
  saveToPhotos: (path: string) => (platform.os === "ios" || !shell.native) && shell.send("saveToPhotos", path),

  /** Opens the prompt to rate the game in the store. */
  storePraiseGuide(): void {
    if (bridge.IsPreviewServer()) return
    send("storePraiseGuide", { limitRate: "3", title: "", message: "", cancelTitle: "", confirmTitle: "" })
  },

  fbShowShareDialog(): void {
    netManager.send("role.role_client_log_c2s", { type: ClientLog.Share, sub_type: 0, args: [] })
    send("fbShowShareDialog", bridge.share_url ? { imagePath: bridge.share_url } : {})
  },

  /** Calls a function of the app's publisher layer. */
  callFunByName: (funcName: string, arg = "") => send("callFunByName", { funcName, arg }),

  /** Returns the number of the app package, 1 to 6. */
  GetBagTag(): number {
    const place = deployment.packageGameIds.split(" ").indexOf(IS(LoginDataCache).zephgid)
    if (place >= 0) return [1, 2, 3, 4, 6][place]!
    return platform.os === "ios" ? 5 : 1
  },

  GetBagAreaId(): string {
    const isEurope = loginControl.getLoginArea() === LoginDefine.AREA_EU
    return imageAreas[bridge.GetBagTag()]?.[isEurope ? 1 : 0] ?? "66"
  },

  IsPreviewServer(): boolean {
    const { isPublic, AppVerion } = GameLoadingView.instance
    return (isPublic === "preview" && AppVerion !== "9.0.2" && AppVerion !== "9.0.4") || isPublic === "public1"
  },

  /** Downloads the picture that players share. */
  GetShareImg(): void {
    const language = MulLanguageUtil.GetGurLanuage()
    const name = `share_${sharePictureLanguages.includes(language) ? language : "en"}.jpg`
    const request = { url: `${assets.remoteAddress}share/${name}`, binary: true, timeoutMs: NO_TIMEOUT }
    platform.http(request, ({ status, bytes }) => {
      if (status < 200 || status > 299 || !bytes) return
      const path = `gamecaches/${name}`
      platform.files.write(path, bytes)
      bridge.share_url = path
    })
  },

  /** Looks up the location of the player's IP address, for the game server's statistics. */
  RequestIpQury(): void {
    bridge.maineInfo = emptyOrigin()
    HttpClient.get(`${deployment.ipService}/api/v2/ip/query`, (code, text) => {
      const found = code === HttpCode.Ok ? readRecord<ReturnType<typeof emptyOrigin>>(text) : null
      if (!found) return
      const { city_name = "", country_name = "", region_name = "", isp_domain = "", owner_domain = "" } = found
      update(bridge.maineInfo, { city_name, country_name, region_name, isp_domain, owner_domain })
    })
  },

  openCustomerServices(): void {
    const { zephgid, loginServer, roleId, sdkExt } = IS(LoginDataCache)
    const query = queryOf([
      ["self_area", "eru"],
      ["client_id", zephgid],
      ["server_id", loginServer?.id ?? ""],
      ["role_id", roleId],
      ["oauth_token", readRecord<{ access_token: string }>(sdkExt)?.access_token ?? ""],
      ["area_id", bridge.GetBagAreaId()],
    ])
    bridge.openURL(`${deployment.supportSite}/SupportCenter/inquiry/?${query}`)
  },

  /** Registers the handlers of the app's events. Call it once per run. */
  RegisterFun(): void {
    for (const [event, handle] of Object.entries(handlers)) shell.on(event, handle)
  },
}

/** Requests the store's currency. It needs a table that is loaded while the player logs in. */
function* requestCurrency() {
  while (!laterScripts.hasRun) yield coroutine.wait(0.1)
  ISN("PayDataCache").GetCurrencyCode()
}

const handlers: Readonly<Record<string, (text: string) => void>> = {
  SdkLoginBack(text) {
    if (platform.os === "ios" && bridge.is_switch_user) {
      platform.restart()
      return
    }
    bridge.is_switch_user = false
    bridge.login_usr = text
    bridge.getPlatformInfo()
    bridge.GetShareImg()
  },

  getPlatformInfoBack(text) {
    const info = readRecord<PlatformInfo>(text)
    const data = IS(LoginDataCache)
    if (info) {
      const { zephgid = "", zephpid = data.plat, zephpidunion = "", DeviceType = "", DeviceName = "", DeviceId } = info
      const device = { device_name: `${DeviceType}:${DeviceName}`, device_id: String(DeviceId ?? data.device_id) }
      update(data, { zephgid, plat: zephpid, zephpidunion, ...device })
    }
    const login = bridge.login_usr
    bridge.login_usr = ""
    if (login) onPublisherLogin(login)
    bridge.GetBatteryRate()
    coroutine.start(requestCurrency())
  },

  SdkLogoutBack(text) {
    printLogException(text, "SdkLogoutBack")
    platform.restart()
  },

  deleteAccountBack: () => platform.restart(),
  getCfgDataBack: text => loginControl.UpdateLoginArea(text),

  UploadImgBack(text) {
    const picture = readRecord<{ url: string; imageType: number | string }>(text)
    if (picture?.url) normalEvent.emit(SdkEventDefine.PhotoUpLoadSuccess, picture.url, picture.imageType ?? 0)
  },

  OnZephServerReturnEvent: text => sdkControl.OnZephServerReturnEventstring(text),
  PlayVideoBack: text => normalEvent.emit(SdkEventDefine.AD_WATCH_FINISH, text === "1" ? 1 : 0),

  BindAccountBack(text) {
    const answer = readRecord<{ code: number | string }>(text)
    if (answer) normalEvent.emit(SdkEventDefine.WELFARE_BIND_CALLBACK, String(answer.code))
  },

  GetFirebaseTokenBack(text) {
    if (text && text !== "false") ISN("GameClubControl").reqFcmToken(text)
  },

  fbShowShareDialogBack: text => normalEvent.emit(SdkEventDefine.WELFARE_SHARE_CALLBACK, text),
  fbShowLikeDialogBack: text => normalEvent.emit(SdkEventDefine.WELFARE_LIKE_CALLBACK, text),

  getSystemLanguageBack(text) {
    bridge.CountryCode = text
    // The player's own choice was applied at the start.
    if (!ISN("GameSetting").Get(LANGUAGE_SELECT)) bridge.UseLanguage = text
  },

  SdkTranslateBack(text) {
    const answer = readRecord<{ key: string; code: number | string; result: string }>(text)
    if (answer) IS(TranslateMgr).CallBackTranslateInfo(answer)
  },

  SdkGetCurrencyCodeBack(text) {
    const shop = ISN("PayDataCache")
    if (shop) shop.CurrencyCode = text
  },

  GetBatteryRateBack(text) {
    bridge.BatteryRate = text
  },
}

/** User id of the last publisher login. The login centre may assign another id. */
let publisherUid = ""

function onPublisherLogin(login: string): void {
  const reply = readRecord<PublisherLogin>(login)
  if (!reply) return
  const { uid = "", name = "", ext } = reply
  const isRunning = mainGame.state === GameState.Runing
  // Restart only for another account, not for a cancelled or repeated login.
  if ((isRunning || mainGame.enterGame) && !reply.errorMsg && String(uid) !== publisherUid) {
    platform.restart()
    return
  }
  if (isRunning) return
  if (reply.errorMsg) {
    if (String(reply.errMsg) === "1") GameLoadingView.instance.showExitGameNotice(GetLanguage(Texts.LoginFailedRestart))
    // During the game this login was needed to reconnect.
    if (mainGame.enterGame) normalEvent.emit(LoginEventDefine.RECONNECT_NET_CLOSE)
    return
  }
  publisherUid = String(uid)
  const sdkExt = typeof ext === "string" ? ext : JSON.stringify(ext)
  update(IS(LoginDataCache), { hasLoginsdk: true, uid: publisherUid, uname: name, sdkExt })
  loginControl.checkSdkLoginCenterServer()
  bridge.callFunByName("loadVideoAD", videoAd())
  bridge.GetBatteryRate()
}

/** Returns the ad unit: package 2, package 4, iOS and all others have their own. */
function videoAd(): string {
  const [second, fourth, ios, other] = deployment.videoAds.split(" ")
  const tag = bridge.GetBagTag()
  return (tag === 2 ? second : tag === 4 ? fourth : platform.os === "ios" ? ios : other) ?? ""
}

function photoRequest(imageType: string, isNew: boolean): Fields {
  const file = { path: "", name: "333.jpg" }
  const imageAreaId = bridge.GetBagAreaId()
  if (platform.os !== "ios") {
    const IsCircleCrop = isNew && bridge.GetBagTag() === 2 ? "0" : "1"
    return { ...file, offx: 512, offy: 512, IsCircleCrop, imageAreaId, imageType }
  }
  const { roleId, loginServer } = IS(LoginDataCache)
  return {
    ...file,
    offx: "512",
    offy: "512",
    IsCircleCrop: "1",
    is_photo: isNew ? "1" : "0",
    roleId: String(roleId),
    imageAreaId,
    imageType,
    roleName: ISN("RoleDataCache")?.GetRoleName() ?? "",
    serverId: String(loginServer?.id ?? ""),
    serverName: loginServer?.name ?? "",
  }
}

function send(message: string, fields: Fields): void {
  shell.send(message, JSON.stringify(fields))
}

function sendToPublisher(message: string, fields: Fields): void {
  if (GlobalDefine.ENABLE_SDK) send(message, fields)
}

function emptyOrigin() {
  return { ip: "", city_name: "", country_name: "", region_name: "", isp_domain: "", owner_domain: "" }
}

_G("NativeToJs", bridge)
