import { Texts } from "../../../build/generated/texts"
import "../../core/globals"
import type { MachineInfo, Messages } from "../../../build/generated/messages"
import { deployment } from "../../base/deployment"
import { format } from "../../base/format"
import { GlobalDefine } from "../../base/GlobalDefine"
import { controlMgr } from "../../core/controlMgr"
import { GameState } from "../../core/MainGame"
import { MulLanguageUtil } from "../../core/util/MulLanguageUtil"
import { PlatformUtil } from "../../core/util/PlatformUtil"
import { TimeUtil } from "../../core/util/TimeUtil"
import { laterScripts } from "../../engine/laterScripts"
import { platform } from "../../engine/platform"
import { sendReport } from "../../engine/sendReport"
import { stage } from "../../engine/stage"
import { LoginCentre } from "./LoginCentre"
import type { GatewayInfo, ServerEntry } from "./LoginDataCache"
import { LoginState, loginStateTexts } from "./LoginDefine"
import { LoginEventDefine } from "./LoginEventDefine"

declare global {
  var loginControl: LoginControl
  interface Singletons {
    LoginControl: LoginControl
  }
}

const EXCEPTION = 6001
/** Seconds for which the same exception isn't reported again. */
const REPORT_PAUSE = 300
/** A reconnect of a role that somebody else plays now, or that is banned. */
const SEALED = 8
const RECONNECT_IGNORED = 973
const LOGOUT_IGNORED = 21
const LOGOUT_ELSEWHERE = 2
const LOGIN_RECONNECTS = 3
/** How long a server may think about a login or a reconnect, in seconds. */
const PATIENCE = 30

/** Brings the role into the game server, keeps it there when the line drops, and reports what went wrong on the way. */
export class LoginControl extends LoginCentre {
  /** When each exception was last reported, by the server's zone's clock. */
  readonly #apmLogs = new Map<string, number>()
  /** Runs while the server is asked to let the role in, or to go on with it. */
  #patience = 0

  constructor() {
    super()
    _G("loginControl", this)
    netManager.addEventListener("login.heart_beat_s2c", this.#onHeartBeat, this)
    netManager.addEventListener("login.logout_s2c", this.#onLogout, this)
    netManager.addEventListener("login.role_login_s2c", this.#onRoleLogin, this)
    netManager.addEventListener("login.role_reconnect_s2c", this.#onRoleReconnect, this)
    netManager.addEventListener("login.pnode_url_s2c", this.#onNodeUrl, this)
    for (const event of [LoginEventDefine.RECONNECT_START, LoginEventDefine.RECONNECT_NET_CLOSE])
      normalEvent.on(event, () => normalTimer.stop(this.#patience))
  }

  /** Opens the line through the area's gateway, or one of its alternates after failures. */
  connectGameServer(): void {
    normalTimer.stop(this.#patience)
    const { loginServer, gateWayInfo, uname } = this.data
    if (!loginServer || !gateWayInfo) {
      GameLoadingView.instance.showExitGameNotice(GetLanguage(Texts.NoRealmOpen))
      return
    }
    if (!laterScripts.hasRun) {
      coroutine.start(this.#connectWhenReady())
      return
    }
    const address = this.#gatewayNow(gateWayInfo, loginServer)
    sdkControl.logSelectServer(uname, "0", "0", loginServer.id)
    const gameKey = loginServer.game_server
    // The server's key goes as it is: gateways route by the plain text.
    netManager.connectServer({ host: `${address}?token=${gameKey}`, gateway: true, gameKey }, gateWayInfo.bgp ?? [])
  }

  /** What the server tells is read with scripts and tables that are still on their way. */
  *#connectWhenReady() {
    while (!laterScripts.hasRun) yield coroutine.wait(0.1)
    this.connectGameServer()
  }

  loginGameServer(): void {
    const { data } = this
    if (data.reconnectLoginCount > 0) this.apmlog(5009, `启用bgp登录成功，重试次数：${data.reconnectLoginCount}`)
    netManager.send("login.role_login_c2s", {
      uid: data.uid,
      game_id: data.loginGameId,
      server_id: data.loginSceneId,
      uname: data.uname,
      plat: data.plat,
      is_white_ip: data.isWhiteIp,
      time: data.loginTime,
      p_key: data.pKey,
      ticket: data.loginTicket,
      role_id: data.roleId,
      machine_info: { ...this.#machineInfo(data.device_id), belong: NativeToJs.maineInfo },
      proto_version: 1,
      language: MulLanguageUtil.GetGurLanuage(),
    })
    this.#awaitAnswer(this.#giveUp)
  }

  #awaitAnswer(giveUp: () => void): void {
    normalTimer.stop(this.#patience)
    this.#patience = normalTimer.start(PATIENCE, 1, giveUp, this)
  }

  /** Another address would lead to the same server, which takes logins and says nothing. */
  #giveUp(): void {
    netManager.disconnect()
    this.data.reconnectLoginCount = LOGIN_RECONNECTS
    normalEvent.emit(LoginEventDefine.RECONNECT_NET_CLOSE)
  }

  /** Asks the server to go on with the role that it still holds. */
  reconnectServer(): void {
    const { uid, loginSceneId, roleId, loginTicket, pKey } = this.data
    netManager.send("login.role_reconnect_c2s", {
      uid,
      server_id: loginSceneId,
      role_id: roleId,
      time: TimeUtil.serverTime,
      ticket: loginTicket,
      machine_info: this.#machineInfo(PlatformUtil.systemInfo.appId),
      p_key: pKey,
    })
    this.#awaitAnswer(this.#loginAnew)
  }

  /** The server doesn't go on with the role. */
  #loginAnew(): void {
    netManager.disconnect()
    if (GlobalDefine.ENABLE_SDK) this.reloginSdk()
    else this.reconnectLogin()
  }

  enterGame(): void {
    this.data.reconnectLoginCount = 0
    controlMgr.loginGame()
    if (mainGame.enterGame) {
      mainGame.state = GameState.Runing
      normalEvent.emit(LoginEventDefine.RECONNECT_NET_LINK)
    } else mainGame.state = GameState.EnterLoading
  }

  /** Logs the role in anew, each time through the next of the gateway's addresses. */
  reconnectLogin(): void {
    this.data.reconnectCount = 0
    mainGame.state = GameState.Logining
    if (this.data.reconnectLoginCount > LOGIN_RECONNECTS) {
      normalEvent.emit(LoginEventDefine.RECONNECT_NET_CLOSE)
      return
    }
    this.data.reconnectLoginCount++
    normalEvent.emit(LoginEventDefine.RECONNECT_LOGIN_START)
    this.connectGameServer()
  }

  /** Starts again from the publisher's login, whose answer leads back here. */
  reloginSdk(): void {
    normalEvent.emit(LoginEventDefine.RECONNECT_LOGIN_START)
    sdkControl.login()
  }

  reqPnodeUrl(): void {
    netManager.send("login.pnode_url_c2s", {})
  }

  /** What else belongs to the account, asked for once the role itself is known. */
  activeServerInfo(): void {
    ISN("BagControl").reqGoodsInfo()
    // Its listeners are there from the first question on.
    ISN("RelicControl").reqRelicInfo()
    netManager.send("home.home_farm_info_c2s", { role_id: 0 })
    netManager.send("privilege.privilege_card_info_c2s", {})
    netManager.send("skill.skill_tab_info_c2s", {})
    netManager.send("pet.pet_tab_info_c2s", {})
    ISN("RelicControl").reqRelicTabInfo()
    netManager.send("role.role_plan_info_c2s", {})
    netManager.send("capture_slave.capture_slave_reward_c2s", { type: 0 })
    netManager.send("capture_slave.capture_slave_reward_c2s", { type: 1 })
  }

  /** Reports a problem to the makers; the same exception again only after a while. */
  apmlog(code: number, text: string): void {
    if (code === EXCEPTION) {
      const now = TimeUtil.getLocalTime()
      if (now - (this.#apmLogs.get(text) ?? Number.NEGATIVE_INFINITY) < REPORT_PAUSE) return
      this.#apmLogs.set(text, now)
    }
    const { loginServer, uid } = this.data
    sendReport(code, text, {
      server_id: loginServer?.id ?? "0",
      uid,
      log_time: TimeUtil.serverTime,
      game_version: GlobalDefine.VERSION,
    })
  }

  #gatewayNow({ ip, ip2, ip2_server_ids, bgp }: GatewayInfo, { id }: ServerEntry): string {
    const usesSecond = hasOldIos(platform.userAgent) || ip2_server_ids?.some(served => String(served) === String(id))
    const address = ip2 && usesSecond ? ip2 : ip
    const number = this.data.reconnectLoginCount - 1
    if (number < 0 || number >= LOGIN_RECONNECTS) return address
    const alternate = bgp?.[number]?.includes("wss") ? bgp[number] : undefined
    if (alternate || number > 0) this.apmlog(5005, `启用BGP连接${number}:${alternate ?? address}`)
    return alternate ?? address
  }

  #machineInfo(deviceId: string): MachineInfo {
    return {
      device: PlatformUtil.systemInfo.platform,
      device_id: deviceId,
      device_name: this.data.device_name,
      game_version: GlobalDefine.FULL_VERSION,
      os: platform.os,
      os_version: platform.osVersion,
      nm: platform.network ?? "unknown",
      screen: `${stage.windowWidth} X ${stage.windowHeight}`,
      ip: this.data.ip,
    }
  }

  #onHeartBeat({ svr_time }: Messages["login.heart_beat_s2c"]): void {
    TimeUtil.heartTime = svr_time
  }

  #onRoleLogin(reply: Messages["login.role_login_s2c"]): void {
    const { code } = reply
    normalTimer.stop(this.#patience)
    if (code === LoginState.SUCCESS) this.#letIn(reply)
    else {
      // The server may close the line now: that asks for no other try.
      mainGame.state = GameState.Disconnect
      // After a drop it would lie over the notice; and in the game the boot screen is hidden, with its notice.
      uiMgr.close("ReconnectView")
      GameLoadingView.instance.show()
      GameLoadingView.instance.showExitGameNotice(refusalOf(reply))
    }
    normalEvent.emit(LoginEventDefine.LOGIN_CALLBACK, code)
  }

  #letIn(reply: Messages["login.role_login_s2c"]): void {
    const { data } = this
    const { role_id, role_name, server_id, server_name, info, time_zone, open_time, serv_time } = reply
    this.#apmLogs.clear()
    const level = info?.kv[0]?.v ?? 1
    const role = [String(role_id), role_name] as const
    const server = [String(server_id), server_name] as const
    if (!data.roleId) {
      sdkControl.logCreateRole(...role, ...server)
      if (deployment.introVideo) data.newRole = 1
    }
    sdkControl.logEnterGame(data.uid, ...role, String(level), ...server)
    TimeUtil.serverTimeZone = time_zone
    TimeUtil.serverOpenTime = open_time
    TimeUtil.serverTime = serv_time
    data.roleId = role_id
    this.enterGame()
  }

  #onRoleReconnect({ code, server_id, role_id }: Messages["login.role_reconnect_s2c"]): void {
    if (code === RECONNECT_IGNORED) return
    normalTimer.stop(this.#patience)
    if (code === LoginState.SUCCESS) {
      mainGame.state = GameState.Runing
      netManager.reconnectSucc()
      controlMgr.reconnectGame()
      normalEvent.emit(LoginEventDefine.RECONNECT_NET_LINK)
    } else if (code === SEALED) {
      // The server may close the connection now: that must not start another try.
      mainGame.state = GameState.Disconnect
      const tip = format(GetLanguage(Texts.HeroLockedOut), server_id, role_id)
      // On a lower layer it would lie below the notice of the reconnect.
      uiMgr.close("ReconnectView")
      const box = { tip, btnCnt: 1, notMaskClick: true, func: () => mainGame.exitApp() } as const
      ISN("MessageView").showBoxTip(box, uiMgr.pNodes.ReconnectView)
    } else this.#loginAnew()
  }

  #onLogout({ code }: Messages["login.logout_s2c"]): void {
    normalTimer.stop(this.#patience)
    this.abortLoginRequest()
    if (mainGame.state === GameState.Disconnect || code === LOGOUT_IGNORED) return
    mainGame.state = GameState.Disconnect
    netManager.disconnect()
    const row = configErrorInfo.getDataByKey(code === LOGOUT_ELSEWHERE ? 735 : code)
    normalEvent.emit(LoginEventDefine.LOGIN_LOGOUT, row?.info ?? GetLanguage(Texts.ConnectionLost))
  }

  #onNodeUrl({ url }: Messages["login.pnode_url_s2c"]): void {
    this.data.nodeUrl = url
  }
}

function refusalOf({ code, server_id, role_id }: Messages["login.role_login_s2c"]): string {
  if (code === LoginState.IP_SEALED) return format(GetLanguage(Texts.HeroLockedOut), server_id, role_id)
  const text = loginStateTexts[code as LoginState]
  return text ? GetLanguage(text) : GetLanguage(Texts.RealmRefused) + code
}

/** iOS 15.0 to 15.6 can't reach the first gateway. */
function hasOldIos(userAgent: string): boolean {
  return /(OS |Version\/)15[._][0-6](?!\d)/.test(userAgent)
}

ISInclude.LoginControl = LoginControl
