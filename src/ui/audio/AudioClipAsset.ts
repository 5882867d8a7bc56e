import type { AudioClip } from "../../engine/assets/Asset"
import { LoadState, PooledAsset } from "../pool/PooledAsset"

/** What an item was asked for, and on which of the three sources it is heard. */
export type Heard = "sound" | "music" | "guide"

/** One playing of a clip. The pool keeps it, so that a sound played often is loaded once. */
export class AudioClipAsset extends PooledAsset<"audio"> {
  protected readonly kind = "audio"
  heard: Heard = "sound"
  /** The name by which a sound's limits are counted. */
  name = ""
  clip: AudioClip | null = null
  /** Seconds that a sound still plays; −1 while it doesn't. */
  #time = -1

  cacheUse(): void {
    this.#time = -1
  }

  /** Plays as soon as the clip is there. */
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
    // Whoever gets the item next tries again.
    this.loadState = LoadState.Not
  }

  #play(clip: AudioClip): void {
    if (this.heard === "sound") {
      this.#time = clip.duration
      audioMgr.soundSource!.playOneShot(clip, audioMgr.soundVolume)
      return
    }
    const source = this.heard === "music" ? audioMgr.musicSource! : audioMgr.guideSoundSource!
    source.clip = clip
    if (!source.playing) source.play()
  }
}
