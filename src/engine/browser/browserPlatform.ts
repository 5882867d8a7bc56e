import { printLogErr, printLogWarn } from "../../base/log"
import { sha256 } from "../../base/sha256"
import { memoryFolder } from "../memoryFolder"
import type { HttpAnswer, HttpCall, HttpRequest, Platform, SocketConnection, SocketEvents } from "../platform"
import { setPlatform } from "../platform"
import { fetchFile } from "./fetchFile"
import { frameCookies } from "./frameCookies"
import { leavePage } from "./leavePage"
import { loadScripts } from "./loadScripts"
import { type KeyValueStorage, pageStorage } from "./pageStorage"
import { tabStorage } from "./tabStorage"

/** Query parameter with the time of the last reload. It also bypasses caches. */
const RENEWED = "renewed"
/** Shortest time between two reloads, in milliseconds. */
const RENEWAL_PAUSE = 600_000
/**
 * Matches the address of a data file, with the first digits of its checksum. Pictures aren't checked, because some hosts
 * compress them again.
 */
const dataFile = /\.([\da-f]{12})\.(?:json|bin|manifest)$/

/**
 * The platform of web pages. Importing this file sets it, so import it before all other modules that use the platform.
 */
const browserPlatform: Platform = {
  os: "web",
  osVersion: /(?:Android|OS X|iPhone OS|Windows NT) ([\d._]+)/.exec(navigator.userAgent)?.[1] ?? "",
  hasScreen: true,
  // iPads identify themselves as Macs, but Macs have no touch screen.
  userAgent: navigator.maxTouchPoints > 1 ? navigator.userAgent.replace("Macintosh", "iPad") : navigator.userAgent,
  language: navigator.language,
  network: (navigator as { connection?: { type?: string } }).connection?.type,

  now: () => performance.now(),
  date: () => Date.now(),
  timeZoneOffset: at => (at === undefined ? new Date() : new Date(at)).getTimezoneOffset(),
  setTimer: (callback, ms) => window.setTimeout(callback, ms),
  clearTimer: id => window.clearTimeout(id),
  requestFrame: callback => void requestAnimationFrame(callback),

  http: request,
  openSocket,

  storage: pageStorage(openStorage()),
  files: memoryFolder(),

  manifest: document.querySelector<HTMLLinkElement>("#manifest")?.href,
  renewPage() {
    const address = new URL(location.href)
    // The last reload is in the future if the clock has been set back since.
    if (Math.abs(Date.now() - Number(address.searchParams.get(RENEWED))) < RENEWAL_PAUSE) return false
    address.searchParams.set(RENEWED, `${Date.now()}`)
    void leavePage(() => location.replace(address))
    return true
  },

  runScript(code, name) {
    // Inline scripts run synchronously, unlike scripts with an address.
    const script = document.createElement("script")
    script.textContent = `${code}\n//# sourceURL=${name}`
    document.head.append(script)
    script.remove()
  },
  loadScripts,
  restart: () => void leavePage(() => location.reload()),
  exit() {
    window.close()
    // Browsers only close windows that were opened by a script. In others the game starts again.
    browserPlatform.restart()
  },
  openUrl(url) {
    if (/^\s*(javascript|data|vbscript):/i.test(url)) printLogErr(`not opened: ${url}`)
    else window.open(url, "_blank", "noopener")
  },
  download(name, file) {
    const link = document.createElement("a")
    link.href = URL.createObjectURL(new Blob([file]))
    link.download = name
    link.click()
    URL.revokeObjectURL(link.href)
  },
}

setPlatform(browserPlatform)

/** Browsers can block `localStorage` in frames of other websites, such as games portals. */
function openStorage(): KeyValueStorage {
  let shared: Storage
  try {
    shared = localStorage
  } catch (error) {
    printLogWarn("localStorage is blocked, short texts are kept in cookies", error)
    return frameCookies()
  }
  try {
    return tabStorage(shared, sessionStorage)
  } catch (error) {
    // Portals that block all storage in their frames can provide their own `localStorage`.
    printLogWarn("sessionStorage is blocked, all tabs continue with the latest login", error)
    return shared
  }
}

function request(
  { url, method = "GET", body, timeoutMs = 5000, binary }: HttpRequest,
  done: (answer: HttpAnswer) => void,
): HttpCall {
  const call = new XMLHttpRequest()
  try {
    call.open(method, url)
  } catch (error) {
    printLogErr("invalid address:", error)
    const answer = setTimeout(() => done({ status: 0, text: "", failure: "network" }))
    return { abort: () => clearTimeout(answer) }
  }
  call.timeout = timeoutMs
  call.responseType = binary ? "arraybuffer" : "text"
  const begun = performance.now()
  if (binary)
    call.onprogress = () => {
      call.timeout = performance.now() - begun + timeoutMs
    }
  call.onload = () => {
    if (binary) answerIntact(url, new BinaryAnswer(call), done)
    else done({ status: call.status, text: call.responseText })
  }
  call.ontimeout = () => {
    removePreload(url)
    done({ status: 0, text: "", failure: "timeout" })
  }
  call.onerror = () => done({ status: 0, text: "", failure: "network" })
  call.send(body)
  return call
}

/** Removes the page's preload of a file. While it waits for the server, browsers send no other request for the file. */
function removePreload(url: string): void {
  const { href } = new URL(url, document.baseURI)
  for (const link of document.querySelectorAll<HTMLLinkElement>("link[rel=preload]"))
    if (link.href === href) link.remove()
}

/** Passes an answer on. A data file that doesn't match its checksum is downloaded again first. */
function answerIntact(url: string, answer: BinaryAnswer, done: (answer: HttpAnswer) => void): void {
  const checksum = dataFile.exec(url)?.[1]
  if (answer.status !== 200 || !checksum || sha256(answer.bytes).startsWith(checksum)) {
    done(answer)
    return
  }
  fetchFile(url, "reload").then(
    renewed => done(new BinaryAnswer(renewed)),
    (error: unknown) => {
      printLogErr(url, error)
      done({ status: 0, text: "", failure: "network" })
    },
  )
}

class BinaryAnswer implements HttpAnswer {
  readonly status: number
  readonly bytes: Uint8Array<ArrayBuffer>

  constructor({ status, response }: Pick<XMLHttpRequest, "status" | "response">) {
    this.status = status
    this.bytes = new Uint8Array(response as ArrayBuffer)
  }

  /** Decoded only when it is read. */
  get text(): string {
    return new TextDecoder().decode(this.bytes)
  }
}

function openSocket(url: string, events: SocketEvents): SocketConnection {
  const socket = new WebSocket(url)
  socket.binaryType = "arraybuffer"
  socket.onopen = () => events.onOpen()
  socket.onmessage = ({ data }) => events.onFrame(data)
  socket.onerror = () => events.onError()
  socket.onclose = ({ code, reason, wasClean }) => events.onClose(code, reason, wasClean)
  return socket
}
