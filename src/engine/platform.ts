/**
 * Everything outside the program enters through this one object: one is written for the browser, one for Node.js, and
 * tests wrap theirs to drive the clocks.
 */
export interface Platform {
  readonly os: "android" | "ios" | "windows" | "macos" | "web"
  readonly osVersion: string
  /** False where nothing is drawn or heard. */
  readonly hasScreen: boolean
  readonly userAgent: string
  /** The device's language as a tag: "en-GB". */
  readonly language: string
  /** "wifi", "cellular" and the like, where the device tells. */
  readonly network?: string

  /** Milliseconds since the program started. */
  now(): number
  /** Milliseconds since 1970 by the device's clock. */
  date(): number
  /** Minutes that local time is behind UTC, as `Date.getTimezoneOffset` counts them; now, or at another moment in ms. */
  timeZoneOffset(at?: number): number
  setTimer(callback: () => void, ms: number): number
  clearTimer(id: number): void
  /** Asks for one call before the next picture, with the platform's own pace. */
  requestFrame(callback: () => void): void

  http(request: HttpRequest, done: (answer: HttpAnswer) => void): HttpCall
  openSocket(url: string, events: SocketEvents): SocketLine

  readonly storage: TextStorage
  readonly files: FileFolder

  /** Where the manifest lies that the page was made with. Without a page it lies beside the app. */
  readonly manifest?: string
  /**
   * Loads the page anew, past every cache. Answers false, and does nothing, when that has just been done: its host has no
   * other one. Missing outside a page.
   */
  renewPage?(): boolean

  /** Runs a downloaded and checked script in the page or realm. */
  runScript(code: string, name: string): void
  /**
   * Runs scripts from their addresses, in order and only together, if their checksums hold: a page compiles them while
   * they come, and keeps the result. Answers false when one can't be had. Missing outside a page.
   */
  loadScripts?(scripts: readonly ScriptAddress[]): Promise<boolean>
  /** Starts the script machine again from the first scene, on the same storage. */
  restart(): void
  exit(): void
  openUrl(url: string): void
  /** Gives the player a file to keep. Missing where `files` are the player's own. */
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
  /** Sent as it is. */
  body?: string
  /** 5,000 when not given. Of a binary answer it is the longest pause. */
  timeoutMs?: number
  binary?: boolean
}

/** `status` is 0 when nothing came back; then `failure` tells why. */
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

export interface SocketLine {
  send(frame: ArrayBuffer): void
  close(code?: number, reason?: string): void
}

/** Texts that survive a restart. */
export interface TextStorage {
  get(key: string): string | null
  set(key: string, value: string): void
  remove(key: string): void
  /** False where they are gone with this run after all. Missing where that can't be. */
  lasts?(): boolean
}

/** The app's own writable folder. In the browser it lives as long as the page. */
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
