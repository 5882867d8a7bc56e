import type { SampleGenerator } from "../../engine/assets/Asset"

/** Sample rate in Hz. */
const rate = 44_100

export interface Note {
  /** Start time in seconds. */
  at: number
  seconds: number
  /** In semitones above middle C. */
  pitch: number
  volume: number
  instrument: Instrument
}

/** Adds a note to `out`. `frequency` is in Hz, `left` is the maximum number of samples to write. */
export type Instrument = (out: Float32Array, start: number, left: number, frequency: number, volume: number) => void

/** Number of samples that are compressed per step. */
const samplesPerStep = 1 << 16

/**
 * Renders notes to samples, and yields after each note, because a whole tune takes longer than a frame. With `loop`,
 * notes that still sound at the end continue at the beginning. Otherwise they are cut off.
 */
export function* render(notes: readonly Note[], seconds: number, loop = false): SampleGenerator {
  const length = Math.round(seconds * rate)
  const tail = loop ? Math.round(1.5 * rate) : 0
  const out = new Float32Array(length + tail)
  for (const { at, seconds, pitch, volume, instrument } of notes) {
    const start = Math.round(at * rate)
    const frequency = 261.63 * 2 ** (pitch / 12)
    instrument(out, start, Math.min(Math.round(seconds * rate), out.length - start), frequency, volume)
    yield
  }
  for (let i = 0; i < tail; i++) out[i % length]! += out[length + i]!
  const samples = out.subarray(0, length)
  // Soft clipping: loud passages are compressed instead of cut off.
  for (let i = 0; i < length; i++) {
    samples[i] = Math.tanh(samples[i]!)
    if (i % samplesPerStep === 0) yield
  }
  return samples
}

const turn = 2 * Math.PI

/** A partial of a note: its frequency and level relative to the note, and how fast it fades. */
type Overtone = readonly [ratio: number, level: number, fade: number]

/** Struck or bowed instruments. Each sample follows from the last two, which is faster than computing a sine. */
const ringing =
  (tones: readonly Overtone[], attack = 0.003, release = 0.04): Instrument =>
  (out, start, left, frequency, volume) => {
    const rising = attack * rate
    const falling = Math.min(release * rate, left)
    for (const [ratio, level, fade] of tones) {
      const angle = (turn * frequency * ratio) / rate
      if (angle > 3) continue
      const keep = Math.exp(-fade / rate)
      const next = 2 * keep * Math.cos(angle)
      const after = keep * keep
      let last = -Math.sin(angle) / keep
      let now = 0
      for (let i = 0; i < left; i++) {
        const loud = i < rising ? i / rising : left - i < falling ? (left - i) / falling : 1
        out[start + i]! += now * loud * level * volume
        const upcoming = next * now - after * last
        last = now
        now = upcoming
      }
    }
  }

/** A tone that glides by `octaves` while it sounds. */
const gliding =
  (octaves: number, fade: number, edge = 0.2): Instrument =>
  (out, start, left, frequency, volume) => {
    let phase = 0
    for (let i = 0; i < left; i++) {
      const progress = i / left
      phase += (turn * frequency * 2 ** (octaves * progress)) / rate
      const loud = Math.min(1, i / 120) * Math.exp(-progress * fade) * Math.min(1, (1 - progress) * 12)
      out[start + i]! += (Math.sin(phase) + edge * Math.sin(phase * 2)) * loud * volume
    }
  }

/** Noise whose brightness goes from `from` to `to`: 0 is a dull rumble, 1 a bright hiss. */
const rustle =
  (from: number, to: number, attack: number, fade: number): Instrument =>
  (out, start, left, _frequency, volume) => {
    let low = 0
    let lower = 0
    // A fixed seed, so that a sound is the same every time.
    let seed = 22_222
    for (let i = 0; i < left; i++) {
      const progress = i / left
      seed = (Math.imul(seed, 1_103_515_245) + 12_345) & 0x7fffffff
      const bright = from + (to - from) * progress
      low += (seed / 0x3fffffff - 1 - low) * (0.02 + bright * 0.6)
      lower += (low - lower) * (0.004 + bright * 0.12)
      const loud = Math.min(1, progress / attack) * Math.exp(-progress * fade) * Math.min(1, (1 - progress) * 8)
      out[start + i]! += (low - lower) * loud * volume * 1.6
    }
  }

export const instruments = {
  /** Wooden bars, the main instrument of the interface. */
  marimba: ringing([
    [1, 1, 9],
    [4, 0.35, 34],
  ]),
  bell: ringing([
    [1, 0.8, 5],
    [2.76, 0.35, 8],
    [5.4, 0.2, 14],
  ]),
  glass: ringing([
    [1, 1, 7],
    [2.76, 0.25, 16],
  ]),
  pluck: ringing([
    [1, 1, 7],
    [2, 0.45, 12],
    [3, 0.2, 18],
  ]),
  flute: ringing(
    [
      [1, 1, 0.8],
      [2, 0.14, 1.2],
      [1.004, 0.25, 0.8],
    ],
    0.05,
    0.08,
  ),
  pad: ringing(
    [
      [1, 1, 0.1],
      [1.003, 0.6, 0.1],
      [2.001, 0.2, 0.1],
    ],
    0.35,
    0.5,
  ),
  bass: ringing(
    [
      [1, 1, 3],
      [2, 0.3, 7],
    ],
    0.008,
    0.06,
  ),
  horn: ringing(
    [
      [1, 1, 1.6],
      [2, 0.5, 2.4],
      [3, 0.3, 4],
      [4, 0.14, 6],
    ],
    0.03,
    0.08,
  ),
  thud: gliding(-1.6, 4.5),
  zap: gliding(-2.4, 3.5, 0.6),
  climb: gliding(1, 0.8),
  slide: gliding(-0.8, 1.2),
  paper: rustle(0.75, 0.4, 0.1, 4.5),
  snip: rustle(1, 0.8, 0.02, 9),
  whoosh: rustle(0.12, 0.75, 0.6, 1.2),
  gust: rustle(0.6, 0.08, 0.15, 2.5),
  rumble: rustle(0.12, 0.02, 0.02, 3.2),
  brush: rustle(0.9, 0.9, 0.05, 7),
} satisfies Record<string, Instrument>
