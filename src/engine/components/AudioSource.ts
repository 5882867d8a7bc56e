import type { AudioClip } from "../assets/Asset"
import { registerComponent, withValues } from "../Component"
import { platform } from "../platform"

interface AudioSourceValues {
  clip: AudioClip | null
  /** 0 to 1. */
  volume: number
  loop: boolean
}

/** What makes sounds heard. Where a page may not sound before the first tap, it begins with it. */
export interface Speaker {
  play(clip: AudioClip, volume: number, loop: boolean): Voice
}

interface Voice {
  setVolume(volume: number): void
  stop(): void
}

/** Plays one clip, and any number of others over it. */
export class AudioSource extends withValues<AudioSourceValues>({ clip: null, volume: 1, loop: false }) {
  /** Headless there is none, and everything takes its time in silence. */
  static speaker: Speaker | null = null
  #voice: Voice | null = null
  #endsAt = 0

  get playing(): boolean {
    return platform.now() < this.#endsAt
  }

  /** Plays its clip from the beginning. */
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
