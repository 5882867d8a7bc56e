import { zlibSync } from "fflate"
import type { WebSocket } from "ws"
import type { Messages } from "../build/generated/messages"
import { ByteArray } from "../src/base/ByteArray"
import { printLogException, printLogWarn } from "../src/base/log"
import type { Protocol, ReplyName, RequestName } from "../src/base/wire/Protocol"
import { scramble } from "../src/base/wire/scramble"
import { momentsAddress } from "./http/moments"
import type { Player } from "./Player"
import { Nonsense, Refusal, refuse } from "./refuse"
import type { World } from "./World"

/** One of the web's close codes. */
const PROTOCOL_ERROR = 1002
const SUCCESS = 0
const CHECK_FAIL = 25
const NO_ROLE_INFO = 187
const WRAPPED = "json_proto.json_proto_c2s"
const WRAPPED_REPLY = "json_proto.json_proto_s2c"
/** How many bytes of a server packet come before its body, without the length itself. */
const HEAD = 3

type LoginRequests = {
  [K in "role_login" | "role_reconnect" | "heart_beat" | "pnode_url" as `login.${K}_c2s`]: (
    body: Messages[`login.${K}_c2s`],
  ) => void
}

/** One line from a client: its packets in and out, and the login that ties it to a player. */
export class Session {
  player: Player | null = null
  /** Frames taken in and sent, by which tests know that nothing is under way. */
  framesIn = 0
  framesOut = 0
  #held: Uint8Array[] = []
  /** What is still on its way, and when it arrives. */
  readonly #late: { packet: Uint8Array; at: number }[] = []
  /** What was asked as text is answered so. */
  readonly #asText = new Set<string>()

  constructor(
    readonly world: World,
    readonly socket: WebSocket,
    /** The key of the game server that the client has chosen. */
    readonly gameKey: string,
  ) {
    socket.binaryType = "arraybuffer"
    socket.on("message", (frame: ArrayBuffer) => {
      this.framesIn++
      // The first frame says only whether the session is new or resumed, which the login tells too.
      if (this.framesIn < 2) return
      try {
        this.#read(new ByteArray(frame))
      } catch (error) {
        printLogWarn(`world: a line is left that makes no sense: ${error}`)
        socket.close(PROTOCOL_ERROR)
      }
    })
    socket.on("close", () => this.#leave())
    socket.on("error", error => printLogWarn(`world: ${error.message}`))
  }

  send<K extends ReplyName>(name: K, message: Messages[K]): void {
    const { levers, protocol } = this.world
    if (levers.silent) return
    const id = protocol.MSG_TO_ID_MAP[name.replace(/_s2c$/, "_c2s")]!
    if (name.startsWith("marry.") || this.#asText.has(name)) {
      this.send(WRAPPED_REPLY, { proto_id: id, msg: JSON.stringify(sparse(message, protocol.read(name, ""))) })
      return
    }
    let body = Uint8Array.from(protocol.encode(name, message))
    const compressed = body.length > levers.compressAbove
    if (compressed) body = zlibSync(body)
    scramble(id, body)
    const packet = new ByteArray()
    packet.writeInt(body.length + HEAD)
    packet.writeShort(id)
    packet.writeByte(compressed ? 1 : 0)
    packet.writeBytes(body)
    this.#late.push({ packet: packet.bytes, at: this.world.now() + levers.answerDelay })
    this.deliver()
  }

  /** Sends what has been on its way for long enough. */
  deliver(): void {
    while (this.#late.length && this.#late[0]!.at <= this.world.now()) this.#write(this.#late.shift()!.packet)
  }

  /** Ends the line with a close code of its own. */
  close(code: number): void {
    this.socket.close(code)
  }

  /** Ends the line without a word. */
  cut(): void {
    this.socket.terminate()
  }

  #write(packet: Uint8Array): void {
    const { cutFrames, joinFrames, garble } = this.world.levers
    this.#held.push(packet)
    if (this.#held.length < joinFrames) return
    const bytes = Buffer.concat(this.#held.splice(0))
    if (garble && Math.random() < garble)
      bytes[Math.floor(Math.random() * bytes.length)]! ^= 1 << Math.floor(Math.random() * 8)
    const step = cutFrames || bytes.length
    for (let start = 0; start < bytes.length; start += step) {
      this.framesOut++
      this.socket.send(bytes.subarray(start, start + step))
    }
  }

  #read(packet: ByteArray): void {
    const length = packet.readInt()
    packet.readShort() // the packet's number
    const id = packet.readShort()
    const body = packet.readBytes(length - 4)
    scramble(id, body)
    const { protocol } = this.world
    const name = requestOf(protocol, id)
    if (!name) {
      printLogWarn(`world: unknown message ${id}`)
      return
    }
    try {
      if (name === WRAPPED) this.#unwrap(protocol.decode(WRAPPED, body))
      else this.#answer(name, protocol.decode(name, body))
    } catch (error) {
      if (error instanceof Nonsense && this.player) {
        printLogWarn(`world: ${name}: ${error.message}`)
        refuse(this.player, Refusal.Invalid)
      } else printLogException(error, `world: ${name}`)
    }
  }

  /** What travels as text may lack fields: it is read as if it had come like the others. */
  #unwrap({ proto_id, msg }: Messages[typeof WRAPPED]): void {
    const { protocol } = this.world
    const name = requestOf(protocol, proto_id)
    if (!name) {
      printLogWarn(`world: unknown message ${proto_id}`)
      return
    }
    this.#asText.add(protocol.ID_TO_MSG_DICT[proto_id]!)
    this.#answer(name, protocol.decode(name, protocol.encode(name, JSON.parse(msg || "{}"))))
  }

  #answer<K extends RequestName>(name: K, body: Messages[K]): void {
    if (name in this.#login) this.#login[name as keyof LoginRequests](body as never)
    else if (!this.player) printLogWarn(`world: ${name} before the login`)
    else if (this.world.protocol.isBlank(name, body)) refuse(this.player, Refusal.Invalid)
    else this.world.answer(this.player, name, body)
  }

  readonly #login: LoginRequests = {
    "login.role_login_c2s": body => {
      const { levers, tickets, store } = this.world
      const known = tickets[body.ticket] === body.uid
      const wanted = body.role_id ? store.role(body.role_id) : undefined
      const isOwn = !body.role_id || wanted?.uid === body.uid
      const code = levers.loginCode || (known ? (isOwn ? SUCCESS : NO_ROLE_INFO) : CHECK_FAIL)
      const time = { time_zone: this.world.timeZone, open_time: this.world.openTime, serv_time: this.world.seconds() }
      if (code !== SUCCESS) {
        this.send("login.role_login_s2c", { ...nobody, ...time, code })
        return
      }
      const player = wanted ? this.world.player(wanted) : this.world.addHero(body.uid, this.gameKey)
      const { saved } = player
      saved.last_login_time = this.world.seconds()
      saved.language = body.language
      this.#take(player)
      this.world.enter(player)
      this.send("login.role_login_s2c", {
        ...time,
        code,
        role_id: saved.role_id,
        role_name: saved.name,
        server_id: saved.server_id,
        server_name: saved.serv_name,
        info: { kv: [{ k: 1, v: saved.level }], ks: [] },
      })
      this.world.entered(player)
    },

    "login.role_reconnect_c2s": body => {
      const { levers, tickets, store } = this.world
      const saved = store.role(body.role_id)
      const known = saved && saved.uid === body.uid && tickets[body.ticket] === body.uid
      const code = levers.reconnectCode || (known ? SUCCESS : CHECK_FAIL)
      if (code === SUCCESS) this.#take(this.world.player(saved!))
      this.send("login.role_reconnect_s2c", { code, server_id: body.server_id, role_id: body.role_id })
      if (code === SUCCESS) this.world.entered(this.player!)
    },

    "login.heart_beat_c2s": () => this.send("login.heart_beat_s2c", { svr_time: this.world.seconds() }),

    "login.pnode_url_c2s": () =>
      this.send("login.pnode_url_s2c", { url: this.player ? momentsAddress(this.player) : "" }),
  }

  /** A player is at one line at a time: the older one is sent away. */
  #take(player: Player): void {
    const older = player.session
    player.session = this
    this.player = player
    if (!older || older === this) return
    older.player = null
    older.send("login.logout_s2c", { code: 2 })
    older.close(1000)
  }

  #leave(): void {
    this.world.sessions.delete(this)
    if (this.player?.session === this) {
      this.player.session = null
      this.player.saved.last_seen = this.world.seconds()
    }
    this.player = null
  }
}

const nobody = { role_id: 0, role_name: "", server_id: 0, server_name: "", info: null }

/** Texts leave out what is 0 or empty, unless that says more than leaving it out. */
function sparse(record: object, whole?: object): object {
  if (Array.isArray(record)) return record.map(entry => (typeof entry === "object" ? sparse(entry) : entry))
  const told = Object.entries(record).map(([key, value]) => [
    key,
    value && typeof value === "object" ? sparse(value) : value,
  ])
  return Object.fromEntries(told.filter(([key, value]) => !isEmpty(value) || (whole && !(key in whole))))
}

function isEmpty(value: unknown): boolean {
  return !value || (typeof value === "object" && !Object.keys(value).length)
}

function requestOf({ ID_TO_MSG_DICT }: Protocol, id: number): RequestName | undefined {
  return ID_TO_MSG_DICT[id]?.replace(/_s2c$/, "_c2s") as RequestName | undefined
}
