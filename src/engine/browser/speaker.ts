import { printLogErr, printLogWarn } from "../../base/log"
import type { AudioClip, SampleGenerator } from "../assets/Asset"
import type { Speaker } from "../components/AudioSource"
import { downloader } from "../Downloader"
import { FrameEvent, frame } from "../frame"

/** Sample rate of generated clips, in Hz. */
const rate = 44_100
/** Time budget for generating a clip without a pause, in milliseconds. */
const GENERATION_BUDGET = 4
/** Duration of a change of volume, in seconds. A sudden change causes a click. */
const FADE = 0.1
/** Total duration of the clips that stay in memory besides the last one played, in seconds. */
const CACHED_SECONDS = 120

interface Sound {
  buffer: Promise<AudioBuffer>
  /** 0 until the clip is loaded. */
  seconds: number
}

/**
 * Plays clips with Web Audio. Browsers allow sound only after the first touch: until then music waits, and sound
 * effects are dropped.
 */
export function pageSpeaker(): Speaker {
  let audio: AudioContext | null = null
  /** The least recently played clips first. */
  const sounds = new Map<AudioClip, Sound>()
  const awake = new Promise<AudioContext>(resolve => {
    const wake = () => {
      audio ??= new AudioContext()
      resume(audio)
      resolve(audio)
    }
    for (const event of ["pointerup", "keydown"]) window.addEventListener(event, wake)
  })
  frame.on(FrameEvent.Hide, () => void audio?.suspend())
  frame.on(FrameEvent.Show, () => resume(audio))

  const bufferOf = (audio: AudioContext, clip: AudioClip): Promise<AudioBuffer> => {
    const sound = sounds.get(clip) ?? { buffer: read(audio, clip), seconds: 0 }
    sounds.delete(clip)
    sounds.set(clip, sound)
    if (!sound.seconds)
      sound.buffer.then(
        ({ duration }) => {
          sound.seconds = duration
          removeOldest(sounds)
        },
        // Retry failed downloads when the clip is next played.
        () => sounds.delete(clip),
      )
    return sound.buffer
  }

  return {
    play(clip, volume, loop) {
      let stop: (() => void) | null = null
      let gain: GainNode | null = null
      let stopped = !loop && audio?.state !== "running"
      const start = async () => {
        const audio = await awake
        const buffer = stopped ? null : await bufferOf(audio, clip)
        if (stopped) return
        gain = new GainNode(audio, { gain: volume })
        const source = new AudioBufferSourceNode(audio, { buffer, loop })
        source.connect(gain).connect(audio.destination)
        source.onended = () => gain?.disconnect()
        source.start()
        stop = () => {
          if (gain) fade(gain, 0)
          source.stop(audio.currentTime + FADE)
        }
      }
      if (!stopped) start().catch((error: unknown) => printLogErr(`can't play ${clip.path}`, error))
      return {
        setVolume(value) {
          volume = value
          if (gain) fade(gain, value)
        },
        stop() {
          stopped = true
          stop?.()
        },
      }
    },
  }
}

function removeOldest(sounds: Map<AudioClip, Sound>): void {
  const others = [...sounds].slice(0, -1)
  let excess = others.reduce((sum, [, { seconds }]) => sum + seconds, -CACHED_SECONDS)
  for (const [clip, { seconds }] of others) {
    if (excess <= 0) return
    sounds.delete(clip)
    excess -= seconds
  }
}

/** Some systems refuse to resume sound, for example after a call. The next tap tries it again. */
function resume(audio: AudioContext | null): void {
  audio?.resume().catch((error: unknown) => printLogWarn("no sound until the next tap", error))
}

function fade({ gain, context }: GainNode, volume: number): void {
  // The volume approaches its target exponentially: after FADE less than 1 % of the difference is left.
  gain.setTargetAtTime(volume, context.currentTime, FADE / 5)
}

async function read(audio: AudioContext, { sound }: AudioClip): Promise<AudioBuffer> {
  // Copy the bytes, because decoding detaches their buffer.
  if ("url" in sound) return audio.decodeAudioData((await downloader.bytes(sound.url)).slice().buffer)
  const samples = await generate(sound.samples())
  const buffer = audio.createBuffer(1, Math.max(samples.length, 1), rate)
  buffer.copyToChannel(samples, 0)
  return buffer
}

/** Generates a clip in steps, so that the page stays responsive. */
async function generate(making: SampleGenerator): Promise<Float32Array<ArrayBuffer>> {
  for (;;) {
    const pause = performance.now() + GENERATION_BUDGET
    do {
      const { done, value } = making.next()
      if (done) return value
    } while (performance.now() < pause)
    await new Promise(resolve => setTimeout(resolve))
  }
}
