import { LoginEventDefine } from "../../../../net/login/LoginEventDefine"
import type { Channel } from "../ChatDefine"

/** Speech that is on its way to the publisher's store, and to whom it goes once it is there. */
export interface Recording {
  channel: Channel
  partner: number
  seconds: number
  /** Nobody is to hear it. */
  isDropped?: boolean
}

/**
 * Recordings in the order in which they ended: each answer of the store, good or bad, belongs to the oldest. They are
 * waited for whether the chat is open or not.
 */
export class Recordings {
  /** Is handed what may be sent. */
  onStored: ((recording: Recording, code: string, text: string) => void) | null = null
  readonly #waiting: Recording[] = []

  constructor() {
    normalEvent.on(LoginEventDefine.BAIDUSPEECHTOTEXT_BACK, this.#onAnswer, this)
  }

  add(recording: Recording): void {
    this.#waiting.push(recording)
  }

  /** Whatever is under way is heard by nobody. */
  drop(): void {
    for (const recording of this.#waiting) recording.isDropped = true
  }

  #onAnswer(code: string, text: string): void {
    const recording = this.#waiting.shift()
    if (recording && !recording.isDropped && code) this.onStored?.(recording, code, text)
  }
}
