import type { AudioClip } from "./Asset"
import { registerComponent, withValues } from "./Component"

export interface AudioSourceValues {
  clip: AudioClip | null
  volume: number
  loop: boolean
}

/** Plays one clip, and any number of others over it. */
export class AudioSource extends withValues<AudioSourceValues>({ clip: null, volume: 1, loop: false }) {
  get playing(): boolean {
    return false
  }

  /** Plays its clip from the beginning. */
  play(): void {}

  stop(): void {}

  playOneShot(_clip: AudioClip, _volume = 1): void {}
}

declare module "./Component" {
  interface ComponentNames {
    AudioSource: AudioSource
  }
}
registerComponent("AudioSource", AudioSource)
