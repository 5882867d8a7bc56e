/**
 * Access to everything outside the program. There is an implementation for browsers and one for Node.js; tests wrap the
 * latter to control its clocks.
 */
export interface Platform {
  readonly os: "android" | "ios" | "windows" | "macos" | "web"
  readonly osVersion: string
  /** False when headless: nothing is drawn or played. */
  readonly hasScreen: boolean
  readonly userAgent: string
  /** The device's language as a tag: "en-GB". */
  readonly language: string
  /** Type of the connection, such as "wifi" or "cellular", if the device reports it. */
  readonly network?: string

  /** Milliseconds since the program started. */
  now(): number
  /** Milliseconds since 1970, by the device's clock. */
  date(): number
  /** Minutes from local time to UTC, as `Date.getTimezoneOffset` returns them, now or at a time in milliseconds. */
  timeZoneOffset(at?: number): number
  setTimer(callback: () => void, ms: number): number
  clearTimer(id: number): void
  /** Calls back once, before the next frame is shown. */
  requestFrame(callback: () => void): void

  http(request: HttpRequest, done: (answer: HttpAnswer) => void): HttpCall
  openSocket(url: string, events: SocketEvents): SocketConnection

  readonly storage: TextStorage
  readonly files: FileFolder

  /** Address of the manifest that the page was built with. Without a page it is a file of the app. */
  readonly manifest?: string
  /**
   * Reloads the page, bypassing all caches. Returns false without a reload if this has been done recently: the host has
   * no newer page. Undefined outside a page.
   */
  renewPage?(): boolean

  /** Runs the code of a script. Its checksum must have been verified. */
  runScript(code: string, name: string): void
  /**
   * Downloads scripts and runs them in order if all of them have arrived and match their checksums. The browser can
   * compile and cache them. Returns false if one couldn't be loaded. Undefined outside a page.
   */
  loadScripts?(scripts: readonly ScriptAddress[]): Promise<boolean>
  /** Restarts the program with the same storage. */
  restart(): void
  exit(): void
  openUrl(url: string): void
  /** Offers a file to the player as a download. Undefined where `files` is a folder of the player's device. */
  download?(name: string, file: Uint8Array<ArrayBuffer>): void
}

export interface ScriptAddress {
  url: string
  /** In hexadecimal digits. */
  sha256: string
}

export interface HttpRequest {
  url: string
  method?: "GET" | "POST"
  /** Sent unchanged. */
  body?: string
  /** Default: 5000. For binary responses this limits the pause between two chunks, else the whole request. */
  timeoutMs?: number
  binary?: boolean
}

/** `status` is 0 if there was no response; then `failure` has the reason. */
export interface HttpAnswer {
  status: number
  text: string
  bytes?: Uint8Array<ArrayBuffer>
  failure?: "timeout" | "network"
}

export interface HttpCall {
  abort(): void
}

export interface SocketEvents {
  onOpen(): void
  onFrame(frame: ArrayBuffer | string): void
  onError(): void
  onClose(code: number, reason: string, wasClean: boolean): void
}

export interface SocketConnection {
  /** As in the browser's `WebSocket`: 3 is closed. */
  readonly readyState: number
  send(frame: ArrayBuffer): void
  close(code?: number, reason?: string): void
}

/** Persistent texts. */
export interface TextStorage {
  get(key: string): string | null
  set(key: string, value: string): void
  remove(key: string): void
  /** Returns false if some texts are only kept until the program ends. Undefined if that can't happen. */
  lasts?(): boolean
}

/** The writable folder of the app. In browsers it is kept until the page closes. */
export interface FileFolder {
  exists(path: string): boolean
  write(path: string, content: string | Uint8Array): void
  read(path: string): Uint8Array<ArrayBuffer> | null
  remove(path: string): void
}

export let platform: Platform

export function setPlatform(value: Platform): void {
  platform = value
}
