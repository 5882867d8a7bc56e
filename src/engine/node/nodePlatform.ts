/*
 * Builds a `Platform` for programs without a screen from Node's own functions. Web addresses go to
 * `fetch`, all others are read from `appFolder`, and both ways report a failure as an answer
 * instead of a rejection. Texts and files reach the disk only if the options name a place for
 * them; otherwise they last as long as the process. Paths in `appFolder` and `folder` pass through
 * `pathIn`, which refuses those that lead out.
 */
import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from "node:fs"
import { readFile } from "node:fs/promises"
import { dirname, join, relative, resolve } from "node:path"
import { runInThisContext } from "node:vm"
import { WebSocket } from "ws"
import { memoryFolder } from "../memoryFolder"
import type {
  FileFolder,
  HttpAnswer,
  HttpRequest,
  Platform,
  SocketConnection,
  SocketEvents,
  TextStorage,
} from "../platform"

interface NodeOptions {
  /** Folder of the built client. Addresses without a host are files in it. */
  appFolder?: string
  /** File for the stored texts. Without it they are kept in memory, or in `storage`. */
  storageFile?: string
  /**
   * Takes precedence over `storageFile`.
   */
  storage?: TextStorage
  /** The app's writable folder. Without it files are kept in memory. */
  folder?: string
  runScript?: (code: string, name: string) => void
  restart?: () => void
  exit?: () => void
}

/** Returns the platform of headless programs. Tests replace the clocks: `{ ...nodePlatform({}), now }`. */
export function nodePlatform(options: NodeOptions = {}): Platform {
  return {
    os: "web",
    osVersion: process.version,
    hasScreen: false,
    userAgent: `node ${process.version}`,
    language: "en",

    now: () => performance.now(),
    date: () => Date.now(),
    timeZoneOffset: at => (at === undefined ? new Date() : new Date(at)).getTimezoneOffset(),
    // Node returns an object here. Its number also works with `clearTimeout`.
    setTimer: (callback, ms) => Number(setTimeout(callback, ms)),
    clearTimer: id => clearTimeout(id),
    requestFrame: callback => void setTimeout(callback, 16),

    http(request, done) {
      const stop = new AbortController()
      const isFile = !/^https?:/.test(request.url)
      const answer = isFile ? readAppFile(options.appFolder, request) : fetchAnswer(request, stop.signal)
      // After an abort `done` is never called, even if a file has been read in the meantime.
      void answer.then(result => {
        if (!stop.signal.aborted) done(result)
      })
      return { abort: () => stop.abort() }
    },
    openSocket,

    storage: options.storage ?? textStorage(options.storageFile),
    files: options.folder ? diskFolder(options.folder) : memoryFolder(),

    runScript: options.runScript ?? ((code, name) => void runInThisContext(code, name)),
    restart: options.restart ?? (() => process.exit(0)),
    exit: options.exit ?? (() => process.exit(0)),
    openUrl() {},
  }
}

async function fetchAnswer(request: HttpRequest, aborted: AbortSignal): Promise<HttpAnswer> {
  const { url, method = "GET", body, timeoutMs = 5000, binary } = request
  // Separate from the caller's signal, so that the `catch` can tell a timeout from other failures.
  const late = new AbortController()
  const timer = setTimeout(() => late.abort(), timeoutMs)
  try {
    const signal = AbortSignal.any([aborted, late.signal])
    const answer = await fetch(url, { method, signal, body })
    // The timer is still running while the text is read, so the limit covers the whole request.
    if (!binary) return { status: answer.status, text: await answer.text() }
    const parts: Uint8Array[] = []
    for await (const part of answer.body ?? []) {
      // Restarts the limit with each part, so a long download may go on as long as no pause
      // reaches `timeoutMs`.
      timer.refresh()
      parts.push(part)
    }
    // `Buffer.concat` may return a view into a larger shared buffer; the copy has one of its own.
    return { status: answer.status, text: "", bytes: new Uint8Array(Buffer.concat(parts)) }
  } catch {
    return { status: 0, text: "", failure: late.signal.aborted ? "timeout" : "network" }
  } finally {
    clearTimeout(timer)
  }
}

async function readAppFile(folder: string | undefined, { url, binary }: HttpRequest): Promise<HttpAnswer> {
  // Cuts off the query and the fragment: `voice/a.wav?v=1` reads `voice/a.wav`.
  const path = folder && pathIn(folder, url.replace(/[?#].*$/, ""))
  const content = path ? await readFile(path).catch(() => null) : null
  // An empty file still counts as found, since an empty buffer is truthy.
  if (!content) return { status: 404, text: "" }
  return binary ? { status: 200, text: "", bytes: new Uint8Array(content) } : { status: 200, text: `${content}` }
}

function openSocket(url: string, events: SocketEvents): SocketConnection {
  const socket = new WebSocket(url)
  // Otherwise `ws` would deliver binary frames as Node buffers.
  socket.binaryType = "arraybuffer"
  socket.onopen = () => events.onOpen()
  socket.onmessage = ({ data }) => events.onFrame(data as ArrayBuffer | string)
  socket.onerror = () => events.onError()
  socket.onclose = ({ code, reason, wasClean }) => events.onClose(code, reason, wasClean)
  return socket
}

/** Returns a storage for texts, in memory and optionally in a file. */
export function textStorage(file?: string): TextStorage {
  // The file holds a JSON array of key and value pairs, as `save` writes it. A missing file means
  // an empty storage.
  const texts = new Map<string, string>(file && existsSync(file) ? JSON.parse(readFileSync(file, "utf8")) : [])
  const save = () => {
    if (!file) return
    mkdirSync(dirname(file), { recursive: true })
    writeFileSync(file, JSON.stringify([...texts]))
  }
  return {
    get: key => texts.get(key) ?? null,
    set(key, value) {
      texts.set(key, value)
      save()
    },
    remove(key) {
      // Removing an unknown key doesn't write the file.
      if (texts.delete(key)) save()
    },
  }
}

function diskFolder(folder: string): FileFolder {
  const at = (path: string) => {
    const inside = pathIn(folder, path)
    if (!inside) throw new Error(`${path} is outside the app's folder`)
    return inside
  }
  return {
    exists: path => existsSync(at(path)),
    write(path, content) {
      mkdirSync(dirname(at(path)), { recursive: true })
      writeFileSync(at(path), content)
    },
    read: path => (existsSync(at(path)) ? new Uint8Array(readFileSync(at(path))) : null),
    // With `force`, a missing file is no error.
    remove: path => rmSync(at(path), { force: true }),
  }
}

/** Returns the absolute path of a file in a folder, or null if the path leads out of the folder. */
function pathIn(folder: string, path: string): string | null {
  // `join` keeps a path with a leading slash inside the folder, where `resolve` alone would take
  // it as absolute.
  const inside = resolve(join(folder, path))
  // For `../out.txt` the relative path starts with `..`, so the result is null.
  return relative(resolve(folder), inside).startsWith("..") ? null : inside
}
