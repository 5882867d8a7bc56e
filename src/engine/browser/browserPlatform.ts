import { printLogErr } from "../../base/log"
import { memoryFolder } from "../memoryFolder"
import type { HttpAnswer, HttpCall, HttpRequest, Platform, SocketEvents, SocketLine } from "../platform"
import { setPlatform } from "../platform"
import { loadScripts } from "./loadScripts"
import { pageStorage } from "./pageStorage"

/** The time of the last renewal, in the page's address: what a cache keeps under the old one isn't asked for. */
const RENEWED = "renewed"
/** Milliseconds. */
const RENEWAL_PAUSE = 600_000

/** The program's outside in a web page. Importing it sets it, before any other module can ask. */
const browserPlatform: Platform = {
  os: "web",
  osVersion: /(?:Android|OS X|iPhone OS|Windows NT) ([\d._]+)/.exec(navigator.userAgent)?.[1] ?? "",
  hasScreen: true,
  // An iPad says it were a Mac, which has no touch screen.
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

  storage: pageStorage(() => localStorage),
  files: memoryFolder(),

  manifest: document.querySelector<HTMLLinkElement>("#manifest")?.href,
  renewPage() {
    const address = new URL(location.href)
    if (Date.now() - Number(address.searchParams.get(RENEWED)) < RENEWAL_PAUSE) return false
    address.searchParams.set(RENEWED, `${Date.now()}`)
    location.replace(address)
    return true
  },

  runScript(code, name) {
    // A script's text, unlike its address, runs before the next line here.
    const script = document.createElement("script")
    script.textContent = `${code}\n//# sourceURL=${name}`
    document.head.append(script)
    script.remove()
  },
  loadScripts,
  restart: () => location.reload(),
  exit() {
    window.close()
    // Only windows that a script opened can be closed.
    location.replace("about:blank")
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

function request(
  { url, method = "GET", body, timeoutMs = 5000, binary }: HttpRequest,
  done: (answer: HttpAnswer) => void,
): HttpCall {
  const call = new XMLHttpRequest()
  try {
    call.open(method, url)
  } catch (error) {
    printLogErr("no address to ask:", error)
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
  call.onload = () => done(binary ? new BinaryAnswer(call) : { status: call.status, text: call.responseText })
  call.ontimeout = () => done({ status: 0, text: "", failure: "timeout" })
  call.onerror = () => done({ status: 0, text: "", failure: "network" })
  call.send(body)
  return call
}

class BinaryAnswer implements HttpAnswer {
  readonly status: number
  readonly bytes: Uint8Array<ArrayBuffer>

  constructor({ status, response }: XMLHttpRequest) {
    this.status = status
    this.bytes = new Uint8Array(response as ArrayBuffer)
  }

  /** Only read when someone wants it. */
  get text(): string {
    return new TextDecoder().decode(this.bytes)
  }
}

function openSocket(url: string, events: SocketEvents): SocketLine {
  const socket = new WebSocket(url)
  socket.binaryType = "arraybuffer"
  socket.onopen = () => events.onOpen()
  socket.onmessage = ({ data }) => events.onFrame(data)
  socket.onerror = () => events.onError()
  socket.onclose = ({ code, reason, wasClean }) => events.onClose(code, reason, wasClean)
  return {
    send: frame => socket.send(frame),
    close: (code, reason) => socket.close(code, reason),
  }
}
