import type { ByteArray } from "../base/ByteArray"
import { printLog, printLogErr, printLogException } from "../base/log"
import { platform, type SocketConnection } from "../engine/platform"
import { IOHandler } from "./IOHandler"

export enum SocketState {
  Disconnected = 0,
  Connecting = 1,
  Connected = 2,
}

/** Changes of the connection, passed to the callback of `setOnNetState`. */
export enum SocketCode {
  Connect = 0,
  Disconnect = 1,
  Exception = 2,
  ExceptionOnConnect = 3,
  SendError = 4,
  ExceptionOnReceive = 5,
  TimeoutDisconnect = 6,
  DisconnectByServer = 7,
  ServerNotResponse = 8,
}

export interface SocketAddress {
  /** The complete URL, such as "wss://…". */
  host: string
  gateway: boolean
  gameKey: string
}

type OnNetState = (code: SocketCode) => void
type OnNetMsg = (id: number, body: Uint8Array) => void

/** The connection is closed after this time without received data, in milliseconds. */
const SILENCE_LIMIT = 120000
/** An attempt to reconnect is given up after this time, in milliseconds. Without a network it could take minutes. */
const RECONNECT_LIMIT = 10000
/** The same for a new session. Longer, so that very slow networks succeed in the end. */
const LOGIN_LIMIT = 30000
/** `readyState` of a closed socket. */
const CLOSED = 3
const NEW_SESSION = 0
const RESUMED_SESSION = 1

/**
 * The WebSocket connection to the game server. Received messages and state changes are queued until the next `update`.
 * Messages with ids from `addMsgQueueIgnore` are delivered immediately.
 */
export class SocketClient {
  #socket: SocketConnection | null = null
  #state = SocketState.Disconnected
  #reconnectFlag = false
  #onNetStateFunc: OnNetState = () => {}
  #onNetMsgFunc: OnNetMsg = () => {}
  #sendMsgQueue: ByteArray[] = []
  /** Received messages, and actions that wait for the messages before them. */
  #receiveMsgQueue: ({ id: number; body: Uint8Array } | (() => void))[] = []
  readonly #codeQueue: SocketCode[] = []
  readonly #msgQueueIgnore = new Set<number>()
  #ioHandler = new IOHandler(this)
  /** When data was last received, by the device's clock and by the time since the start, in milliseconds. */
  #receivedAt = { date: 0, now: 0 }
  /** When the last attempt to connect began, in milliseconds since the start. */
  #openedAt = 0

  get state(): SocketState {
    return this.#state
  }

  connect(address: SocketAddress): void {
    this.#reconnectFlag = false
    this.#open(address)
  }

  /** Opens a connection that resumes the existing session. */
  reconnect(address: SocketAddress): void {
    this.#reconnectFlag = true
    this.#open(address)
  }

  /** Closes the connection and drops all queued messages. Returns false if it was closed already. */
  disconnect(): boolean {
    this.#receiveMsgQueue = []
    return this.#close()
  }

  /** Closes the connection, but keeps the received messages. */
  #close(): boolean {
    if (this.#state === SocketState.Disconnected) return false
    this.#sendMsgQueue = []
    printLog("手动关闭连接。。。。   ", this.#socket?.readyState, CLOSED)
    this.#state = SocketState.Disconnected
    if (this.#socket?.readyState !== CLOSED) this.#socket?.close()
    this.#codeQueue.length = 0
    return true
  }

  /** Delivers messages of this id immediately, ahead of the queue. */
  addMsgQueueIgnore(id: number): void {
    this.#msgQueueIgnore.add(id)
  }

  sendMessage(id: number, body: Uint8Array): void {
    this.#sendMsgQueue.push(this.#ioHandler.genPacket(id, body))
  }

  reciveMsg(id: number, body: Uint8Array): void {
    // A listener may have closed the connection. The other packets of the same frame are dropped.
    if (this.#state !== SocketState.Connected) return
    if (this.#msgQueueIgnore.has(id)) this.#onNetMsgFunc(id, body)
    else this.#receiveMsgQueue.push({ id, body })
  }

  /** Runs an action after the delivery of all messages received so far. `disconnect` drops it. */
  afterQueue(action: () => void): void {
    if (this.#receiveMsgQueue.length) this.#receiveMsgQueue.push(action)
    else action()
  }

  /**
   * Reports state changes, delivers messages within the frame's time budget, and sends queued packets. Messages that
   * arrived before the connection was lost are delivered first, all in the frame that reports the loss.
   */
  update(): void {
    if (this.#state === SocketState.Connected && this.#isSilent) this.#report(SocketCode.ServerNotResponse)
    if (this.#state === SocketState.Disconnected) this.#deliverMessages()
    this.#deliverCodes()
    const limit = this.#reconnectFlag ? RECONNECT_LIMIT : LOGIN_LIMIT
    if (this.#state === SocketState.Connecting && platform.now() - this.#openedAt > limit) this.#giveUp()
    if (this.#state !== SocketState.Connected) return
    this.#deliverMessages()
    const packets = this.#sendMsgQueue
    if (!packets.length) return
    this.#sendMsgQueue = []
    for (const packet of packets) this.#socket?.send(packet.buffer)
  }

  setOnNetState(callback: OnNetState, target?: unknown): void {
    this.#onNetStateFunc = callback.bind(target)
  }

  setOnNetMsg(callback: OnNetMsg, target?: unknown): void {
    this.#onNetMsgFunc = callback.bind(target)
  }

  #open(address: SocketAddress): void {
    if (this.#state !== SocketState.Disconnected) {
      printLogErr("Calling connect when the socket is not disconnected")
      return
    }
    this.#state = SocketState.Connecting
    this.#openedAt = platform.now()
    // A previous socket may still be closing. Its events have no effect.
    const ifCurrent = (handle: () => void) => {
      if (this.#socket === socket) handle()
    }
    let socket: SocketConnection
    try {
      socket = platform.openSocket(address.host, {
        onOpen: () => ifCurrent(() => this.#onOpen(socket)),
        onFrame: frame => ifCurrent(() => this.#onFrame(frame)),
        onError: () => ifCurrent(() => this.#onError()),
        onClose: (code, reason, wasClean) => {
          printLog(`onclose: wasClean = ${wasClean}, code=${code}, reason=${reason}`)
          ifCurrent(() => this.#onClose(code))
        },
      })
    } catch (error) {
      // Browsers reject invalid URLs, and unencrypted connections from a secure page.
      printLogException(error, "openSocket")
      this.#socket = null
      this.#onError()
      return
    }
    this.#socket = socket
  }

  /** Ends the attempt to connect as a failure. */
  #giveUp(): void {
    const socket = this.#socket
    // Closing a socket that isn't open causes another error event, which must have no effect.
    this.#socket = null
    socket?.close()
    this.#onError()
  }

  /** Checks two clocks: the device's clock can be set back, and the other one may stop while the device sleeps. */
  get #isSilent(): boolean {
    const { date, now } = this.#receivedAt
    return platform.date() - date > SILENCE_LIMIT || platform.now() - now > SILENCE_LIMIT
  }

  #markReceived(): void {
    this.#receivedAt = { date: platform.date(), now: platform.now() }
  }

  #onOpen(socket: SocketConnection): void {
    if (this.#state !== SocketState.Connecting) return
    this.#codeQueue.length = 0
    this.#state = SocketState.Connected
    socket.send(Uint8Array.of(this.#reconnectFlag ? RESUMED_SESSION : NEW_SESSION).buffer)
    this.#markReceived()
    this.#ioHandler = new IOHandler(this)
    this.#report(SocketCode.Connect)
  }

  #onFrame(frame: ArrayBuffer | string): void {
    if (this.#state !== SocketState.Connected) return
    try {
      // Text frames have no content. They only keep the connection alive.
      if (typeof frame === "string" || this.#ioHandler.onDataRead(frame)) this.#markReceived()
    } catch (error) {
      // The rest of the stream is unreadable.
      printLogException(error, "协议解析报错!!")
      this.#report(SocketCode.Exception)
    }
  }

  #onError(): void {
    printLogErr("Connection error:", SocketState[this.#state])
    this.#report(this.#state === SocketState.Connecting ? SocketCode.ExceptionOnConnect : SocketCode.Exception)
  }

  #onClose(code: number): void {
    if (this.#state !== SocketState.Connected) return
    const socketCode = socketCodeOf(code)
    if (socketCode !== null) this.#report(socketCode)
  }

  /** Queues a code. A failure closes the connection first, which removes earlier codes from the queue. */
  #report(code: SocketCode): void {
    if (code !== SocketCode.Connect) this.#close()
    this.#codeQueue.push(code)
  }

  #deliverCodes(): void {
    // Codes that the callback adds are delivered in the next frame.
    for (let count = this.#codeQueue.length; count > 0; count--) {
      const code = this.#codeQueue.shift()
      if (code === undefined) return
      this.#onNetStateFunc(code)
    }
  }

  #deliverMessages(): void {
    const queue = this.#receiveMsgQueue
    if (!queue.length) return
    ftime.beginFTime(ftime.SocketClientMsg)
    let count = 0
    const isLost = this.#state === SocketState.Disconnected
    // Calling `disconnect` replaces the queue.
    while (count < queue.length && queue === this.#receiveMsgQueue) {
      if (!isLost && ftime.checkPass(ftime.SocketClientMsg)) break
      const entry = queue[count++]!
      if (typeof entry === "function") {
        entry()
        continue
      }
      const { id, body } = entry
      try {
        this.#onNetMsgFunc(id, body)
      } catch (error) {
        printLogException(error, `protoId:${id} runtime error!`)
      }
    }
    if (queue === this.#receiveMsgQueue) this.#receiveMsgQueue = queue.slice(count)
  }
}

function socketCodeOf(closeCode: number): SocketCode | null {
  if (closeCode < 1000) return null
  if (closeCode === 1000 || closeCode === 1005) return SocketCode.Disconnect
  if (closeCode === 1006) return SocketCode.TimeoutDisconnect
  if (closeCode === 1001 || (closeCode >= 1010 && closeCode <= 1013)) return SocketCode.DisconnectByServer
  return SocketCode.ExceptionOnReceive
}
