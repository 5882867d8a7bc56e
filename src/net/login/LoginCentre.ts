import { Texts } from "../../../build/generated/texts"
import { GlobalDefine } from "../../base/GlobalDefine"
import { printLogErr } from "../../base/log"
import { AREA, CHOSEN_ROLE, CHOSEN_SERVER, LAST_ACCOUNT, LAST_SERVER } from "../../base/storageKeys"
import { update } from "../../base/update"
import { ConfigGlobal } from "../../config/ConfigGlobal"
import { GameState } from "../../core/MainGame"
import { LogUtil } from "../../core/util/LogUtil"
import { MulLanguageUtil } from "../../core/util/MulLanguageUtil"
import { PlatformUtil } from "../../core/util/PlatformUtil"
import { StorageUtil } from "../../core/util/StorageUtil"
import { TimeUtil } from "../../core/util/TimeUtil"
import { textWith } from "../../core/util/textWith"
import { HttpClient, HttpCode } from "../../engine/HttpClient"
import { platform } from "../../engine/platform"
import { readRecord } from "../readRecord"
import { cdnUrl } from "../requestUrl"
import { SdkDataCache } from "../sdk/SdkDataCache"
import { queryOf, sign, signedQuery } from "../signedQuery"
import { type GatewayInfo, LoginDataCache, type RoleEntry, type ServerEntry } from "./LoginDataCache"
import { centreTexts, type LoginArea, LoginDefine, otherServerListOf, serverListOf } from "./LoginDefine"

interface ServerListFile {
  list: { ip: string; cp?: string; cp2?: string }[]
  gateway: GatewayInfo
}

/** The login centre's reply to an account login. `code` 0 means success. */
interface CentreReply {
  code: number
  msg: string
  time: number
  uid: string
  uname: string
  token: string
  p_key: string | number
  is_white_ip: number
  role_id: number
  scene_id: number
  ip: string
  server_list: ServerEntry[]
  json_data: unknown
  maintain_time: number
  end_time: number
}

/** Extra data of the publisher's login that the login centre checks. */
interface PublisherExt {
  username: string
  suidSignStr: string
  suid: string
  timestamp: string
  zephgid: string
}

type OnDone = (ok: boolean) => void
type OnCentreAnswer = (ok: boolean, code: number, reply: Partial<CentreReply>) => void

const TRIES = 3
/** Seconds to wait for the app to report the player's continent. */
const AREA_TIMEOUT = 5
const ROLE_LIST_SUCCESS = 1

/**
 * Finds the player's area and its servers, and logs the account in at the login centre. Only one request runs at a
 * time; a new request cancels the previous one.
 */
export abstract class LoginCentre {
  readonly data = IS(LoginDataCache)
  #area: LoginArea = LoginDefine.AREA_EU
  #hasArea = false
  #requestId = 0
  /** Consecutive failures. Also selects the address of the next attempt. */
  #failures = 0
  #hasAddresses = false
  #hasServers = false
  #mayUseOtherArea = false

  abstract connectGameServer(): void
  abstract apmlog(code: number, text: string): void

  getLoginArea(): LoginArea {
    return this.#area
  }

  /** Whether the player may switch to servers of the other area. */
  use2LoginServer(): boolean {
    return this.#mayUseOtherArea
  }

  /** Determines the player's area and then requests its servers. Used with the publisher's login. */
  CheckLoginArea(): void {
    const stored = StorageUtil.get(AREA, false)
    const { AREA_US, AREA_EU } = LoginDefine
    if (GlobalDefine.SERVER_LIST_TYPE !== 2) this.requestServer()
    else if (stored === AREA_US || stored === AREA_EU) this.#enterArea(stored)
    else if (MulLanguageUtil.GetGurLanuage() === "zh") this.#enterArea(AREA_US)
    else {
      LogUtil.UpdateLog("call getCfgDataBack ")
      NativeToJs.getCfgData()
      normalTimer.start(AREA_TIMEOUT, 1, () => this.UpdateLoginArea(""))
    }
  }

  /** Chooses the area by the continent in the app's reply (JSON), or by the device's time zone if there is none. */
  UpdateLoginArea(text: string): void {
    if (this.#hasArea) return
    this.#hasArea = true
    const answer = text && text !== "false" ? readRecord<{ itp: { continent?: { code?: string } } }>(text) : null
    const code = answer?.itp?.continent?.code
    const zone = code && configGlobalzone.getDataByKey(code)?.zone
    if (zone === LoginDefine.AREA_US || zone === LoginDefine.AREA_EU) {
      StorageUtil.set(AREA, zone)
      this.#enterArea(zone)
    } else this.CheckTimeZone()
  }

  CheckTimeZone(): void {
    const area = areaOf(MulLanguageUtil.GetGurLanuage(), platform.timeZoneOffset())
    StorageUtil.set(AREA, area)
    this.#enterArea(area)
  }

  requestServer(): void {
    this.requestServerSwitch(ok => {
      if (ok) this.checkSdkLoginCenterServer()
    })
  }

  requestServerSwitch(done: OnDone): void {
    this.requestServerListUrl(done, StorageUtil.get(CHOSEN_SERVER, false) !== "")
  }

  /** Loads the area's addresses, once per run. With `withList` it also loads the list of servers. */
  requestServerListUrl(done: OnDone, withList = false): void {
    GlobalDefine.IS_APP = true
    if ([4, 5, 6].includes(GlobalDefine.SERVER_LIST_TYPE)) ConfigGlobal.ads_icon_is_show = 0
    if (GlobalDefine.PLAT_TAG === "riradidu2" && platform.os === "ios") IS(SdkDataCache).showrechage = false
    const proceed = () => {
      if (withList) {
        this.requestServerList(done)
        return
      }
      this.#hasServers = true
      done(true)
    }
    if (this.#hasAddresses) {
      proceed()
      return
    }
    this.#readServerListFile(
      () => this.#chooseServerList(),
      ({ ip, cp = this.data.bgp1, cp2 = this.data.bgp2 }, gateway) => {
        update(this.data, { centerServer: ip, bgp1: cp, bgp2: cp2, gateWayInfo: gateway ?? null })
        proceed()
      },
    )
  }

  /** Loads the addresses of the other area. */
  requestServer2ListUrl(done: OnDone): void {
    this.#readServerListFile(
      () => otherServerListOf(GlobalDefine.SERVER_LIST_TYPE, this.#area),
      ({ ip, cp = this.data.bgp2_1, cp2 = this.data.bgp2_2 }) => {
        update(this.data, { centerServer2: ip, bgp2_1: cp, bgp2_2: cp2 })
        done(true)
      },
    )
  }

  requestServerList(done: OnDone): void {
    if (!this.#hasAddresses) return
    const { centerServer, bgp1, bgp2 } = this.data
    this.#readServerList([centerServer, bgp1, bgp2], testSuffix("/vuz_us"), list => {
      this.data.serverList = list
      if (!GlobalDefine.ENABLE_SDK) {
        const chosen = StorageUtil.get(CHOSEN_SERVER, false) || StorageUtil.get(LAST_SERVER, false)
        this.data.loginServer = list.find(({ id }) => String(id) === chosen) ?? list[0] ?? null
        this.data.uname = StorageUtil.get(LAST_ACCOUNT, false)
      }
      this.#hasServers = true
      done(true)
    })
  }

  requestServerList2(done: OnDone): void {
    const { centerServer2, bgp2_1, bgp2_2 } = this.data
    this.#readServerList([centerServer2, bgp2_1, bgp2_2], "", list => {
      this.data.serverList2 = list
      done(true)
    })
  }

  /** Logs an account in and stores the ticket for the role login. */
  loginCenterServer(account: string, done: OnCentreAnswer): void {
    const { centerServer, bgp1, bgp2 } = this.data
    const address = this.#addressNow([centerServer, bgp1, bgp2]).address + testSuffix("/vuz_us")
    const request = GlobalDefine.ENABLE_SDK ? this.#publisherRequest() : accountRequest(account, this.data.plat)
    mainGame.state = GameState.LoginCentering
    const giveUp = (code: number) => {
      done(false, code, { msg: GetLanguage(Texts.ConnectionFailed) })
      this.apmlog(5004, "登录服连接失败")
    }
    if (!request) {
      giveUp(HttpCode.Empty)
      return
    }
    this.#get<CentreReply>(withScheme(address + request), (reply, failure) => {
      if (!reply) {
        if (GlobalDefine.ENABLE_SDK && this.#failures < TRIES) {
          this.#failures++
          this.checkSdkLoginCenterServer()
        } else giveUp(failure)
        return
      }
      const { code = failure, time } = reply
      if (code === 0) {
        this.#failures = 0
        this.#keepLogin(account, reply)
        done(true, 0, reply)
        return
      }
      if (time) TimeUtil.serverTime = time
      done(false, code, { ...reply, msg: reply.msg || textWith(Texts.LoginFailedWith, code) })
    })
  }

  RequestRoleList(plat: string, accountId: string, done: (ok: boolean, code: number) => void): void {
    this.#readRoleList(this.data.centerServer + testSuffix("/vuz_us"), plat, accountId, done, list => {
      this.data.roleList = list
    })
  }

  RequestRoleList2(plat: string, accountId: string, done: (ok: boolean, code: number) => void): void {
    this.#readRoleList(this.data.centerServer2 + testSuffix("/vuz"), plat, accountId, done, list => {
      this.data.roleList2 = list
    })
  }

  /** Sets `roleId` to the account's role on the chosen server, or 0. */
  getRoleidFromRolelist(): void {
    const { roleList, loginServer } = this.data
    const role = roleList.find(({ server_id }) => String(server_id) === String(loginServer?.id))
    this.data.roleId = role?.role_id ?? 0
  }

  /** If the account has no role on the chosen server, chooses the server of the role that was played last. */
  selectOwnServer(): void {
    const { roleList, serverList, loginServer } = this.data
    if (roleList.some(({ server_id }) => String(server_id) === String(loginServer?.id))) return
    const [latest] = [...roleList].sort((a, b) => (b.last_login_time ?? 0) - (a.last_login_time ?? 0))
    const server = serverList.find(({ id }) => String(id) === String(latest?.server_id))
    if (!server) return
    this.data.loginServer = server
    StorageUtil.set(LAST_SERVER, server.id)
  }

  /** Logs the account in once both the publisher's login and the server list have arrived, in any order. */
  checkSdkLoginCenterServer(): void {
    if (!this.#hasServers || !this.data.hasLoginsdk) return
    this.loginCenterServer(this.data.uid, (ok, code, { msg = "", maintain_time, end_time }) => {
      if (ok) {
        this.connectGameServer()
        return
      }
      // After a lost connection this view is open and would cover the notice.
      uiMgr.close("ReconnectView")
      // A running tutorial would cover the notice and keep it from opening.
      if (mainGame.enterGame) ISN("GuideView").close()
      if (code === 5 || code === 13) uiMgr.openView("MaintainNoticeView", 0, msg)
      else if (code === 15) uiMgr.openView("MaintainNoticeView", 1, msg, maintain_time, end_time)
      else {
        const text = centreTexts[code]
        GameLoadingView.instance.show()
        GameLoadingView.instance.showServerCloseTip(text ? GetLanguage(text) : msg)
      }
    })
  }

  protected abortLoginRequest(): void {
    HttpClient.abort(this.#requestId)
    this.#requestId = 0
  }

  #enterArea(area: LoginArea): void {
    this.#hasArea = true
    this.#area = area
    this.requestServer()
  }

  /** Returns the URL of the server list. Some release channels have lists for testers. */
  #chooseServerList(): string {
    const { isPublic, AppVerion } = GameLoadingView.instance
    const type = GlobalDefine.SERVER_LIST_TYPE
    this.#mayUseOtherArea = type === 2
    if (isPublic === "preview" || isPublic === "preview_all") {
      this.#mayUseOtherArea = false
      if (!["9.0.2", "9.0.3", "9.0.4"].includes(AppVerion)) return LoginDefine.LOGIN_SERVER_LIST_996()
      GlobalDefine.SERVER_LIST_TYPE = 3
      return LoginDefine.LOGIN_SERVER_LIST_997()
    }
    if (type === 2) GlobalDefine.PRINT_LEVEL = 2
    if (isPublic === "public1") {
      this.#mayUseOtherArea = false
      return LoginDefine.LOGIN_SERVER_LIST_995()
    }
    return serverListOf(type, this.#area)
  }

  /** Makes two attempts on the CDN and two on its backup host. */
  #readServerListFile(
    getUrl: () => string,
    use: (centre: ServerListFile["list"][number], gateway?: GatewayInfo) => void,
  ): void {
    const url = cdnUrl(getUrl())
    this.#get<ServerListFile>(url, file => {
      if (file) {
        const [centre] = file.list ?? []
        if (!centre) {
          this.#giveUp(GetLanguage(Texts.NoRealmOpen))
          return
        }
        this.#hasAddresses = true
        this.#failures = 0
        use(centre, file.gateway)
      } else if (this.#failures < TRIES) {
        if (++this.#failures > 1) {
          GlobalDefine.USE_BACKCDN = true
          resourceMgr.SetResBundleUseBgp()
        }
        this.#readServerListFile(getUrl, use)
      } else this.#giveUp(GetLanguage(Texts.RealmNotFound))
    })
  }

  /** Reports a list that can't be loaded. Before the game has started, the notice ends it. */
  #giveUp(text: string): void {
    this.#failures = 0
    if (mainGame.enterGame) ISN("MessageView").showFlyTip(text)
    else GameLoadingView.instance.showExitGameNotice(text)
  }

  #readServerList(addresses: readonly string[], suffix: string, use: (list: ServerEntry[]) => void): void {
    const { address, alternate } = this.#addressNow(addresses)
    if (alternate) this.apmlog(9991, `游戏服启用bgp${alternate}`)
    const url = `${address}${suffix}/client/server_list?${signedQuery([
      ["time", TimeUtil.getLocalTime()],
      ["uid", ""],
      ["plat", this.data.plat],
    ])}`
    this.#get<{ server_list: ServerEntry[] }>(withScheme(url), (reply, code) => {
      if (reply?.server_list) {
        this.#failures = 0
        use(reply.server_list.sort((a, b) => Number.parseInt(a.id, 10) - Number.parseInt(b.id, 10)))
      } else if (this.#failures < TRIES) {
        this.#failures++
        this.#readServerList(addresses, suffix, use)
      } else {
        this.#giveUp(`${GetLanguage(Texts.NoRealmList)}${code})`)
        this.apmlog(5007, "获取服务器列表失败")
      }
    })
  }

  #readRoleList(
    address: string,
    plat: string,
    accountId: string,
    done: (ok: boolean, code: number) => void,
    use: (list: RoleEntry[]) => void,
  ): void {
    const query = signedQuery([
      ["plat", plat],
      ["account_id", accountId],
      ["time", TimeUtil.getLocalTime()],
    ])
    this.#get<{ code: number; role_list: RoleEntry[] }>(
      withScheme(`${address}/client/role_list?${query}`),
      (reply, code) => {
        const isOk = reply?.code === ROLE_LIST_SUCCESS
        if (isOk) use(reply.role_list ?? [])
        done(isOk, reply?.code ?? code)
      },
    )
  }

  /** Returns null if the publisher's login has no valid extra data. */
  #publisherRequest(): string | null {
    const { uname, uid, sdkExt, plat, device_id } = this.data
    const ext = readRecord<PublisherExt>(sdkExt)
    if (!ext) return null
    // The login centre expects the empty first field, and the signature of the values in this order.
    return `/oversea/login_auth?&${queryOf([
      ["ticket", sign(uname, uid, sdkExt)],
      ["platform", plat],
      ["username", ext.username ?? ""],
      ["suidSignStr", ext.suidSignStr ?? ""],
      ["suid", ext.suid ?? ""],
      ["device", PlatformUtil.systemInfo.platform],
      ["timestamp", ext.timestamp ?? ""],
      ["big_version", GlobalDefine.VERSION],
      ["version", GlobalDefine.FULL_VERSION],
      ["did", device_id],
      ["game_id", ext.zephgid ?? ""],
      ["lang", MulLanguageUtil.GetGurLanuage()],
    ])}`
  }

  #keepLogin(account: string, reply: Partial<CentreReply>): void {
    const { data } = this
    if (GlobalDefine.PLAT_TAG === "riradidu2") sdkControl.setOauthData(reply.json_data)
    mainGame.state = GameState.Logining
    StorageUtil.set(LAST_ACCOUNT, account)
    data.ip = reply.ip ?? ""
    NativeToJs.maineInfo.ip = data.ip
    // After a lost connection the game continues with its hero, not with the one that was played last.
    let role = mainGame.enterGame ? data.roleId : (reply.role_id ?? 0)
    if (!GlobalDefine.ENABLE_SDK) StorageUtil.set(LAST_SERVER, data.loginServer?.id)
    else if (!mainGame.enterGame) {
      data.loginServer = reply.server_list?.[0] ?? data.loginServer
      role = this.#useChosenServer() ?? role
    }
    StorageUtil.remove(CHOSEN_SERVER)
    StorageUtil.remove(CHOSEN_ROLE)
    data.pKey = String(reply.p_key ?? "")
    if (reply.time) TimeUtil.serverTime = reply.time
    const uid = reply.uid ?? account
    if (GlobalDefine.ENABLE_SDK) sdkControl.logLoginFinish(uid, reply.uname ?? "")
    IS(SdkDataCache).gameid = data.zephgid
    const { uname, is_white_ip, time, token, scene_id } = reply
    data.setLoginUidAndTicket(uid, data.plat, uname, is_white_ip, time, token, data.zephgid, role, scene_id)
  }

  /** Applies the server that the player chose in the previous run. Returns its role id, or undefined. */
  #useChosenServer(): number | undefined {
    const id = StorageUtil.get(CHOSEN_SERVER, false)
    const role = Number.parseInt(StorageUtil.get(CHOSEN_ROLE, false), 10) || 0
    const server = id && this.data.serverList.find(entry => String(entry.id) === id)
    if (!server) return undefined
    this.data.loginServer = server
    return role
  }

  /** Returns the address of the next attempt: the main one, each alternative, then the main one again. */
  #addressNow([main = "", ...alternates]: readonly string[]): { address: string; alternate: number } {
    const address = alternates[this.#failures - 1]
    return address ? { address, alternate: this.#failures } : { address: main, alternate: 0 }
  }

  #get<T extends object>(url: string, done: (reply: Partial<T> | null, code: number) => void): void {
    this.abortLoginRequest()
    this.#requestId = HttpClient.get(url, (code, text) => {
      this.#requestId = 0
      if (code !== HttpCode.Ok) printLogErr("login request failed:", code)
      done(code === HttpCode.Ok ? readRecord<T>(text) : null, code || HttpCode.Empty)
    })
  }
}

/**
 * Chooses the area by language, or else by the nearer time zone. The offset is in minutes, positive west of Greenwich.
 */
export function areaOf(language: string, timeZoneOffset: number): LoginArea {
  if (language === "pt" || language === "es") return LoginDefine.AREA_US
  if (language === "it") return LoginDefine.AREA_EU
  const toEurope = Math.abs(-60 - timeZoneOffset)
  const toAmerica = Math.abs(240 - timeZoneOffset)
  return toEurope < toAmerica ? LoginDefine.AREA_EU : LoginDefine.AREA_US
}

function accountRequest(account: string, plat: string): string {
  return `/exe/login_auth?${queryOf([
    ["name", account],
    ["uid", account],
    ["ticket", sign(account, account)],
    ["platform", plat],
    ["device", PlatformUtil.systemInfo.platform],
    ["t", platform.date()],
    ["version", GlobalDefine.FULL_VERSION],
  ])}`
}

function withScheme(url: string): string {
  return url.includes("http") ? url : `http://${url}`
}

/** Login centres for development have a path for each area. */
function testSuffix(path: string): string {
  return GlobalDefine.SERVER_LIST_TYPE === 0 ? path : ""
}
