import { getOrAdd } from "../base/getOrAdd"
import { reportUncaught } from "./errors"
import { FrameEvent, frame } from "./frame"
import { type HttpAnswer, platform } from "./platform"

type Done = (answer: HttpAnswer) => void
/** Exactly one of the arguments is null. */
type OnRead<T> = (error: Error | null, made: T | null) => void

/** Longest pause without new data, in milliseconds. The whole transfer may take longer. */
const timeoutMs = 10_000
/** Number of retries after a timeout. */
const TIMEOUT_RETRIES = 2

/** Downloads files, with a limit on parallel transfers. Requests for the same file share one transfer. */
class Downloader {
  maxConcurrency = 6
  maxRequestsPerFrame = 6
  /** Number of retries after any other failure. */
  maxRetryCount = 0
  /** Returns the address for the next attempt after a failed download. The default keeps the address. */
  nextAddress = (url: string): string => url
  readonly #waiting: string[] = []
  readonly #listeners = new Map<string, Done[]>()
  readonly #prepared = new Map<string, Promise<HttpAnswer>>()
  #running = 0
  #startedThisFrame = 0

  constructor() {
    frame.on(FrameEvent.Begin, this.#beginFrame, this)
  }

  get(url: string, done: Done): void {
    const prepared = this.#prepared.get(url)
    if (prepared) {
      this.#prepared.delete(url)
      prepared.then(done).catch((error: unknown) => reportUncaught(error, "download"))
      return
    }
    const listeners = this.#listeners.get(url)
    if (listeners) {
      listeners.push(done)
      return
    }
    this.#listeners.set(url, [done])
    this.#waiting.push(url)
    this.#next()
  }

  /** Downloads a file in advance and keeps it for the next `get`. Returns false if the download failed. */
  async prepare(url: string): Promise<boolean> {
    const download = getOrAdd(this.#prepared, url, () => new Promise(done => this.get(url, done)))
    const hasLoaded = (await download).status === 200
    if (!hasLoaded) this.#prepared.delete(url)
    return hasLoaded
  }

  /** Returns the content of a file. Rejects if the download failed. */
  bytes(url: string): Promise<Uint8Array<ArrayBuffer>> {
    return new Promise((done, fail) => this.read(url, done, error => error && fail(error)))
  }

  /** Downloads a file and converts its content with `make`. */
  read<T>(url: string, make: (bytes: Uint8Array<ArrayBuffer>) => T, done: OnRead<T>): void {
    this.get(url, ({ status, bytes, failure }) => {
      let made: T | null = null
      let error: Error | null = null
      try {
        if (status !== 200 || !bytes) throw new Error(`${url}: ${failure ?? status}`)
        made = make(bytes)
      } catch (reason) {
        error = reason instanceof Error ? reason : new Error(String(reason))
      }
      done(error, made)
    })
  }

  #beginFrame(): void {
    this.#startedThisFrame = 0
    if (this.#waiting.length) this.#next()
  }

  #next(): void {
    while (
      this.#waiting.length &&
      this.#running < this.maxConcurrency &&
      this.#startedThisFrame < this.maxRequestsPerFrame
    ) {
      this.#running++
      this.#startedThisFrame++
      const url = this.#waiting.shift()!
      this.#fetch(url, url, 0)
    }
  }

  #fetch(url: string, place: string, retries: number): void {
    platform.http({ url: place, binary: true, timeoutMs }, answer => {
      if (answer.status !== 200) {
        const next = this.nextAddress(place)
        const mayRetry = retries < Math.max(this.maxRetryCount, answer.failure === "timeout" ? TIMEOUT_RETRIES : 0)
        if (mayRetry || next !== place) {
          this.#fetch(url, next, retries + 1)
          return
        }
      }
      this.#running--
      const listeners = this.#listeners.get(url)!
      this.#listeners.delete(url)
      this.#next()
      for (const done of listeners) done(answer)
    })
  }
}

export const downloader = new Downloader()
