import type { AudioClip } from "../../engine/assets/Asset"
import { LoadState, PooledAsset } from "../pool/PooledAsset"

/** The audio source that plays a clip. */
export type AudioChannel = "sound" | "music" | "guide"

/** A clip that is being played. Pooling keeps frequent sounds loaded. */
export class AudioClipAsset extends PooledAsset<"audio"> {
  protected readonly kind = "audio"
  channel: AudioChannel = "sound"
  /** The name of the sound, for its limits. */
  name = ""
  clip: AudioClip | null = null
  /** Remaining play time of a sound in seconds; −1 if it isn't playing. */
  #time = -1

  cacheUse(): void {
    this.#time = -1
  }

  /** Plays the clip as soon as it has loaded. */
  override loadSync(): boolean {
    if (this.clip) this.#play(this.clip)
    return super.loadSync()
  }

  update(dt: number): void {
    if (this.#time === -1) return
    if (this.#time <= 0) this.free()
    else this.#time = Math.max(this.#time - dt, 0)
  }

  protected override onLoad(clip: AudioClip): void {
    this.clip = clip
    this.#play(clip)
  }

  protected override onLoadFail(): void {
    this.#time = 0
    // The next use of this object loads the clip again.
    this.loadState = LoadState.Not
  }

  #play(clip: AudioClip): void {
    if (this.channel === "sound") {
      this.#time = clip.duration
      audioMgr.soundSource!.playOneShot(clip, audioMgr.soundVolume)
      return
    }
    const source = this.channel === "music" ? audioMgr.musicSource! : audioMgr.guideSoundSource!
    source.clip = clip
    if (!source.playing) source.play()
  }
}
