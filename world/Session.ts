import { zlibSync } from "fflate"
import type { WebSocket } from "ws"
import type { Messages } from "../build/generated/messages"
import { ByteArray } from "../src/base/ByteArray"
import { printLogException, printLogWarn } from "../src/base/log"
import type { Protocol, ReplyName, RequestName } from "../src/base/wire/Protocol"
import { scramble } from "../src/base/wire/scramble"
import { LOGOUT_ELSEWHERE, LoginState } from "../src/config/contract/login"
import { HEAD_SIZE } from "../src/config/contract/packets"
import { serverOf } from "./http/loginCentre"
import { momentsAddress } from "./http/moments"
import type { Player } from "./Player"
import { InvalidRequest, isName, Refusal, refuse } from "./refuse"
import type { SavedRole } from "./Store"
import type { World } from "./World"

/** WebSocket close code. */
const PROTOCOL_ERROR = 1002
/** Frames that a client may send in one second. A login takes about 120. */
const MAX_FRAMES = 300
/** Entries that a list in a message may have. The longest from clients has a few hundred: the casts of a long fight. */
const MAX_ENTRIES = 1000
const WRAPPED = "json_proto.json_proto_c2s"
const WRAPPED_REPLY = "json_proto.json_proto_s2c"

type LoginRequests = {
  [K in "role_login" | "role_reconnect" | "heart_beat" | "pnode_url" as `login.${K}_c2s`]: (
    body: Messages[`login.${K}_c2s`],
  ) => void
}

/** One client's connection: reads and writes packets, and handles the login messages. */
export class Session {
  player: Player | null = null
  /** Number of received and sent frames. Tests use it to wait for frames in transit. */
  framesIn = 0
  framesOut = 0
  /** The server time of the last received frame, in seconds, and the number of frames since that second began. */
  lastHeard: number
  #framesInSecond = 0
  /** Packets that wait to be joined into one frame. */
  #held: Uint8Array[] = []
  /** Delayed packets, with the time at which they are sent. */
  readonly #delayed: { packet: Uint8Array; at: number }[] = []
  /** Names of replies to requests that came as JSON. They are sent as JSON, too. */
  readonly #asJson = new Set<string>()
  /** Name of the reply to the current request, until it was sent or the request was refused. */
  #missingReply: ReplyName | null = null

  constructor(
    readonly world: World,
    readonly socket: WebSocket,
    /** Key of the game server that the client chose. */
    readonly gameKey: string,
    readonly isFromHere: boolean,
    /** The address by which the client has reached the world. */
    readonly address: string,
  ) {
    this.lastHeard = world.seconds()
    socket.binaryType = "arraybuffer"
    socket.on("message", (frame: ArrayBuffer) => {
      this.framesIn++
      world.noticeSleep()
      if (!world.sessions.has(this)) return
      if (this.#isFlood()) {
        if (socket.readyState === socket.OPEN) printLogWarn("world: closed a connection with too many messages")
        this.cut()
        return
      }
      // The first frame only distinguishes new from resumed sessions. The login message does that as well.
      if (this.framesIn < 2) return
      try {
        this.#read(new ByteArray(frame))
      } catch (error) {
        printLogWarn(`world: closed a connection with invalid data: ${error}`)
        socket.close(PROTOCOL_ERROR)
      }
    })
    socket.on("close", () => {
      world.noticeSleep()
      this.#leave(world.seconds())
    })
    socket.on("error", error => printLogWarn(`world: ${error.message}`))
  }

  send<K extends ReplyName>(name: K, message: Messages[K]): void {
    const { levers, protocol } = this.world
    if (name === this.#missingReply || name === "error.error_info_s2c") this.#missingReply = null
    if (levers.silent) return
    const id = protocol.MSG_TO_ID_MAP[name.replace(/_s2c$/, "_c2s")]!
    if (name.startsWith("marry.") || this.#asJson.has(name)) {
      this.send(WRAPPED_REPLY, { proto_id: id, msg: JSON.stringify(sparse(message, protocol.read(name, ""))) })
      return
    }
    let body = Uint8Array.from(protocol.encode(name, message))
    const compressed = body.length > levers.compressAbove
    if (compressed) body = zlibSync(body)
    scramble(id, body)
    const packet = new ByteArray()
    packet.writeInt(body.length + HEAD_SIZE)
    packet.writeShort(id)
    packet.writeByte(compressed ? 1 : 0)
    packet.writeBytes(body)
    this.#delayed.push({ packet: packet.bytes, at: this.world.now() + levers.answerDelay })
    this.deliver()
  }

  /** Sends delayed packets whose time has come. */
  deliver(): void {
    while (this.#delayed.length && this.#delayed[0]!.at <= this.world.now()) this.#write(this.#delayed.shift()!.packet)
  }

  /** Closes the connection with a close code. */
  close(code: number): void {
    this.socket.close(code)
  }

  /** Drops the connection. The player is offline at once, and was last seen at the given time, in server seconds. */
  end(seen = this.world.seconds()): void {
    this.#leave(seen)
    this.cut()
  }

  /** Drops the connection without a close code. */
  cut(): void {
    this.socket.terminate()
  }

  /** Counts a received frame. Returns true if the client sends so many that others would have to wait. */
  #isFlood(): boolean {
    const second = this.world.seconds()
    if (second !== this.lastHeard) this.#framesInSecond = 0
    this.lastHeard = second
    return ++this.#framesInSecond > MAX_FRAMES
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
    packet.readShort() // sequence number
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
      if (error instanceof InvalidRequest && this.player) {
        printLogWarn(`world: ${name}: ${error.message}`)
        refuse(this.player, Refusal.Invalid)
      } else printLogException(error, `world: ${name}`)
    }
  }

  /** Reads a message that came as JSON. Missing fields get their defaults. */
  #unwrap({ proto_id, msg }: Messages[typeof WRAPPED]): void {
    const { protocol } = this.world
    const name = requestOf(protocol, proto_id)
    if (!name || name === WRAPPED) {
      printLogWarn(`world: unknown message ${proto_id}`)
      return
    }
    this.#asJson.add(protocol.ID_TO_MSG_DICT[proto_id]!)
    this.#answer(name, protocol.decode(name, protocol.encode(name, JSON.parse(msg || "{}"))))
  }

  #answer<K extends RequestName>(name: K, body: Messages[K]): void {
    if (name in this.#login) this.#login[name as keyof LoginRequests](body as never)
    else if (!this.player) printLogWarn(`world: ${name} before the login`)
    else if (this.world.protocol.isBlank(name, body) || hasLongList(body)) refuse(this.player, Refusal.Invalid)
    else {
      this.#missingReply = name.replace(/c2s$/, "s2c") as ReplyName
      this.world.answer(this.player, name, body)
      if (this.#missingReply) this.#confirm(this.#missingReply)
    }
  }

  /** Sends a reply if it has no fields. The client waits for it before it repeats the action. */
  #confirm(reply: ReplyName): void {
    const body = this.world.protocol.read(reply, "")
    if (!Object.keys(body).length) this.send(reply, body)
  }

  readonly #login: LoginRequests = {
    "login.role_login_c2s": body => {
      const { levers, tickets, store } = this.world
      const known = tickets[body.ticket] === body.uid
      const isHere = ({ server_id }: SavedRole) => server_id === Number(serverOf(this.gameKey).id)
      // A client that lost the reply to its first login doesn't know its hero yet.
      const wanted = body.role_id ? store.role(body.role_id) : store.rolesOf(body.uid).find(isHere)
      const isOwn = !body.role_id || wanted?.uid === body.uid
      const code =
        levers.loginCode || (known ? (isOwn ? LoginState.SUCCESS : LoginState.NO_ROLE_INFO) : LoginState.CHECK_FAIL)
      // Clients ignore a time zone of 0.
      const time_zone = this.world.timeZone || Number.EPSILON
      const time = { time_zone, open_time: this.world.openTime, serv_time: this.world.seconds() }
      if (code !== LoginState.SUCCESS) {
        this.send("login.role_login_s2c", { ...noRole, ...time, code })
        return
      }
      if (wanted && this.#isOutdated(wanted, body.ticket)) {
        this.#logOut()
        return
      }
      const player = wanted ? this.world.player(wanted) : this.world.addHero(body.uid, this.gameKey)
      const { saved } = player
      saved.last_login_time = this.world.seconds()
      if (isName(body.language)) saved.language = body.language
      this.#assign(player, body.ticket)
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
      const code = levers.reconnectCode || (known ? LoginState.SUCCESS : LoginState.CHECK_FAIL)
      // A ticket that is no longer kept is older than all others.
      if (!levers.reconnectCode && saved?.uid === body.uid && this.#isOutdated(saved, body.ticket)) {
        this.#logOut()
        return
      }
      if (code === LoginState.SUCCESS) this.#assign(this.world.player(saved!), body.ticket)
      this.send("login.role_reconnect_s2c", { code, server_id: body.server_id, role_id: body.role_id })
      if (code === LoginState.SUCCESS) this.world.entered(this.player!)
    },

    "login.heart_beat_c2s": () => this.send("login.heart_beat_s2c", { svr_time: this.world.seconds() }),

    "login.pnode_url_c2s": () =>
      this.send("login.pnode_url_s2c", { url: this.player ? momentsAddress(this.player) : "" }),
  }

  /** Assigns the player to this connection. A previous connection of the player is logged out. */
  #assign(player: Player, ticket: string): void {
    this.world.catchUp()
    const previous = player.session
    player.session = this
    player.saved.ticket = ticket
    this.player = player
    if (!previous || previous === this) return
    previous.player = null
    previous.#logOut()
  }

  /** Whether the character has been played with a later ticket since, for example on another device. */
  #isOutdated({ ticket = "" }: SavedRole, current: string): boolean {
    const tickets = Object.keys(this.world.tickets)
    return tickets.indexOf(current) < tickets.indexOf(ticket)
  }

  /** Tells the client that the character is played on another device. */
  #logOut(): void {
    this.send("login.logout_s2c", { code: LOGOUT_ELSEWHERE })
    this.close(1000)
  }

  #leave(seen: number): void {
    this.world.sessions.delete(this)
    if (this.player?.session === this) {
      this.player.session = null
      this.player.saved.last_seen = seen
    }
    this.player = null
  }
}

const noRole = { role_id: 0, role_name: "", server_id: 0, server_name: "", info: null }

/**
 * Removes fields that are 0 or empty, as real servers do in JSON. `defaults` has all fields of the message except
 * optional ones, which are kept.
 */
function sparse(record: object, defaults?: object): object {
  if (Array.isArray(record)) return record.map(entry => (typeof entry === "object" ? sparse(entry) : entry))
  const values = Object.entries(record).map(([key, value]) => [
    key,
    value && typeof value === "object" ? sparse(value) : value,
  ])
  return Object.fromEntries(values.filter(([key, value]) => !isEmpty(value) || (defaults && !(key in defaults))))
}

/** Whether a message contains a list that is so long that others would have to wait for the answer. */
function hasLongList(value: unknown): boolean {
  if (!value || typeof value !== "object") return false
  if (Array.isArray(value) && value.length > MAX_ENTRIES) return true
  return Object.values(value).some(hasLongList)
}

function isEmpty(value: unknown): boolean {
  return !value || (typeof value === "object" && !Object.keys(value).length)
}

function requestOf({ ID_TO_MSG_DICT }: Protocol, id: number): RequestName | undefined {
  return ID_TO_MSG_DICT[id]?.replace(/_s2c$/, "_c2s") as RequestName | undefined
}
