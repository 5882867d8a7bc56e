import { createHash } from "node:crypto"
import { readFileSync } from "node:fs"
import { Script } from "node:vm"
import { WebSocket } from "ws"
import { memoryFolder } from "../../src/engine/memoryFolder"
import { textStorage } from "../../src/engine/node/nodePlatform"
import type { HttpAnswer, Platform, ScriptAddress, SocketConnection, SocketEvents } from "../../src/engine/platform"
import { headlessDir } from "../../tools/files"
import { inSources } from "../../tools/inSources"
import type { DrivenTime } from "./DrivenTime"
import { type Realm, realmOf } from "./realm"

/** Runs the headless build of the client with its own globals, like a player's device. */
export class TestClient {
  /** The client's globals, as its own code sees them. */
  realm!: Realm
  /** Logged errors, with positions in the sources. */
  readonly errors: string[] = []
  /** The node path that the test used last, for error messages. */
  lastPath = ""
  readonly storage = textStorage()
  readonly #files = memoryFolder()
  #connections: TestConnection[] = []
  readonly #pendingHttp = new Set<Promise<unknown>>()
  #frame: (() => void) | null = null
  hasExited = false

  constructor(
    readonly time: DrivenTime,
    readonly address: string,
    /** Overrides properties of the simulated device. */
    readonly device: Partial<Platform> = {},
    /** Returns the boot script. Called at each start. */
    private readonly firstScript = () => readFileSync(`${headlessDir}/boot.js`, "utf8"),
  ) {
    this.#begin()
  }

  /** Runs code in the client's global scope. */
  evaluate(code: string): unknown {
    return new Script(code).runInContext(this.realm)
  }

  /** Runs one frame, after all pending messages between client and world have arrived. */
  async step(): Promise<void> {
    await this.settle()
    const frame = this.#frame
    this.#frame = null
    frame?.()
  }

  /** Waits until no HTTP request and no socket message is pending. */
  async settle(): Promise<void> {
    while (this.#pendingHttp.size) await Promise.all(this.#pendingHttp)
    for (const connection of this.#connections) await connection.settle()
    this.#connections = this.#connections.filter(connection => !connection.isClosed)
  }

  /** Stops the client and drops its connections. Its storage and files are kept. */
  close(): void {
    for (const connection of this.#connections) connection.drop()
    this.#connections = []
    this.#frame = null
  }

  #begin(): void {
    this.realm = realmOf({
      // The clock stands still, so that time budgets per frame are never used up on a slow machine.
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
        void this.#track(fetchAnswer(this.#urlOf(request), request, stop.signal).then(finish))
        return {
          abort: () => {
            isOpen = false
            time.clearTimer(late)
            stop.abort()
          },
        }
      },
      openSocket: (url, events) => {
        const connection = new TestConnection(url, events)
        this.#connections.push(connection)
        return connection
      },
      storage: this.storage,
      files: this.#files,
      runScript: (code, name) => void gameScript(code, name).runInContext(this.realm),
      loadScripts: addresses => this.#track(this.#loadScripts(addresses)),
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

  /** Runs scripts if all of them can be loaded. Scripts that are already compiled aren't downloaded again. */
  async #loadScripts(addresses: readonly ScriptAddress[]): Promise<boolean> {
    const load = async (address: ScriptAddress) => {
      const { url, sha256 } = address
      const compiled = scripts.get(sha256)
      // Also fails if the host no longer has the script.
      const { status, text } = await fetchAnswer(this.#urlOf(address), { method: compiled ? "HEAD" : "GET" })
      if (status !== 200) return null
      if (compiled) return compiled
      return createHash("sha256").update(text).digest("hex") === sha256 ? gameScript(text, url, sha256) : null
    }
    const loaded = (await Promise.all(addresses.map(load))).filter(script => script !== null)
    if (loaded.length < addresses.length) return false
    for (const script of loaded) script.runInContext(this.realm)
    return true
  }

  #urlOf({ url }: { url: string }): string {
    return new URL(url, `${this.address}/`).href
  }

  /** Makes `settle` wait for a request. */
  #track<T>(call: Promise<T>): Promise<T> {
    this.#pendingHttp.add(call)
    return call.finally(() => this.#pendingHttp.delete(call))
  }
}

async function fetchAnswer(
  url: string,
  { method = "GET", body, binary }: { method?: string; body?: string; binary?: boolean },
  signal?: AbortSignal,
): Promise<HttpAnswer> {
  try {
    // Compressing takes longer than sending.
    const headers = { "Accept-Encoding": "identity" }
    const answer = await fetch(url, { method, signal, body, headers })
    if (binary) return { status: answer.status, text: "", bytes: new Uint8Array(await answer.arrayBuffer()) }
    return { status: answer.status, text: await answer.text() }
  } catch {
    return { status: 0, text: "", failure: "network" }
  }
}

/** A WebSocket that can wait until no message is pending. */
class TestConnection implements SocketConnection {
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

  get readyState(): number {
    return this.#socket.readyState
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

  // A pong arrives after all messages that were sent before the ping.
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
    pictureServiceIos: address,
    textFilter: address,
    supportSite: `${address}/support`,
  }
}

/** Compiled scripts by their code or its checksum. */
const scripts = new Map<string, Script>()

// All clients share the compiled scripts, because compiling takes longer than running them.
function gameScript(code: string, name: string, key = code): Script {
  let script = scripts.get(key)
  if (!script) {
    script = new Script(code, { filename: name })
    scripts.set(key, script)
  }
  return script
}
