/*
 * Stress test of login, reconnect and message delivery over a failing connection. Each seed builds
 * a Storm, which replaces the client's globals and connects it to a fake server. In each step the
 * server acts first, then the client's network and coroutines advance. After a wild phase the
 * failures stop, and the client must end in the game, at a notice or at a question.
 */
import { expect, it, vi } from "vitest"
import type { Messages } from "../../../../build/generated/messages"
import { compileProtocol, readProtoFiles } from "../../../../tools/protocol"
import { GlobalDefine } from "../../../base/GlobalDefine"
import { Protocol } from "../../../base/wire/Protocol"
import { workClock } from "../../../base/workClock"
import { GameState } from "../../../core/MainGame"
import { setUp } from "../../../core/setUp"
import { laterScripts } from "../../../engine/laterScripts"
import { LoginControl } from "../../../net/login/LoginControl"
import { LoginDataCache } from "../../../net/login/LoginDataCache"
import { NetManager } from "../../../net/NetManager"
import { SdkControl } from "../../../net/sdk/SdkControl"
import { serverPacket, type TestConnection, TestServer } from "../../../net/TestServer"
import { LoginModel } from "./LoginModel"

const { descriptor } = compileProtocol(readProtoFiles())
const protocol = new Protocol(descriptor)
// Keeps whatever the client logs about the provoked failures out of the test output.
for (const name of ["info", "error", "warn"] as const) vi.spyOn(console, name).mockImplementation(() => {})
setUp()
workClock.now = () => 0
GlobalDefine.ENABLE_SDK = 0
laterScripts.hasRun = true

/**
 * Milliseconds per step. The server's clock takes them as they are, while the client's updates get
 * 0.1 seconds.
 */
const FRAME = 100
/** Error codes of the role login. */
const loginCodes = [3, 8, 23, 25, 26, 29, 30, 31, 164, 187, 200, 201, 202, 999]
/** Error codes of the reconnect. */
const reconnectCodes = [8, 973, 26]

/** Returns a generator of random numbers from 0 to 1 that repeats for the same seed. */
function randomOf(seed: number): () => number {
  // Without the added 1, seed 0 would start from state 0.
  let state = Math.imul(seed + 1, 0x9e3779b1)
  return () => {
    // `>>> 0` makes the state unsigned, so the quotient is at least 0 and below 1, and
    // `Math.floor(random() * n)` is a valid index for n entries.
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0
    return state / 2 ** 32
  }
}

/** A client whose connection fails in random ways until `isWild` is false. */
class Storm {
  readonly random: () => number
  readonly server = new TestServer()
  /** The notice or question that the client shows. */
  notice: string | null = null
  question: ((answer: string) => void) | null = null
  /** The server sends increasing numbers. `sent` is the last one. */
  sent = 0
  /**
   * The numbers that reached the mail listener, in order of arrival.
   */
  readonly received: number[] = []
  isWild = true
  /**
   * Connections that have fired `onOpen`. Opening takes up a whole step, so replies start in the
   * next one at the earliest.
   */
  readonly #opened = new Set<TestConnection>()
  /** Open connections on which the server no longer replies. */
  readonly #mute = new Set<TestConnection>()
  /**
   * The connection on which a login or reconnect last succeeded. A new connection gets no numbered
   * messages until it succeeds too.
   */
  #entered: TestConnection | null = null

  constructor(
    seed: number,
    /** Whether received bytes may be corrupted. */
    readonly garbles: boolean,
  ) {
    this.random = randomOf(seed)
    // Listeners and coroutines of the previous seed would otherwise run on in this one.
    normalEvent.clear()
    coroutine.stopGroup("_def")
    new NetManager().setProtoJson(descriptor)
    // Overwrites the shared cache in place, so code that already holds the instance sees the reset
    // values.
    Object.assign(IS(LoginDataCache), new LoginDataCache(), {
      loginServer: { id: "1", name: "A", game_server: "a" },
      gateWayInfo: { ip: "ws://0", bgp: ["ws://wss1", "ws://wss2", "ws://wss3"] },
      roleId: 5,
    })
    Object.assign(globalThis, {
      GameLoadingView: { instance: { smoothLoading() {}, show() {}, close() {}, showExitGameNotice: this.#note } },
      GetLanguage: String,
      configErrorInfo: { getDataByKey: () => null },
      battleMain: { start() {}, isLoadFinish: true },
      audioMgr: { playMusic() {} },
      uiMgr: { close() {}, closeAllView() {}, openView() {}, getOpenView: () => ({}), pNodes: {} },
      // Keeps the callback of the box instead of calling it, so that the test loop can answer in
      // the player's place.
      ISN: () => ({ showBoxTip: (box: { func: (answer: string) => void }) => (this.question = box.func) }),
    })
    new SdkControl()
    new LoginControl().apmlog = () => {}
    new LoginModel()
    netManager.addEventListener("mail.mail_claim_s2c", ({ claim_list }) => this.received.push(...claim_list))
    mainGame.state = GameState.Logining
    mainGame.enterGame = false
    // A requested restart counts as a valid end of the run, like a notice.
    mainGame.resetApp = () => this.#note("restart")
    loginControl.connectGameServer()
  }

  step(): void {
    this.server.time += FRAME
    const { connection } = this.server
    if (!connection.isClosed) this.#serve(connection)
    netManager.update(FRAME / 1000)
    coroutine.update(FRAME / 1000)
  }

  /**
   * An arrow function, since it is handed out without its object. Fields are initialised before
   * the constructor's body, which already uses it.
   */
  readonly #note = (text: string) => {
    this.notice = text
  }

  #serve(connection: TestConnection): void {
    // With 1 no failure branch applies: a calm connection opens at once and replies in each step,
    // unless it fell silent earlier.
    const chance = this.isWild ? this.random() : 1
    if (!this.#opened.has(connection)) {
      if (chance < 0.3) this.#drop(connection, 1006)
      else {
        this.#opened.add(connection)
        connection.events.onOpen()
      }
      return
    }
    // Per step, an open connection is dropped with a chance of 1 % and falls silent with 0.2 %.
    // From 0.012 to 0.02 nothing happens, which only delays the reply.
    if (chance < 0.01)
      this.#drop(connection, [1000, 1001, 1002, 1006, 1009, 1011, 4000][Math.floor(this.random() * 7)]!)
    else if (chance < 0.012) this.#mute.add(connection)
    else if (chance > 0.02 && !this.#mute.has(connection)) this.#answer(connection)
  }

  #drop(connection: TestConnection, code: number): void {
    // Code 1006 means a loss without a closing handshake, for which browsers fire an error before
    // the close event.
    if (code === 1006) connection.events.onError()
    connection.events.onClose(code, "", false)
    connection.isClosed = true
  }

  #answer(connection: TestConnection): void {
    const packets: Uint8Array[] = []
    // A reply carries the id of its request, so "login.role_login_s2c" is looked up as
    // "login.role_login_c2s".
    const add = <K extends keyof Messages>(name: K, message: Messages[K]) =>
      packets.push(serverPacket(protocol.MSG_TO_ID_MAP[name.replace(/s2c$/, "c2s")]!, protocol.encode(name, message)))
    // 0 is success. In the wild phase 8 % of the draws give a random error code from the list
    // instead.
    const pick = (codes: number[]) =>
      this.isWild && this.random() < 0.08 ? codes[Math.floor(this.random() * codes.length)]! : 0
    const role = { role_id: 5, role_name: "", server_id: 1, server_name: "" }
    for (const { id } of connection.takePackets()) {
      const times = { time_zone: 8, open_time: 1, serv_time: 2 }
      const code = pick(id === 257 ? loginCodes : reconnectCodes)
      if (id === 257) add("login.role_login_s2c", { ...role, ...times, code, info: null })
      if (id === 258) add("login.role_reconnect_s2c", { ...role, code })
      if (id < 260 && code === 0) this.#entered = connection
      if (id === 260) add("login.heart_beat_s2c", { svr_time: 3 })
    }
    // Only logged-in roles receive messages.
    for (let count = this.#entered === connection ? Math.floor(this.random() * 4) : 0; count > 0; count--)
      add("mail.mail_claim_s2c", { claim_list: [++this.sent], goods_list: [] })
    // The replies of a step form one stream, so a piece may end inside a packet or hold several.
    this.#sendInPieces(connection, Buffer.concat(packets))
  }

  #sendInPieces(connection: TestConnection, bytes: Buffer): void {
    let length = bytes.length
    // Damages about one batch in twenty. A fifth of these lose their end, so with `at` 40 only the
    // first 40 bytes arrive; the others get one flipped bit.
    if (this.isWild && this.garbles && this.random() < 0.05 && length) {
      const at = Math.floor(this.random() * length)
      if (this.random() < 0.2) length = at
      else bytes[at]! ^= 1 << Math.floor(this.random() * 8)
    }
    // Delivers pieces of 1 to 60 bytes. The client may close the connection while it handles a
    // piece, and then the rest is not delivered.
    for (let start = 0; start < length && !connection.isClosed; ) {
      const end = Math.min(start + 1 + Math.floor(this.random() * 60), length)
      connection.push(bytes.subarray(start, end))
      start = end
    }
  }
}

const isPlaying = () => mainGame.state === GameState.Runing

it.each(Array.from({ length: 60 }, (_, seed) => seed))(
  "seed %i of a failing connection ends in the game, at a notice or at a question",
  seed => {
    // Odd seeds also corrupt bytes. Even seeds don't, which permits the strict check of the
    // received numbers below.
    const storm = new Storm(seed, seed % 2 === 1)
    for (let i = 0; i < 1500 && !storm.notice; i++) {
      storm.step()
      // The player always chooses to retry.
      const answer = storm.question
      // Cleared before the answer is given, because the answer may raise the next question at
      // once.
      storm.question = null
      answer?.("type_yes")
    }
    storm.isWild = false
    // Enough for the silence limit and all further attempts.
    for (let i = 0; i < 4000 && !storm.notice && !storm.question; i++) storm.step()
    expect(isPlaying() || storm.notice || storm.question).toBeTruthy()
    // A reconnect must not leave an old connection open beside the new one.
    expect(storm.server.connections.filter(connection => !connection.isClosed).length).toBeLessThanOrEqual(1)

    // Corrupted bytes could decode to other numbers, so only clean streams are checked. The
    // comparison rules out repeats and disorder but not gaps: [1, 3] passes, [1, 3, 3] and [3, 1]
    // fail.
    if (!storm.garbles) expect(storm.received).toEqual([...new Set(storm.received)].sort((a, b) => a - b))
    if (!isPlaying()) return
    // From here on no number may be missing. If `sent` is 40 now and 43 after the 20 steps, the
    // received numbers from 41 on must be exactly 41, 42, 43.
    const { sent } = storm
    for (let i = 0; i < 20; i++) storm.step()
    expect(storm.received.slice(storm.received.indexOf(sent + 1))).toEqual(
      Array.from({ length: storm.sent - sent }, (_, i) => sent + 1 + i),
    )
  },
)
