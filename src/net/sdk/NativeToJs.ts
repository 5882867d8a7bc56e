import { Texts } from "../../../build/generated/texts"
import { SdkEventDefine } from "./SdkEventDefine"
import "../../core/globals"
import { deployment } from "../../base/deployment"
import { GlobalDefine } from "../../base/GlobalDefine"
import { printLog, printLogException } from "../../base/log"
import { GameState } from "../../core/MainGame"
import { MulLanguageUtil } from "../../core/util/MulLanguageUtil"
import { assets } from "../../engine/assets/assets"
import { downloader } from "../../engine/Downloader"
import { HttpClient, HttpCode } from "../../engine/HttpClient"
import { laterScripts } from "../../engine/laterScripts"
import { platform } from "../../engine/platform"
import { logNative, shell } from "../../engine/shell"
import { LoginDataCache } from "../login/LoginDataCache"
import { LoginDefine } from "../login/LoginDefine"
import { LoginEventDefine } from "../login/LoginEventDefine"
import { readRecord } from "../readRecord"
import { queryOf } from "../signedQuery"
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

/** Picture areas of the makers' image service, by package tag: for the one login area and for Europe. */
const imageAreas: Readonly<Record<number, readonly [string, string]>> = {
  1: ["66", "68"],
  2: ["78", "82"],
  3: ["70", "72"],
  4: ["74", "76"],
  5: ["86", "88"],
  6: ["82", "84"],
}

const shellLanguages: Readonly<Record<string, string>> = { zh: "zh_cn", tw: "zh_tw", vi: "vn" }
const sharePictureLanguages = ["de", "en", "es", "fr", "pt", "ru", "tr"]

/**
 * The game's side of the native app around it. Most operations are one named message; the app's events come in through
 * `RegisterFun`. In `simulated.ts` stands what answers where there is no such app.
 */
const bridge = {
  /** A publisher's login that waits for the platform information. */
  login_usr: "",
  share_url: "",
  /** On iOS: the next login is another player's. */
  is_switch_user: false,
  /** The permissions have been asked for in this run. */
  PermissionCache: false,
  CountryCode: "CN",
  UseLanguage: "CN",
  /** Percent. */
  BatteryRate: "100",
  maineInfo: noOrigin(),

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

  // Only the publisher's own statistics read these.
  noticePayFinish(record: Fields): void {
    printLog(JSON.stringify(record))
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

  /** Tells the app which language the player reads. */
  selectLanguage: (code: string) => shell.send("selectLanguage", shellLanguages[code] ?? code),
  translate: (key: string, content: string) => send("translate", { key, content, target: bridge.GetShellLanguage() }),
  GetShellLanguage: () => shellLanguages[MulLanguageUtil.GetGurLanuage()] ?? MulLanguageUtil.GetGurLanuage(),

  TakePhoto: (imageType = "1") => send("takePhoto", photoRequest(imageType, true)),
  SelectImg: (imageType = "1") => send("selectSystemImg", photoRequest(imageType, false)),
  /** False when nobody takes the picture. */
  saveToPhotos: (path: string) => shell.send("saveToPhotos", path),

  /** Asks the player to rate the game in its store. */
  storePraiseGuide(): void {
    if (bridge.IsPreviewServer()) return
    send("storePraiseGuide", { limitRate: "3", title: "", message: "", cancelTitle: "", confirmTitle: "" })
  },

  fbShowShareDialog(): void {
    netManager.send("role.role_client_log_c2s", { type: 2, sub_type: 0, args: [] })
    send("fbShowShareDialog", bridge.share_url ? { imagePath: bridge.share_url } : {})
  },

  /** A function of the app's publisher layer. */
  callFunByName: (funcName: string, arg = "") => send("callFunByName", { funcName, arg }),

  /** Which of the makers' app packages this is. */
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

  /** Keeps the picture that players share at hand. */
  GetShareImg(): void {
    const language = MulLanguageUtil.GetGurLanuage()
    const name = `share_${sharePictureLanguages.includes(language) ? language : "en"}.jpg`
    downloader.get(`${assets.remoteAddress}share/${name}`, ({ status, bytes }) => {
      if (status < 200 || status > 299 || !bytes) return
      const path = `gamecaches/${name}`
      platform.files.write(path, bytes)
      bridge.share_url = path
    })
  },

  /** Where the player's address lies, for the game server's statistics. */
  RequestIpQury(): void {
    bridge.maineInfo = noOrigin()
    HttpClient.get(`${deployment.ipService}/api/v2/ip/query`, (code, text) => {
      const found = code === HttpCode.Ok ? readRecord<ReturnType<typeof noOrigin>>(text) : null
      if (!found) return
      const { city_name = "", country_name = "", region_name = "", isp_domain = "", owner_domain = "" } = found
      Object.assign(bridge.maineInfo, { city_name, country_name, region_name, isp_domain, owner_domain })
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

  /** Listens to the app, once a run. */
  RegisterFun(): void {
    for (const [event, answer] of Object.entries(answers)) shell.on(event, answer)
  },
}

/** The store tells it by one of its bundles, and those are read while the player stands at the login. */
function* askCurrency() {
  while (!laterScripts.hasRun) yield coroutine.wait(0.1)
  ISN("PayDataCache").GetCurrencyCode()
}

const answers: Readonly<Record<string, (text: string) => void>> = {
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
      Object.assign(data, { zephgid, plat: zephpid, zephpidunion, ...device })
    }
    const login = bridge.login_usr
    bridge.login_usr = ""
    if (login) enterWith(login)
    bridge.GetBatteryRate()
    coroutine.start(askCurrency())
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
    // The player's own choice is known since the start.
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

/** The player's choice among the voices of one language. */
const LANGUAGE_SELECT = 32

/** Whom the publisher let in last. The login centre's answer has an id of its own. */
let publisherUid = ""

function enterWith(login: string): void {
  const reply = readRecord<PublisherLogin>(login)
  if (!reply) return
  const { uid = "", name = "", ext } = reply
  if (mainGame.state === GameState.Runing) {
    // The player has changed the account, or nothing: a login that was given up, or one told twice.
    if (!reply.errorMsg && String(uid) !== publisherUid) platform.restart()
    return
  }
  if (reply.errorMsg) {
    if (String(reply.errMsg) === "1") GameLoadingView.instance.showExitGameNotice(GetLanguage(Texts.LoginFailedRestart))
    // Who was in the game waits for this login to get back in.
    if (mainGame.enterGame) normalEvent.emit(LoginEventDefine.RECONNECT_NET_CLOSE)
    return
  }
  publisherUid = String(uid)
  const sdkExt = typeof ext === "string" ? ext : JSON.stringify(ext)
  Object.assign(IS(LoginDataCache), { hasLoginsdk: true, uid: publisherUid, uname: name, sdkExt })
  loginControl.checkSdkLoginCenterServer()
  bridge.callFunByName("loadVideoAD", videoAd())
  bridge.GetBatteryRate()
}

/** The ad unit of this package: the second's, the fourth's, the one on iOS, or any other's. */
function videoAd(): string {
  const [second, fourth, ios, other] = deployment.videoAds.split(" ")
  const tag = bridge.GetBagTag()
  return (tag === 2 ? second : tag === 4 ? fourth : platform.os === "ios" ? ios : other) ?? ""
}

function photoRequest(imageType: string, isNew: boolean): Fields {
  const size = { path: "", name: "333.jpg" }
  const imageAreaId = bridge.GetBagAreaId()
  if (platform.os !== "ios") {
    const IsCircleCrop = isNew && bridge.GetBagTag() === 2 ? "0" : "1"
    return { ...size, offx: 512, offy: 512, IsCircleCrop, imageAreaId, imageType }
  }
  const { roleId, loginServer } = IS(LoginDataCache)
  return {
    ...size,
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

function noOrigin() {
  return { ip: "", city_name: "", country_name: "", region_name: "", isp_domain: "", owner_domain: "" }
}

_G("NativeToJs", bridge)
