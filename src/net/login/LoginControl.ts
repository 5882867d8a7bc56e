import "../../core/globals"
import type { MachineInfo, Messages } from "../../../build/generated/messages"
import { Texts } from "../../../build/generated/texts"
import { deployment } from "../../base/deployment"
import { GlobalDefine } from "../../base/GlobalDefine"
import { LOGOUT_ELSEWHERE, LoginState } from "../../config/contract/login"
import { controlMgr } from "../../core/controlMgr"
import { EXCEPTION } from "../../core/exceptions"
import { GameState } from "../../core/MainGame"
import { MulLanguageUtil } from "../../core/util/MulLanguageUtil"
import { PlatformUtil } from "../../core/util/PlatformUtil"
import { TimeUtil } from "../../core/util/TimeUtil"
import { textWith } from "../../core/util/textWith"
import { laterScripts } from "../../engine/laterScripts"
import { platform } from "../../engine/platform"
import { sendReport } from "../../engine/sendReport"
import { stage } from "../../engine/stage"
import { LoginCentre } from "./LoginCentre"
import type { GatewayInfo, ServerEntry } from "./LoginDataCache"
import { LOGIN_RECONNECTS, loginStateTexts } from "./LoginDefine"
import { LoginEventDefine } from "./LoginEventDefine"

declare global {
  var loginControl: LoginControl
  interface Singletons {
    LoginControl: LoginControl
  }
}

/** Seconds for which the same exception isn't reported again. */
const REPORT_PAUSE = 300
const RECONNECT_IGNORED = 973
const LOGOUT_IGNORED = 21
/** Seconds to wait for the reply to a login or a reconnect. */
const REPLY_TIMEOUT = 30

/** Logs the role in at the game server, restores its session after a lost connection, and sends error reports. */
export class LoginControl extends LoginCentre {
  /** When each exception was last reported, in seconds. */
  readonly #apmLogs = new Map<string, number>()
  /** Id of the timer that runs while a login or reconnect is pending. */
  #replyTimer = 0

  constructor() {
    super()
    _G("loginControl", this)
    netManager.addEventListener("login.heart_beat_s2c", this.#onHeartBeat, this)
    netManager.addEventListener("login.logout_s2c", this.#onLogout, this)
    netManager.addEventListener("login.role_login_s2c", this.#onRoleLogin, this)
    netManager.addEventListener("login.role_reconnect_s2c", this.#onRoleReconnect, this)
    netManager.addEventListener("login.pnode_url_s2c", this.#onNodeUrl, this)
    for (const event of [LoginEventDefine.RECONNECT_START, LoginEventDefine.RECONNECT_NET_CLOSE])
      normalEvent.on(event, () => normalTimer.stop(this.#replyTimer))
  }

  /** Connects through the area's gateway, or after failures through one of its alternative addresses. */
  connectGameServer(): void {
    normalTimer.stop(this.#replyTimer)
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
    // Not URL-encoded: gateways compare the plain text.
    netManager.connectServer({ host: `${address}?token=${gameKey}`, gateway: true, gameKey }, gateWayInfo.bgp ?? [])
  }

  /** Waits for scripts and tables that handle the server's messages and are still loading. */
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
    this.#startTimeout(this.#giveUp)
  }

  #startTimeout(onTimeout: () => void): void {
    normalTimer.stop(this.#replyTimer)
    this.#replyTimer = normalTimer.start(REPLY_TIMEOUT, 1, onTimeout, this)
  }

  /** The server accepts connections but doesn't reply. Other addresses lead to the same server, so none is tried. */
  #giveUp(): void {
    netManager.disconnect()
    this.data.reconnectLoginCount = LOGIN_RECONNECTS
    normalEvent.emit(LoginEventDefine.RECONNECT_NET_CLOSE)
  }

  /** Requests to resume the role's session on the server. */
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
    this.#startTimeout(this.#loginAgain)
  }

  /** The server didn't resume the session. */
  #loginAgain(): void {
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

  /** Logs the role in again. Each attempt uses the next address of the gateway. */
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

  /** Starts again with the publisher's login. Its reply leads to the login centre and back to the game server. */
  reloginSdk(): void {
    normalEvent.emit(LoginEventDefine.RECONNECT_LOGIN_START)
    sdkControl.login()
  }

  reqPnodeUrl(): void {
    netManager.send("login.pnode_url_c2s", {})
  }

  /** Requests the state of several features once the role's own data has arrived. */
  activeServerInfo(): void {
    ISN("BagControl").reqGoodsInfo()
    // Creating the control registers its listeners.
    ISN("RelicControl").reqRelicInfo()
    ISN("PlantControl").reqFarmInfo()
    netManager.send("privilege.privilege_card_info_c2s", {})
    netManager.send("skill.skill_tab_info_c2s", {})
    netManager.send("pet.pet_tab_info_c2s", {})
    ISN("RelicControl").reqRelicTabInfo()
    netManager.send("role.role_plan_info_c2s", {})
    netManager.send("capture_slave.capture_slave_reward_c2s", { type: 0 })
    netManager.send("capture_slave.capture_slave_reward_c2s", { type: 1 })
  }

  /** Sends an error report. The same exception is reported at most once every five minutes. */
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
    normalTimer.stop(this.#replyTimer)
    if (code === LoginState.SUCCESS) this.#onAccepted(reply)
    else {
      // The server may close the connection now. That must not start another attempt.
      mainGame.state = GameState.Disconnect
      // ReconnectView would cover the notice, which belongs to the boot screen and is hidden during the game.
      uiMgr.close("ReconnectView")
      GameLoadingView.instance.show()
      GameLoadingView.instance.showExitGameNotice(errorTextOf(reply))
    }
    normalEvent.emit(LoginEventDefine.LOGIN_CALLBACK, code)
  }

  #onAccepted(reply: Messages["login.role_login_s2c"]): void {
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
    normalTimer.stop(this.#replyTimer)
    if (code === LoginState.SUCCESS) {
      mainGame.state = GameState.Runing
      netManager.reconnectSucc()
      controlMgr.reconnectGame()
      normalEvent.emit(LoginEventDefine.RECONNECT_NET_LINK)
    } else if (code === LoginState.IP_SEALED) {
      // The server may close the connection now. That must not start another attempt.
      mainGame.state = GameState.Disconnect
      const reason = textWith(Texts.HeroLockedOut, server_id, role_id)
      normalEvent.emit(LoginEventDefine.LOGIN_LOGOUT, reason)
    } else this.#loginAgain()
  }

  #onLogout({ code }: Messages["login.logout_s2c"]): void {
    this.abortLoginRequest()
    if (mainGame.state === GameState.Disconnect || code === LOGOUT_IGNORED) return
    normalTimer.stop(this.#replyTimer)
    mainGame.state = GameState.Disconnect
    netManager.disconnect()
    const row = configErrorInfo.getDataByKey(code === LOGOUT_ELSEWHERE ? 735 : code)
    normalEvent.emit(LoginEventDefine.LOGIN_LOGOUT, row?.info ?? GetLanguage(Texts.ConnectionLost))
  }

  #onNodeUrl({ url }: Messages["login.pnode_url_s2c"]): void {
    this.data.nodeUrl = url
  }
}

function errorTextOf({ code, server_id, role_id }: Messages["login.role_login_s2c"]): string {
  if (code === LoginState.IP_SEALED) return textWith(Texts.HeroLockedOut, server_id, role_id)
  const text = loginStateTexts[code as LoginState]
  return text ? GetLanguage(text) : GetLanguage(Texts.RealmRefused) + code
}

/** iOS 15.0 to 15.6 can't reach the first gateway. */
function hasOldIos(userAgent: string): boolean {
  return /(OS |Version\/)15[._][0-6](?!\d)/.test(userAgent)
}

ISInclude.LoginControl = LoginControl
