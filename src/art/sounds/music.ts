import { hash, pick } from "../names"
import { type Instrument, instruments, type Note } from "./synth"

/** Eight bars that go round, made from a name: soft enough to hear for an hour. */
export interface Tune {
  notes: Note[]
  seconds: number
}

interface Mood {
  /** Beats a minute. */
  pace: number
  /** Half-tones above the middle C. */
  key: number
  scale: readonly number[]
  /** A step of the scale for each bar. */
  chords: readonly number[]
  lead: Instrument
  /** How much there is to hear of what keeps time, 0 to 1. */
  drums: number
}

const major = [0, 2, 4, 5, 7, 9, 11]
const minor = [0, 2, 3, 5, 7, 8, 10]
const dorian = [0, 2, 3, 5, 7, 9, 10]
const { marimba, pluck, glass, flute, bell, pad, bass, brush, thud } = instruments

const mood = (
  pace: number,
  key: number,
  scale: readonly number[],
  chords: string,
  lead: Instrument,
  drums = 0.5,
): Mood => ({
  ...{ pace, key, scale, lead, drums, chords: [...chords].map(step => Number(step) - 1) },
})

const moods: [RegExp, Mood][] = [
  [/boss|final/, mood(132, -3, minor, "11664455", marimba, 1)],
  [/battle|fight|zhandou|war/, mood(116, -3, dorian, "11774455", marimba, 0.9)],
  [/hunli|yanhui|wedding|love/, mood(96, 5, major, "15634125", flute, 0.3)],
  [/zhuangyuan|farm|toucai/, mood(104, 0, major, "11445514", pluck, 0.6)],
  [/dafuweng|fhj|zhuanpan|activity|huodong|zhongqiu/, mood(112, 2, major, "16251645", marimba, 0.7)],
  [/jiazu|guild|town|home/, mood(92, -2, major, "14156254", pluck, 0.4)],
  [/xiaotou|nizhuan|thief|sneak/, mood(108, -5, dorian, "11441155", pluck, 0.6)],
  [/load|login|title/, mood(84, 0, major, "16451645", glass, 0.15)],
  [/forest|senlin|night/, mood(80, 2, dorian, "14741454", flute, 0.2)],
]

function moodOf(name: string): Mood {
  const known = moods.find(([words]) => words.test(name))
  if (known) return known[1]
  const seed = hash(name)
  return mood(
    84 + (seed % 6) * 5,
    ((seed >>> 4) % 7) - 3,
    pick([major, major, dorian], seed >>> 7),
    pick(["15634145", "16451425", "14526415", "13641445"], seed >>> 9),
    pick([marimba, pluck, glass, flute], seed >>> 12),
    0.4,
  )
}

const bars = 8

export function tuneSeconds(name: string): number {
  return (bars * 4 * 60) / moodOf(name.toLowerCase()).pace
}

export function tune(name: string): Tune {
  const text = name.toLowerCase()
  const { pace, key, scale, chords, lead, drums } = moodOf(text)
  const beat = 60 / pace
  const notes: Note[] = []
  let seed = hash(text) || 1
  const chance = () => {
    seed = Math.imul(seed ^ (seed >>> 15), 2246822519) + 0x9e3779b9
    return (seed >>> 8) / 0x1000000
  }
  const pitchOf = (step: number) => key + scale[((step % 7) + 7) % 7]! + Math.floor(step / 7) * 12
  const add = (instrument: Instrument, at: number, beats: number, pitch: number, volume: number) =>
    notes.push({ instrument, at: at * beat, seconds: beats * beat, pitch, volume })

  /** A phrase is heard, answered, heard again and led home, as in a song. */
  const rhythms = ["1 1 2", "1.5 0.5 2", "1 0.5 0.5 2", "2 1 1", "0.5 0.5 1 2"]
  const phrase = [pick(rhythms, seed >>> 3), pick(rhythms, seed >>> 6)]
  const steps = Array.from({ length: 10 }, () => Math.round(chance() * 4 - 2))
  let step = 9

  for (let bar = 0; bar < bars; bar++) {
    const root = chords[bar]!
    const start = bar * 4
    for (const third of [0, 2, 4]) add(pad, start, 4.2, pitchOf(root + third), 0.035)
    add(bass, start, 1.8, pitchOf(root) - 24, 0.16)
    add(bass, start + 2, 1.8, pitchOf(root + (bar % 2 ? 4 : 0)) - 24, 0.12)
    for (let half = 0; half < 8; half++)
      if (half % 2 || half === 4) add(pluck, start + half / 2, 0.9, pitchOf(root + [0, 2, 4, 2][half % 4]!), 0.045)
    for (let half = 0; half < 8 && drums; half++) {
      if (half % 4 === 2) add(brush, start + half / 2, 0.3, 0, 0.06 * drums)
      else if (half % 2) add(brush, start + half / 2, 0.12, 0, 0.03 * drums)
      if (half % 4 === 0 && drums > 0.5) add(thud, start + half / 2, 0.35, -14, 0.14 * drums)
    }
    let at = 0
    for (const [i, length] of phrase[bar % 2]!.split(" ").map(Number).entries()) {
      step += steps[(i + (bar % 4 < 2 ? 0 : 3)) % steps.length]!
      step = Math.max(5, Math.min(13, step))
      // On the beat it belongs to the chord, and the last bar ends on the first tone.
      const fits = [root, root + 2, root + 4].flatMap(tone => [tone, tone + 7, tone + 14])
      if (at % 2 === 0)
        step = fits.reduce((best, tone) => (Math.abs(tone - step) < Math.abs(best - step) ? tone : best))
      if (bar === bars - 1 && at >= 2) step = 7
      add(lead, start + at, length * 1.3, pitchOf(step), lead === flute ? 0.055 : 0.1)
      at += length
    }
    if (bar % 4 === 3) add(bell, start + 3, 2, pitchOf(root + 14), 0.03)
  }
  return { notes, seconds: bars * 4 * beat }
}
