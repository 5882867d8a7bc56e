import { reportUncaught } from "./errors"
import { FrameEvent, frame } from "./frame"
import { type HttpAnswer, platform } from "./platform"

type Done = (answer: HttpAnswer) => void
/** Exactly one of the two is null. */
type OnRead<T> = (error: Error | null, made: T | null) => void

/** Large files may take long on a slow line, but not stand still. */
const timeoutMs = 10_000
/** How often a file is asked for anew that stands still. */
const SILENT_RETRIES = 2

/** Fetches files, a few at a time. Whoever asks for a file on its way waits for the same transfer. */
class Downloader {
  maxConcurrency = 6
  maxRequestsPerFrame = 6
  /** How often a failed transfer is tried again. */
  maxRetryCount = 0
  /** Told of a file that couldn't be had; gives the address where it may lie by now, or the same. */
  elsewhere = (url: string): string => url
  readonly #waiting: string[] = []
  readonly #listeners = new Map<string, Done[]>()
  readonly #prepared = new Map<string, Promise<HttpAnswer>>()
  #running = 0
  #begun = 0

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

  /** Fetches a file ahead of its time and keeps it for whoever asks first. False when it can't be had. */
  async prepare(url: string): Promise<boolean> {
    const coming = this.#prepared.get(url) ?? new Promise<HttpAnswer>(done => this.get(url, done))
    this.#prepared.set(url, coming)
    const hasCome = (await coming).status === 200
    if (!hasCome) this.#prepared.delete(url)
    return hasCome
  }

  /** For those who can wait. Fails when the file can't be had. */
  bytes(url: string): Promise<Uint8Array<ArrayBuffer>> {
    return new Promise((done, fail) => this.read(url, done, error => error && fail(error)))
  }

  /** Fetches a file and makes something of its bytes. */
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
    this.#begun = 0
    if (this.#waiting.length) this.#next()
  }

  #next(): void {
    while (this.#waiting.length && this.#running < this.maxConcurrency && this.#begun < this.maxRequestsPerFrame) {
      this.#running++
      this.#begun++
      const url = this.#waiting.shift()!
      this.#fetch(url, url, 0)
    }
  }

  #fetch(url: string, place: string, retries: number): void {
    platform.http({ url: place, binary: true, timeoutMs }, answer => {
      if (answer.status !== 200) {
        const next = this.elsewhere(place)
        const mayRetry = retries < Math.max(this.maxRetryCount, answer.failure === "timeout" ? SILENT_RETRIES : 0)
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
