import { Texts } from "../../../../../build/generated/texts"
import type { Channel } from "../../../../config/contract/chat"
import { LoginEventDefine } from "../../../../net/login/LoginEventDefine"
import { SdkEventDefine } from "../../../../net/sdk/SdkEventDefine"
import { tip } from "../../../../ui/text/tip"

/** A recording that is being uploaded, and the channel or partner that gets it. */
export interface Recording {
  channel: Channel
  partner: number
  seconds: number
  /** The recording is uploaded, but not sent. */
  isDiscarded?: boolean
}

/** Seconds after which an upload counts as failed. */
const UPLOAD_TIMEOUT = 30

/**
 * The queue of recordings that are being uploaded. Upload results have no id: each belongs to the oldest recording in
 * the queue. Results also arrive while the chat is closed.
 */
export class Recordings {
  /** Called for each uploaded recording that is to be sent. */
  onUploaded: ((recording: Recording, code: string, text: string) => void) | null = null
  #waiting: Recording[] = []
  /** The last recording, after it has ended. */
  #lastEnded: Recording | undefined
  #hasFailed = false

  constructor() {
    normalEvent.on(LoginEventDefine.BAIDUSPEECHTOTEXT_BACK, this.#onUploaded, this)
    normalEvent.on(SdkEventDefine.VoiceUploadFailed, this.#onUploadFailed, this)
    normalEvent.on(SdkEventDefine.RecordingFailed, this.#onFailure, this)
  }

  /** Call this when a recording starts. */
  begin(): void {
    this.#lastEnded = undefined
    this.#hasFailed = false
  }

  /** Call this when a recording has ended. */
  add(recording: Recording): void {
    if (this.#hasFailed) return
    const own = { ...recording }
    this.#lastEnded = own
    this.#waiting.push(own)
    normalTimer.start(UPLOAD_TIMEOUT, 1, () => this.#onTimeout(own))
  }

  /** Discards all recordings that are being uploaded. */
  discard(): void {
    for (const recording of this.#waiting) recording.isDiscarded = true
  }

  /** The current or last recording has failed: there will be no upload result for it. */
  #onFailure(): void {
    this.#hasFailed = true
    this.#waiting = this.#waiting.filter(recording => recording !== this.#lastEnded)
  }

  #onTimeout(recording: Recording): void {
    if (!this.#waiting.includes(recording)) return
    this.#waiting = this.#waiting.filter(other => other !== recording)
    if (!recording.isDiscarded) tip(Texts.VoiceNotSent)
  }

  #onUploaded(code: string, text: string): void {
    const recording = this.#waiting.shift()
    if (recording && !recording.isDiscarded) this.onUploaded?.(recording, code, text)
  }

  #onUploadFailed(): void {
    const recording = this.#waiting.shift()
    if (recording && !recording.isDiscarded) tip(Texts.VoiceNotSent)
  }
}
