/*
 * Composes looping music from nothing but a name. `tune` gets a mood from words in the name, or
 * from its hash if no word is known, and `partsOf` turns that mood into variations.
 * `accompanimentOf` and `melodyOf` write each variation in beats and scale steps. `tune` then lays
 * the variations end to end and converts beats to seconds. `tuneSeconds` needs only the pace, so
 * the length is known without composing; both go through `moodOf`, which keeps them in agreement.
 */
import { hash, pick } from "../names"
import { type Instrument, instruments, type Note } from "./synth"

/** A looping tune, generated from its name. */
interface Tune {
  notes: Note[]
  seconds: number
}

export function tune(name: string): Tune {
  const text = name.toLowerCase()
  const mood = moodOf(text)
  const beat = 60 / mood.pace
  const notes = partsOf(mood, hash(text)).flatMap(({ mood, seed }, i) =>
    [...accompanimentOf(mood), ...melodyOf(mood, seed)].map(note => ({ ...note, at: note.at + i * bars * 4 })),
  )
  return {
    notes: notes.map(note => ({ ...note, at: note.at * beat, seconds: note.seconds * beat })),
    seconds: tuneSeconds(name),
  }
}

/** Returns a melody, a quieter one with the chords reordered, and the first one on another instrument. */
function partsOf(mood: Mood, seed: number): { mood: Mood; seed: number }[] {
  const lead = secondLeads.get(mood.lead) ?? flute
  // Swaps the two halves of the progression: roots written as 11664455 become 44551166.
  const chords = [...mood.chords.slice(bars / 2), ...mood.chords.slice(0, bars / 2)]
  return [
    { mood, seed },
    { mood: { ...mood, lead, chords, drums: mood.drums / 2 }, seed: hash(`${seed}`) },
    { mood: { ...mood, lead }, seed },
  ]
}

// Below, times are in beats, and pitches in steps of the scale above middle C.

function accompanimentOf({ key, scale, chords, drums }: Mood): Note[] {
  const notes: Note[] = []
  const add = (instrument: Instrument, at: number, seconds: number, pitch: number, volume: number) =>
    notes.push({ instrument, at, seconds, pitch, volume })
  const pitchOf = (step: number) => pitchIn(scale, key, step)
  for (const [bar, root] of chords.entries()) {
    const start = bar * 4
    for (const third of [0, 2, 4]) add(pad, start, 4.2, pitchOf(root + third), 0.035)
    add(bass, start, 1.8, pitchOf(root) - 24, 0.16)
    add(bass, start + 2, 1.8, pitchOf(root + (bar % 2 ? 4 : 0)) - 24, 0.12)
    // In the last bar this bell sounds one beat past the end of the part. At a pace of 80 that is
    // 0.75 s, which fits the 1.5 s that `render` wraps to the start of a loop.
    if (bar % 4 === 3) add(bell, start + 3, 2, pitchOf(root + 14), 0.03)
    for (let half = 0; half < 8; half++) {
      const at = start + half / 2
      if (half % 2 || half === 4) add(pluck, at, 0.9, pitchOf(root + [0, 2, 4, 2][half % 4]!), 0.045)
      // Brushes mark the second and fourth beats, with lighter ones on the half beats. Thuds need
      // drums above 0.5, so even a mood with drums at 1 loses them in the second part, where the
      // value is halved.
      if (half % 4 === 2) add(brush, at, 0.3, 0, 0.06 * drums)
      else if (half % 2) add(brush, at, 0.12, 0, 0.03 * drums)
      else if (drums > 0.5) add(thud, at, 0.35, -14, 0.14 * drums)
    }
  }
  return notes
}

/**
 * Note lengths in beats. Each rhythm must add up to 4 to fill a bar, and has a note starting on
 * beat 2, where `melodyOf` looks for a chord note.
 */
const rhythms = ["1 1 2", "1.5 0.5 2", "1 0.5 0.5 2", "1 1 1 1", "0.5 0.5 1 2", "1.5 0.5 1 1"]
const melodySteps = ["1 1 -2 3", "2 -1 -1 1", "-1 2 1 -3", "3 -1 -1 -1", "-2 1 1 2", "1 -2 3 -1"]

/** Returns the melody: a phrase, its answer, the phrase again, and an ending on the root. */
function melodyOf({ key, scale, chords, lead }: Mood, seed: number): Note[] {
  const rhythm = [pick(rhythms, seed >>> 3), pick(rhythms, seed >>> 6)].map(numbersOf)
  const steps = [pick(melodySteps, seed >>> 9), pick(melodySteps, seed >>> 12)].map(numbersOf)
  // The range of the melody, the same in every key.
  const lowest = 2 - Math.round((key * 7) / 12)
  const highest = lowest + 9
  // The root inside the range. In key 5 the range is -1 to 8 and home is 0; in key 0 it is 2 to 11
  // and home is 7.
  const home = lowest <= 0 ? 0 : 7
  const notes: Note[] = []
  let step = lowest + 4
  for (const [bar, root] of chords.entries()) {
    // Four octaves of the triad cover the range in every key used here, so `tones` is never empty
    // and the `reduce` without a start value cannot throw.
    const chord = [-7, 0, 7, 14].flatMap(octave => [root + octave, root + octave + 2, root + octave + 4])
    const tones = chord.filter(tone => tone >= lowest && tone <= highest)
    let at = 0
    for (const [i, length] of rhythm[bar % 2]!.entries()) {
      const before = step
      const next = step + steps[bar % 4 === 3 ? 1 : bar % 2]![i % 4]!
      // The extra 1.5 discourages repeating a note. From step 6 towards 7, with chord notes 6 and
      // 9, staying costs 2.5 and moving to 9 costs 2, so the melody moves.
      const distance = (tone: number) => Math.abs(tone - next) + (tone === before ? 1.5 : 0)
      // Chord notes on the strong beats, passing notes in between.
      if (at % 2 === 0) step = tones.reduce((best, tone) => (distance(tone) < distance(best) ? tone : best))
      else step = Math.max(lowest, Math.min(highest, next))
      // Chords on 1, 4 and 6 contain the root. A part that ends on chord 5 keeps its open ending.
      if (bar === bars - 1 && at >= 2 && tones.includes(home)) step = home
      notes.push({
        instrument: lead,
        at: bar * 4 + at,
        seconds: length * 1.3,
        pitch: pitchIn(scale, key, step),
        volume: lead === flute ? 0.055 : 0.1,
      })
      at += length
    }
  }
  return notes
}

const numbersOf = (text: string) => text.split(" ").map(Number)

/**
 * The double remainder keeps the index positive below the root: step -1 in C major is 11 - 12 =
 * -1, the B below middle C.
 */
function pitchIn(scale: readonly number[], key: number, step: number): number {
  return key + scale[((step % 7) + 7) % 7]! + Math.floor(step / 7) * 12
}

interface Mood {
  /** Beats per minute. */
  pace: number
  /** In semitones above middle C. */
  key: number
  scale: readonly number[]
  /** The root of each bar's chord, as a step of the scale. */
  chords: readonly number[]
  lead: Instrument
  /** Volume of the percussion, 0 to 1. */
  drums: number
}

const major = [0, 2, 4, 5, 7, 9, 11]
const minor = [0, 2, 3, 5, 7, 8, 10]
const dorian = [0, 2, 3, 5, 7, 9, 10]
const { marimba, pluck, glass, flute, bell, pad, bass, brush, thud } = instruments

/** The instrument that continues the melody in the second part. */
const secondLeads = new Map<Instrument, Instrument>([
  [marimba, glass],
  [pluck, flute],
  [glass, pluck],
  [flute, glass],
])

/**
 * `chords` has one digit from 1 to 7 for each bar, so it needs as many digits as `bars`. "1166"
 * starts with the roots 0, 0, 5, 5.
 */
const mood = (
  pace: number,
  key: number,
  scale: readonly number[],
  chords: string,
  lead: Instrument,
  drums = 0.5,
): Mood => ({
  pace,
  key,
  scale,
  lead,
  drums,
  chords: [...chords].map(step => Number(step) - 1),
})

/**
 * The first match wins, so a name with both "boss" and "night" gets the boss mood.
 */
const moods: [RegExp, Mood][] = [
  [/boss|final/, mood(132, -3, minor, "11664455", marimba, 1)],
  [/battle|fight|zhandou|war/, mood(116, -3, dorian, "11774455", marimba, 0.9)],
  [/halloween/, mood(104, -4, minor, "11664451", glass, 0.5)],
  [/frog|dadishu/, mood(120, -2, major, "11454145", pluck, 0.6)],
  [/trial/, mood(124, 3, dorian, "14711471", pluck, 0.8)],
  [/hero/, mood(110, 4, major, "15241545", glass, 0.6)],
  [/hunli|yanhui|wedding|love/, mood(96, 5, major, "15634125", flute, 0.3)],
  [/zhuangyuan|farm|toucai/, mood(104, 0, major, "11445514", pluck, 0.6)],
  [/fhj|yinghua/, mood(82, 4, major, "14251456", flute, 0.2)],
  [/zhongqiu/, mood(86, 2, dorian, "14761451", flute, 0.3)],
  [/school/, mood(108, -3, major, "15641565", marimba, 0.5)],
  [/childhood/, mood(126, 5, major, "14511454", glass, 0.6)],
  [/dafuweng|zhuanpan|activity|huodong/, mood(112, 2, major, "16251645", marimba, 0.7)],
  [/jiazu|guild|town|home/, mood(92, -2, major, "14156254", pluck, 0.4)],
  [/xiaotou|nizhuan|thief|sneak/, mood(108, -5, dorian, "11441155", pluck, 0.6)],
  [/load|login|title/, mood(84, 0, major, "16451645", glass, 0.15)],
  [/forest|senlin|night/, mood(80, 2, dorian, "14741454", flute, 0.2)],
]

/**
 * Expects a name in lower case, like the patterns.
 */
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

/** Number of bars in each part. */
const bars = 8
/**
 * Must equal the number of entries that `partsOf` returns, or the notes no longer fill the loop
 * exactly.
 */
const parts = 3

/**
 * At a pace of 120 this is 3 * 8 * 4 * 60 / 120 = 48 seconds.
 */
export function tuneSeconds(name: string): number {
  return (parts * bars * 4 * 60) / moodOf(name.toLowerCase()).pace
}
