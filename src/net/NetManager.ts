import type { Messages } from "../../build/generated/messages"
import { EventInvoker } from "../base/EventInvoker"
import { GlobalDefine } from "../base/GlobalDefine"
import { printLog, printLogErr, printLogWarn } from "../base/log"
import { Protocol, type ProtocolDescriptor, type ReplyName, type RequestName } from "../base/wire/Protocol"
import { GameState } from "../core/MainGame"
import { TimeUtil } from "../core/util/TimeUtil"
import { isSecret } from "../engine/HttpClient"
import { platform } from "../engine/platform"
import { LoginDataCache } from "./login/LoginDataCache"
import { LOGIN_RECONNECTS } from "./login/LoginDefine"
import { LoginEventDefine } from "./login/LoginEventDefine"
import { OpenRequests } from "./OpenRequests"
import { type SocketAddress, SocketClient, SocketCode, SocketState } from "./SocketClient"

declare global {
  var netManager: NetManager
}

const HEART_BEAT = 5000
const RECONNECT_DELAY = 3000
const RECONNECTS = 7
/** A connection that has answered a heartbeat is closed after this time without a message, in seconds. */
const SILENCE_LIMIT = 20
const HEART_BEAT_REPLY = "login.heart_beat_s2c"
const JSON_REQUEST = "json_proto.json_proto_c2s"
const JSON_REPLY = "json_proto.json_proto_s2c"

/** Messages that are too frequent for the trace. */
const untraced = new Set<string>([
  "login.heart_beat_c2s",
  HEART_BEAT_REPLY,
  "main_chapter.main_chapter_kill_reward_c2s",
  "main_chapter.main_chapter_kill_reward_s2c",
])

/**
 * Sends and receives the game server's messages by name, sends the heartbeat, and reopens a lost connection. After
 * seven failed attempts `LoginControl` takes over.
 */
export class NetManager {
  protoRoot: Protocol | null = null
  /** Emits received messages by name. */
  readonly events = new EventInvoker("NetManager")
  /** Number of messages that were delivered to listeners. */
  received = 0
  readonly #client = new SocketClient()
  readonly #requests = new OpenRequests()
  readonly #data = IS(LoginDataCache)
  #connectAddress: SocketAddress | null = null
  /** When the last heartbeat was sent, in milliseconds. With 0 the next one is sent as soon as possible. */
  #lastHeartTime = 0
  /**
   * Seconds since the last message, or -1 until the server has answered a heartbeat on this connection. Only the time
   * of frames counts: in the background no heartbeats are sent.
   */
  #silence = -1
  /** When the last frame ran, in milliseconds. */
  #frameTime = 0
  /** The next attempt to reconnect begins `RECONNECT_DELAY` after this time, in milliseconds. */
  #reconnectTime = 0
  #startReconnect = false

  constructor() {
    _G("netManager", this)
    this.#client.setOnNetState(this.#onNetState, this)
    this.#client.setOnNetMsg(this.#onNetMsg, this)
    // Login messages and heartbeats are delivered immediately.
    for (const id of [260, 259, 258, 257]) this.#client.addMsgQueueIgnore(id)
  }

  /** Sets the protocol, the content of "config/proto". Before that no message can be sent or read. */
  setProtoJson(json: ProtocolDescriptor): void {
    this.protoRoot = new Protocol(json)
  }

  /** Opens a new session. `LoginControl` chooses among the alternative addresses. */
  connectServer(address: SocketAddress, _alternates: readonly string[] = []): void {
    this.#connectAddress = address
    this.#client.connect(address)
  }

  /**
   * Sends a message. Without a connection it is dropped, or sent later if its kind allows. With `json` the message is
   * sent as JSON inside a wrapper message.
   */
  send<K extends RequestName>(name: K, body: Messages[K], json = false): void {
    if (this.#client.state !== SocketState.Connected || !this.protoRoot) {
      printLogWarn(`网络未连接，协议发送失败：${name}`)
      if (mainGame.enterGame) this.#requests.keepForLater({ name, body, json })
      return
    }
    const { MSG_TO_ID_MAP } = this.protoRoot
    const id = MSG_TO_ID_MAP[name]
    if (id === undefined) {
      printLogErr(`协议不存在：${name}`)
      return
    }
    if (!this.#requests.add({ name, body, json })) return
    const bytes = json
      ? this.protoRoot.encode(JSON_REQUEST, { proto_id: id, msg: JSON.stringify(body) })
      : this.protoRoot.encode(name, body)
    if (isTraced(name)) {
      const time = TimeUtil.serverTime
      printLog(`${json ? "发送协议[json]：" : "发送协议："}${name}[${time}]\n${JSON.stringify(body, hideSecret)}`)
    }
    this.#client.sendMessage(json ? MSG_TO_ID_MAP[JSON_REQUEST]! : id, bytes)
  }

  /** Whether the server hasn't answered a request yet. */
  isPending<K extends RequestName>(name: K, body: Messages[K]): boolean {
    return this.#requests.has({ name, body })
  }

  addEventListener<K extends ReplyName, T>(
    name: K,
    callback: (this: T, message: Messages[K]) => void,
    target?: T,
  ): void {
    this.events.on(name, callback, target)
  }

  removeEventListener<K extends ReplyName, T>(
    name: K,
    callback: (this: T, message: Messages[K]) => void,
    target?: T,
  ): void {
    this.events.off(name, callback, target)
  }

  /** Runs first in every frame. */
  update(dt: number): void {
    this.#client.update()
    if (this.#silence >= 0 && this.#client.state === SocketState.Connected) {
      this.#silence += dt
      if (this.#silence > SILENCE_LIMIT) {
        this.disconnect()
        this.#onNetState(SocketCode.ServerNotResponse)
        return
      }
    }
    const now = platform.now()
    this.#frameTime = now
    if (this.#startReconnect && this.#connectAddress && now - this.#reconnectTime > RECONNECT_DELAY) {
      this.#startReconnect = false
      this.#client.reconnect(this.#connectAddress)
      return
    }
    if (mainGame.state === GameState.Runing)
      for (const { name, body, json } of this.#requests.takeUnsent()) this.send(name, body, json)
    const isDue = this.#lastHeartTime === 0 || now - this.#lastHeartTime >= HEART_BEAT
    if (!isDue || this.#client.state !== SocketState.Connected || mainGame.state < GameState.EnterLoading) return
    this.send("login.heart_beat_c2s", { svr_time: TimeUtil.serverTime })
    this.#lastHeartTime = now
  }

  /** Called when the server has resumed the role's session. */
  reconnectSucc(): void {
    this.#data.reconnectCount = 0
    this.#lastHeartTime = 0
  }

  disconnect(): void {
    this.#startReconnect = false
    this.#client.disconnect()
  }

  clear(): void {
    this.disconnect()
  }

  #onNetMsg(id: number, body: Uint8Array): void {
    // Only the trace needs the time.
    const start = GlobalDefine.PRINT_LEVEL === 0 ? platform.now() : 0
    let name = this.protoRoot?.ID_TO_MSG_DICT[id]
    if (this.#silence >= 0 || name === HEART_BEAT_REPLY) this.#silence = 0
    if (!name || !this.protoRoot) return
    // A heartbeat's reply overtakes the queue, in which earlier requests may still have their replies.
    if (name === HEART_BEAT_REPLY) this.#client.afterQueue(() => this.#requests.settle(HEART_BEAT_REPLY))
    else this.#requests.settle(name)
    const json = name === JSON_REPLY
    if (!json && !this.events.has(name)) return
    let message: unknown = this.protoRoot.decode(name, body)
    if (json) {
      const { proto_id, msg } = message as Messages[typeof JSON_REPLY]
      name = this.protoRoot.ID_TO_MSG_DICT[proto_id]
      if (!name) return
      this.#requests.settle(name)
      if (!this.events.has(name)) return
      message = this.protoRoot.read(name, msg)
    }
    if (this.protoRoot.isBlank(name, message as Messages[ReplyName])) {
      printLogWarn(`${name} has no content`)
      return
    }
    this.events.emit(name, message)
    this.received++
    if (isTraced(name)) {
      const spent = platform.now() - start
      const text = JSON.stringify(message, hideSecret)
      printLog(
        `${json ? "服务器协议[json]：" : "服务器协议："}[${spent} ms] ${name} [${TimeUtil.serverTime}] \n${text}`,
      )
    }
  }

  #onNetState(code: SocketCode): void {
    this.#silence = -1
    const { state } = mainGame
    if (state === GameState.WaitLogin || state === GameState.LoginCentering || state === GameState.Disconnect) return
    printLog("网络状态:", code)
    if (code === SocketCode.Connect) {
      this.#requests.onConnect()
      this.#lastHeartTime = 0
      if (state === GameState.Reconnecting) loginControl.reconnectServer()
      else loginControl.loginGameServer()
      return
    }
    if (code === SocketCode.ExceptionOnReceive || code === SocketCode.SendError) {
      // The server rejected the client's data, so the player decides whether to reconnect.
      normalEvent.emit(LoginEventDefine.RECONNECT_NET_CLOSE)
      return
    }
    const { reconnectCount, reconnectLoginCount } = this.#data
    if (state >= GameState.Reconnecting && reconnectCount < RECONNECTS) {
      this.#scheduleReconnect()
      return
    }
    this.disconnect()
    if (reconnectCount >= RECONNECTS || reconnectLoginCount <= LOGIN_RECONNECTS) loginControl.reconnectLogin()
    else normalEvent.emit(LoginEventDefine.RECONNECT_NET_CLOSE)
  }

  #scheduleReconnect(): void {
    this.#data.reconnectCount++
    this.#startReconnect = true
    // After a time in the background, during which there were no frames, the first attempt begins at once.
    this.#reconnectTime = this.#frameTime
    printLog("reconnectCount:", this.#data.reconnectCount)
    mainGame.state = GameState.Reconnecting
    normalEvent.emit(LoginEventDefine.RECONNECT_START)
  }
}

function isTraced(name: string): boolean {
  return GlobalDefine.PRINT_LEVEL === 0 && !untraced.has(name)
}

function hideSecret(field: string, value: unknown): unknown {
  return isSecret(field) ? "***" : value
}
