import type { ByteArray } from "../base/ByteArray"
import { printLog, printLogErr, printLogException } from "../base/log"
import { platform, type SocketLine } from "../engine/platform"
import { IOHandler } from "./IOHandler"

export enum SocketState {
  Disconnected = 0,
  Connecting = 1,
  Connected = 2,
}

/** What becomes of a connection, as its owner is told. */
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
  /** The complete address: "wss://…". */
  host: string
  gateway: boolean
  gameKey: string
}

type OnNetState = (code: SocketCode) => void
type OnNetMsg = (id: number, body: Uint8Array) => void

/** After so long without a word, in milliseconds, the server counts as gone. */
const SILENCE = 120000
const NEW_SESSION = 0
const RESUMED_SESSION = 1

/**
 * The one line to the game server. Messages and changes of state wait in queues until the frame asks for them; a few
 * messages are delivered the moment they come.
 */
export class SocketClient {
  #socket: SocketLine | null = null
  #state = SocketState.Disconnected
  #reconnectFlag = false
  #onNetStateFunc: OnNetState = () => {}
  #onNetMsgFunc: OnNetMsg = () => {}
  #sendMsgQueue: ByteArray[] = []
  #receiveMsgQueue: { id: number; body: Uint8Array }[] = []
  readonly #codeQueue: SocketCode[] = []
  readonly #msgQueueIgnore = new Set<number>()
  #ioHandler = new IOHandler(this)
  /** When the server last said something, by the device's clock and by the time since the start. */
  #heardAt = { date: 0, now: 0 }

  get state(): SocketState {
    return this.#state
  }

  connect(address: SocketAddress): void {
    this.#reconnectFlag = false
    this.#open(address)
  }

  /** Asks the server to go on with the session that it knows. */
  reconnect(address: SocketAddress): void {
    this.#reconnectFlag = true
    this.#open(address)
  }

  /** Drops whatever waits in either direction. Answers false when there was nothing to close. */
  disconnect(): boolean {
    if (this.#state === SocketState.Disconnected) return false
    this.#sendMsgQueue = []
    this.#receiveMsgQueue = []
    printLog(`手动关闭连接。。。。   ${SocketState[this.#state]}`)
    this.#state = SocketState.Disconnected
    this.#socket?.close()
    this.#codeQueue.length = 0
    return true
  }

  /** Messages of this id are delivered at once, ahead of the queue. */
  addMsgQueueIgnore(id: number): void {
    this.#msgQueueIgnore.add(id)
  }

  sendMessage(id: number, body: Uint8Array): void {
    this.#sendMsgQueue.push(this.#ioHandler.genPacket(id, body))
  }

  reciveMsg(id: number, body: Uint8Array): void {
    // A message just delivered may have closed the line; what follows in the same frame went with it.
    if (this.#state !== SocketState.Connected) return
    if (this.#msgQueueIgnore.has(id)) this.#onNetMsgFunc(id, body)
    else this.#receiveMsgQueue.push({ id, body })
  }

  /** Once a frame: tells what happened, delivers what came as far as the frame's time allows, and sends what waits. */
  update(): void {
    this.#deliverCodes()
    if (this.#state !== SocketState.Connected) return
    if (this.#isSilent) {
      this.disconnect()
      this.#onNetStateFunc(SocketCode.ServerNotResponse)
      return
    }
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
    // An earlier line may still end while this one works; its last words must not reach anybody.
    const ifCurrent = (handle: () => void) => {
      if (this.#socket === socket) handle()
    }
    let socket: SocketLine
    try {
      socket = platform.openSocket(address.host, {
        onOpen: () => ifCurrent(() => this.#onOpen(socket)),
        onFrame: frame => ifCurrent(() => this.#onFrame(frame)),
        onError: () => ifCurrent(() => this.#onError()),
        onClose: (code, reason, wasClean) => ifCurrent(() => this.#onClose(code, reason, wasClean)),
      })
    } catch (error) {
      // Browsers refuse addresses that make no sense, and plain lines from a secure page.
      printLogException(error, address.host)
      this.#socket = null
      this.#onError()
      return
    }
    this.#socket = socket
  }

  /** A clock can be set back, and the time since the start may rest while the device sleeps: either one tells. */
  get #isSilent(): boolean {
    const { date, now } = this.#heardAt
    return platform.date() - date > SILENCE || platform.now() - now > SILENCE
  }

  #hear(): void {
    this.#heardAt = { date: platform.date(), now: platform.now() }
  }

  #onOpen(socket: SocketLine): void {
    if (this.#state !== SocketState.Connecting) return
    this.#codeQueue.length = 0
    this.#state = SocketState.Connected
    socket.send(Uint8Array.of(this.#reconnectFlag ? RESUMED_SESSION : NEW_SESSION).buffer)
    this.#hear()
    this.#ioHandler = new IOHandler(this)
    this.#report(SocketCode.Connect)
  }

  #onFrame(frame: ArrayBuffer | string): void {
    if (this.#state !== SocketState.Connected) return
    try {
      // A text says no more than that the server is there.
      if (typeof frame === "string" || this.#ioHandler.onDataRead(frame)) this.#hear()
    } catch (error) {
      // Nothing that follows can be read any more.
      printLogException(error, "协议解析报错!!")
      this.#report(SocketCode.Exception)
    }
  }

  #onError(): void {
    printLogErr("Connection error:", SocketState[this.#state])
    this.#report(this.#state === SocketState.Connecting ? SocketCode.ExceptionOnConnect : SocketCode.Exception)
  }

  #onClose(code: number, reason: string, wasClean: boolean): void {
    printLog(`onclose: wasClean = ${wasClean}, code=${code}, reason=${reason}`)
    if (this.#state !== SocketState.Connected) return
    const meaning = meaningOf(code)
    if (meaning !== null) this.#report(meaning)
  }

  /** A failure closes the line first, so that only its own code is left to be told. */
  #report(code: SocketCode): void {
    if (code !== SocketCode.Connect) this.disconnect()
    this.#codeQueue.push(code)
  }

  #deliverCodes(): void {
    // What a code leads to may report the next one, which waits for the next frame.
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
    // A closed line leaves this queue behind for a new one.
    while (count < queue.length && queue === this.#receiveMsgQueue && !ftime.checkPass(ftime.SocketClientMsg)) {
      const { id, body } = queue[count++]!
      try {
        this.#onNetMsgFunc(id, body)
      } catch (error) {
        printLogException(error, `protoId:${id} runtime error!`)
      }
    }
    if (queue === this.#receiveMsgQueue) this.#receiveMsgQueue = queue.slice(count)
  }
}

function meaningOf(closeCode: number): SocketCode | null {
  if (closeCode < 1000) return null
  if (closeCode === 1000 || closeCode === 1005) return SocketCode.Disconnect
  if (closeCode === 1006) return SocketCode.TimeoutDisconnect
  if (closeCode === 1001 || (closeCode >= 1010 && closeCode <= 1013)) return SocketCode.DisconnectByServer
  return SocketCode.ExceptionOnReceive
}
