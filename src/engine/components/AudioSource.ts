import type { AudioClip } from "../assets/Asset"
import { registerComponent, withValues } from "../Component"
import { platform } from "../platform"

interface AudioSourceValues {
  clip: AudioClip | null
  /** From 0 to 1. */
  volume: number
  loop: boolean
}

/** Plays clips on the device. Browsers allow sound only after the first tap; until then looping clips wait. */
export interface Speaker {
  play(clip: AudioClip, volume: number, loop: boolean): Voice
}

interface Voice {
  setVolume(volume: number): void
  stop(): void
}

/** Plays a clip, and any number of short sounds at the same time. */
export class AudioSource extends withValues<AudioSourceValues>({ clip: null, volume: 1, loop: false }) {
  /** The device's speaker. Null when headless: clips then take their time in silence. */
  static speaker: Speaker | null = null
  #voice: Voice | null = null
  #endsAt = 0

  get playing(): boolean {
    return platform.now() < this.#endsAt
  }

  /** Plays `clip` from the beginning. */
  play(): void {
    this.stop()
    const { clip, loop, volume } = this
    if (!clip) return
    this.#endsAt = loop ? Number.POSITIVE_INFINITY : platform.now() + clip.duration * 1000
    this.#voice = AudioSource.speaker?.play(clip, volume, loop) ?? null
  }

  stop(): void {
    this.#endsAt = 0
    this.#voice?.stop()
    this.#voice = null
  }

  playOneShot(clip: AudioClip, volume = 1): void {
    AudioSource.speaker?.play(clip, volume * this.volume, false)
  }

  override changed(): void {
    super.changed()
    this.#voice?.setVolume(this.volume)
  }

  override onDisable(): void {
    this.stop()
  }
}

declare module "../Component" {
  interface ComponentNames {
    AudioSource: AudioSource
  }
}
registerComponent("AudioSource", AudioSource)
