import { FixMath } from "../../base/FixMath"
import { getOrAdd } from "../../base/getOrAdd"
import { printLogErr, printLogException } from "../../base/log"
import { AudioSource } from "../../engine/components/AudioSource"
import { FrameEvent, frame } from "../../engine/frame"
import { Node } from "../../engine/Node"
import { platform } from "../../engine/platform"
import { findInScene } from "../../engine/scene"
import { AssetPool } from "../pool/AssetPool"
import { type AudioChannel, AudioClipAsset } from "./AudioClipAsset"

declare global {
  var audioMgr: AudioMgr
}

/** Data that limits how often a sound is played. */
interface SoundPlayInfo {
  /** The frame of the last request. */
  frame: number
  /** The number of instances that are playing, plus 1. */
  num: number
  /** The time at which the sound was last played, in milliseconds of `platform.now`. */
  time?: number
}

const MUSIC = "audio/music/"
/** Minimum number of frames between two requests of the same sound. Earlier requests are ignored. */
const MIN_FRAMES = 5

/** Plays music, sounds and the tutorial's voice, each on its own audio source. */
export class AudioMgr {
  musicSource: AudioSource | null = null
  soundSource: AudioSource | null = null
  guideSoundSource: AudioSource | null = null
  soundVolume = 1
  musicVolume = 1
  /** Sounds that are playing or loading. */
  readonly clips: AudioClipAsset[] = []
  readonly soundInfos = new Map<string, SoundPlayInfo>()
  curMusic: AudioClipAsset | null = null
  curGuideMusic: AudioClipAsset | null = null
  /** Names of music by owner. The last one plays, and has interrupted the others. */
  readonly #music = new Map<object, string>()
  #pool: AssetPool<AudioClipAsset> | null = null

  init(): void {
    this.#pool = new AssetPool(AudioClipAsset, 8000)
    this.musicSource = sourceOf("Music")
    this.soundSource = sourceOf("Sound")
    this.guideSoundSource = sourceOf("GuideSound")
    this.musicSource.volume = this.musicVolume
    frame.on(FrameEvent.AfterDraw, this.update, this)
  }

  get soundValue(): number {
    return this.soundVolume
  }

  setMusicVolume(volume: number): void {
    this.musicVolume = FixMath.clamp01(volume)
    if (this.musicSource) this.musicSource.volume = this.musicVolume
  }

  /** Sets the volume of sounds. At 0, sounds aren't loaded. */
  setSoundVolume(volume: number): void {
    this.soundVolume = volume
  }

  /**
   * Plays music in a loop. An owner's music interrupts the current one until `endMusic`. Without an owner, it replaces
   * all music. `interrupts`: false only changes the music that the owner already has, which may itself be interrupted.
   */
  playMusic(name: string, owner: object = this, interrupts = true): void {
    if (owner === this) this.#music.clear()
    if (interrupts) this.#music.delete(owner)
    this.#music.set(owner, name)
    this.#playLast(owner === this)
  }

  /** Ends an owner's music. If it was playing, the music that it has interrupted continues. */
  endMusic(owner: object): void {
    if (this.#music.delete(owner)) this.#playLast()
  }

  /** Does nothing. Platforms that fade the music themselves replace it. */
  stopMusic(): void {}

  /**
   * Restarts the music on a new audio source. Some devices stop the previous source while the game
   * is in the background.
   */
  replayMusic(): void {
    if (!this.#pool || !this.musicSource) return
    try {
      this.curMusic?.free()
      this.curMusic = null
      this.#pool.clearPool()
      this.musicSource.node.destroy()
      const node = new Node("Music")
      findInScene("Launch")!.addChild(node)
      this.musicSource = node.add(AudioSource)
      this.musicSource.volume = this.musicVolume
      this.#playLast()
    } catch (error) {
      printLogException(error, "replay music")
    }
  }

  playGuideSound(name: string): void {
    if (!this.guideSoundSource) {
      printLogErr("AudioManager not inited!")
      return
    }
    this.curGuideMusic?.free()
    this.curGuideMusic = this.#replace(name, "guide", this.guideSoundSource)
  }

  stopGuideSound(): void {
    this.curGuideMusic?.free()
    this.curGuideMusic = null
    if (this.guideSoundSource) silence(this.guideSoundSource)
  }

  playSound(name: string): void {
    this.#playSound(name, 0, 0)
  }

  /** Plays a sound of the table `Sound`, with the limits of its row. */
  playSoundById(id: number): void {
    if (this.soundVolume <= 0) return
    const row = configSound.getDataByKey(id)
    if (row) this.#playSound(row.path, row.cd, row.max)
    else printLogErr("no sound", id)
  }

  /** Runs after each drawn frame. */
  update(): void {
    const { clips, soundInfos } = this
    for (let i = clips.length - 1; i >= 0; i--) {
      const item = clips[i]!
      item.update(frame.dt)
      if (!item.isDestroy) continue
      clips.splice(i, 1)
      const info = soundInfos.get(item.name)
      if (info && --info.num <= 0) soundInfos.delete(item.name)
    }
  }

  /** Music that is already playing only starts again with `restarts`. */
  #playLast(restarts = false): void {
    if (!this.musicSource) {
      printLogErr("AudioManager not inited!")
      return
    }
    const name = [...this.#music.values()].at(-1) ?? "battle"
    if (!restarts && this.curMusic?.url === MUSIC + name) return
    this.curMusic?.free()
    this.musicSource.loop = true
    this.curMusic = this.#replace(name, "music", this.musicSource)
  }

  /** Replaces the sound of a source that plays one sound at a time. */
  #replace(name: string, channel: AudioChannel, source: AudioSource): AudioClipAsset {
    silence(source)
    const item = this.#pool!.alloc(MUSIC + name, 1, 5000)
    item.channel = channel
    item.loadSync()
    return item
  }

  /** `cd` is the minimum interval in milliseconds, `max` the number of simultaneous instances. 0 sets no limit. */
  #playSound(name: string, cd: number, max: number): void {
    if (this.soundVolume <= 0) return
    if (!this.#pool) {
      printLogErr("AudioManager not inited!")
      return
    }
    const info = getOrAdd(this.soundInfos, name, () => ({ frame: 0, num: 1 }))
    if (frame.count - info.frame < MIN_FRAMES) return
    info.frame = frame.count
    const now = platform.now()
    if (cd > 0 && info.time !== undefined && now - info.time < cd) return
    if (max > 0 && info.num > max) return
    info.num++
    info.time = now
    const item = this.#pool.alloc(`audio/sound/${name}`, 5, 5000)
    item.channel = "sound"
    item.name = name
    item.loadSync()
    this.clips.push(item)
  }
}

function sourceOf(name: string): AudioSource {
  return findInScene(`Launch/${name}`)!.get(AudioSource)!
}

function silence(source: AudioSource): void {
  source.stop()
  source.clip = null
}
