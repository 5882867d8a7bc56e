import { platform } from "../../../../engine/platform"
import { LoginEventDefine } from "../../../../net/login/LoginEventDefine"
import { SdkEventDefine } from "../../../../net/sdk/SdkEventDefine"
import type { Channel } from "../ChatDefine"

/** Speech that is on its way to the publisher's store, and to whom it goes once it is there. */
export interface Recording {
  channel: Channel
  partner: number
  seconds: number
  /** Nobody is to hear it. */
  isDropped?: boolean
}

interface Waiting extends Recording {
  endedAt: number
}

/** Milliseconds after which no answer is expected any more. */
const PATIENCE = 30_000

/**
 * Recordings in the order in which they ended: each answer of the store, good or bad, belongs to the oldest. They are
 * waited for whether the chat is open or not.
 */
export class Recordings {
  /** Is handed what may be sent. */
  onStored: ((recording: Recording, code: string, text: string) => void) | null = null
  #waiting: Waiting[] = []
  /** The recording that was spoken last, once it has ended. */
  #newest: Waiting | undefined
  #hasFailed = false

  constructor() {
    normalEvent.on(LoginEventDefine.BAIDUSPEECHTOTEXT_BACK, this.#onAnswer, this)
    normalEvent.on(SdkEventDefine.RecordingFailed, this.#onFailure, this)
  }

  /** The player begins to speak. */
  begin(): void {
    this.#newest = undefined
    this.#hasFailed = false
  }

  /** The player has spoken. */
  add(recording: Recording): void {
    if (this.#hasFailed) return
    this.#newest = { ...recording, endedAt: platform.now() }
    this.#waiting.push(this.#newest)
  }

  /** Whatever is under way is heard by nobody. */
  drop(): void {
    for (const recording of this.#waiting) recording.isDropped = true
  }

  /** No answer will come for the newest, whether the player still speaks or not. */
  #onFailure(): void {
    this.#hasFailed = true
    this.#waiting = this.#waiting.filter(recording => recording !== this.#newest)
  }

  #onAnswer(code: string, text: string): void {
    this.#waiting = this.#waiting.filter(({ endedAt }) => platform.now() - endedAt < PATIENCE)
    const recording = this.#waiting.shift()
    if (recording && !recording.isDropped && code) this.onStored?.(recording, code, text)
  }
}
