import { Texts } from "../../../../../build/generated/texts"
import { LoginEventDefine } from "../../../../net/login/LoginEventDefine"
import { SdkEventDefine } from "../../../../net/sdk/SdkEventDefine"
import { tip } from "../../../../ui/text/tip"
import type { Channel } from "../ChatDefine"

/** Speech that is on its way to the publisher's store, and to whom it goes once it is there. */
export interface Recording {
  channel: Channel
  partner: number
  seconds: number
  /** Nobody is to hear it. */
  isDropped?: boolean
}

/** Seconds after which no answer is expected any more. */
const PATIENCE = 30

/**
 * Recordings in the order in which they ended: each answer of the store, good or bad, belongs to the oldest. They are
 * waited for whether the chat is open or not.
 */
export class Recordings {
  /** Is handed what may be sent. */
  onStored: ((recording: Recording, code: string, text: string) => void) | null = null
  #waiting: Recording[] = []
  /** The recording that was spoken last, once it has ended. */
  #newest: Recording | undefined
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
    const own = { ...recording }
    this.#newest = own
    this.#waiting.push(own)
    normalTimer.start(PATIENCE, 1, () => this.#giveUp(own))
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

  #giveUp(recording: Recording): void {
    if (!this.#waiting.includes(recording)) return
    this.#waiting = this.#waiting.filter(other => other !== recording)
    if (!recording.isDropped) tip(Texts.VoiceNotSent)
  }

  #onAnswer(code: string, text: string): void {
    const recording = this.#waiting.shift()
    if (!recording || recording.isDropped) return
    if (code) this.onStored?.(recording, code, text)
    else tip(Texts.VoiceNotSent)
  }
}
