import { readFileSync } from "node:fs"
import { Script } from "node:vm"
import { WebSocket } from "ws"
import { memoryFolder } from "../../src/engine/memoryFolder"
import { textStorage } from "../../src/engine/node/nodePlatform"
import type { HttpAnswer, Platform, SocketEvents, SocketLine } from "../../src/engine/platform"
import { headlessDir } from "../../tools/files"
import { inSources } from "../../tools/inSources"
import type { DrivenTime } from "./DrivenTime"
import { type Realm, realmOf } from "./realm"

/** The built client without a picture, in a realm of its own: what a player's device would run. */
export class TestClient {
  /** The client's globals, as its own code sees them. */
  realm!: Realm
  /** What it said to its developers. */
  readonly errors: string[] = []
  /** The path of the node that a test looked for last. */
  sought = ""
  readonly storage = textStorage()
  readonly #files = memoryFolder()
  #lines: TestLine[] = []
  #pendingHttp = new Set<Promise<void>>()
  #frame: (() => void) | null = null
  hasExited = false

  constructor(
    readonly time: DrivenTime,
    readonly address: string,
    /** What the device reports of itself. */
    readonly device: Partial<Platform> = {},
    /** The first script, asked for at each start. */
    private readonly firstScript = () => readFileSync(`${headlessDir}/boot.js`, "utf8"),
  ) {
    this.#begin()
  }

  /** Runs code as if it were the client's own. */
  evaluate(code: string): unknown {
    return new Script(code).runInContext(this.realm)
  }

  /** One frame, after everything under way between client and world has arrived. */
  async step(): Promise<void> {
    await this.settle()
    const frame = this.#frame
    this.#frame = null
    frame?.()
  }

  /** Waits until no request is open and no frame is on its way. */
  async settle(): Promise<void> {
    while (this.#pendingHttp.size) await Promise.all(this.#pendingHttp)
    for (const line of this.#lines) await line.settle()
    this.#lines = this.#lines.filter(line => !line.isClosed)
  }

  /** Pulls the plug: the client's next start finds its stored texts and files. */
  close(): void {
    for (const line of this.#lines) line.drop()
    this.#lines = []
    this.#frame = null
  }

  #begin(): void {
    this.realm = realmOf({
      // Work never runs out of its share of a frame, however slow the machine that tests.
      performance: { now: () => 0 },
      console: {
        info() {},
        debug() {},
        warn() {},
        error: (...values: unknown[]) => void this.errors.push(inSources(values.map(String).join(" "))),
      },
    })
    gameScript(this.firstScript(), "boot.js").runInContext(this.realm)
    this.realm.shared["engine/platform"].setPlatform(this.#platform())
    Object.assign(this.realm.shared["base/deployment"].deployment, addressesOf(this.address))
    this.realm.boot()
  }

  #platform(): Platform {
    const { time } = this
    return {
      os: "web",
      osVersion: "1",
      hasScreen: false,
      userAgent: "test",
      language: "en",
      now: () => time.passed,
      date: () => time.now,
      timeZoneOffset: () => -60,
      setTimer: (call, ms) => time.setTimer(call, ms),
      clearTimer: id => time.clearTimer(id),
      requestFrame: callback => {
        this.#frame = callback
      },
      http: (request, done) => {
        const stop = new AbortController()
        let isOpen = true
        const finish = (answer: HttpAnswer) => {
          if (!isOpen) return
          isOpen = false
          time.clearTimer(late)
          done(answer)
        }
        const late = time.setTimer(() => {
          finish({ status: 0, text: "", failure: "timeout" })
          stop.abort()
        }, request.timeoutMs ?? 5000)
        const call = ask(new URL(request.url, `${this.address}/`).href, request, stop.signal).then(finish)
        this.#pendingHttp.add(call)
        void call.finally(() => this.#pendingHttp.delete(call))
        return {
          abort: () => {
            isOpen = false
            time.clearTimer(late)
            stop.abort()
          },
        }
      },
      openSocket: (url, events) => {
        const line = new TestLine(url, events)
        this.#lines.push(line)
        return line
      },
      storage: this.storage,
      files: this.#files,
      runScript: (code, name) => void gameScript(code, name).runInContext(this.realm),
      restart: () => {
        this.close()
        this.#begin()
      },
      exit: () => {
        this.hasExited = true
        this.close()
      },
      openUrl() {},
      ...this.device,
    }
  }
}

async function ask(url: string, request: Parameters<Platform["http"]>[0], signal: AbortSignal): Promise<HttpAnswer> {
  const { method = "GET", body, binary } = request
  try {
    const answer = await fetch(url, { method, signal, body })
    if (binary) return { status: answer.status, text: "", bytes: new Uint8Array(await answer.arrayBuffer()) }
    return { status: answer.status, text: await answer.text() }
  } catch {
    return { status: 0, text: "", failure: "network" }
  }
}

/** A real socket that can tell when nothing is under way on it. */
class TestLine implements SocketLine {
  isClosed = false
  readonly #socket: WebSocket
  readonly #opened: Promise<void>

  constructor(url: string, events: SocketEvents) {
    const socket = new WebSocket(url, { perMessageDeflate: false })
    socket.binaryType = "arraybuffer"
    this.#socket = socket
    this.#opened = new Promise(done => {
      socket.onopen = () => {
        events.onOpen()
        done()
      }
      socket.onmessage = ({ data }) => events.onFrame(data as ArrayBuffer | string)
      socket.onerror = () => events.onError()
      socket.onclose = ({ code, reason, wasClean }) => {
        this.isClosed = true
        events.onClose(code, reason, wasClean)
        done()
      }
    })
  }

  send(frame: ArrayBuffer): void {
    this.#socket.send(frame)
  }

  close(code?: number, reason?: string): void {
    this.#socket.close(code, reason)
  }

  drop(): void {
    this.#socket.onerror = () => {}
    this.#socket.onclose = () => {}
    this.#socket.terminate()
  }

  // The answer to a ping comes behind every frame that either side sent before.
  async settle(): Promise<void> {
    await this.#opened
    if (this.#socket.readyState !== WebSocket.OPEN) return
    await new Promise<void>(done => {
      const finish = () => {
        this.#socket.off("pong", finish)
        this.#socket.off("close", finish)
        done()
      }
      this.#socket.on("pong", finish)
      this.#socket.on("close", finish)
      this.#socket.ping()
    })
  }
}

function addressesOf(address: string): Record<string, string> {
  return {
    remoteAsset: `${address}/public/`,
    publisherCdn: `${address}/`,
    testHost: `${address}/`,
    monitorHost: address,
    orderService: address,
    questionnaireService: address,
    ipService: address,
    pictureService: address,
    textFilter: address,
    supportSite: `${address}/support`,
  }
}

const scripts = new Map<string, Script>()

// Compiling takes longer than running: every realm shares one compiled script.
function gameScript(code: string, name: string): Script {
  let script = scripts.get(code)
  if (!script) {
    script = new Script(code, { filename: name })
    scripts.set(code, script)
  }
  return script
}
