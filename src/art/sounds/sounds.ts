/*
 * Maps the name of a sound effect or a voice line to a short list of notes, which the synthesizer
 * renders later. `notesOf` tries a numbered box first, then a table of word patterns, and finally
 * derives notes from the hash of the name, so an unknown name still gets a sound. `speech` goes
 * its own way and builds babble from a pseudorandom sequence seeded by the name. The small helpers
 * `note`, `run` and `chord` build the lists, and `prize` combines them into fanfares. Times are in
 * seconds and pitches in semitones from middle C.
 */
import { hash, pick } from "../names"
import { type Instrument, instruments, type Note } from "./synth"

/** Short sounds of wood, bells and paper, chosen by the words in their names. */
export function notesOf(name: string): Note[] {
  const text = name.toLowerCase()
  // Takes a number from 1 to 99 at the very end of the name: "box_10" gives 10. A number with a
  // leading zero, as in "box_05", does not match and gets the plain box sound from the table.
  const box = /(?:box|baoxiang|chest|quality|pinzhi)\D*([1-9]\d?)$/.exec(text)
  // This has to come before the table, whose box rule would also match these names and ignore the
  // number.
  if (box) return prize(Number(box[1]))
  return sounds.find(([words]) => words.test(text))?.[1] ?? ownNotes(text)
}

/** Returns a few syllables without meaning, always the same for the same name. */
export function speech(name: string): Note[] {
  const notes: Note[] = []
  let seed = hash(name)
  let at = 0
  // Five words at most 15 syllables long in total, so a line lasts no more than 1.96 seconds.
  for (let word = 0; word < 5; word++) {
    // The limit is read again from the new seed after each syllable, so the length of a word is
    // decided as it goes: at least one syllable, at most three.
    for (let syllable = 0; syllable <= (seed >>> 5) % 3; syllable++) {
      // `Math.imul` keeps the low 32 bits of the product, which a plain multiplication would round
      // away. `>>> 0` makes the result unsigned again.
      seed = (Math.imul(seed, 1_103_515_245) + 12_345) >>> 0
      // Subtracting `word` lowers the voice by a semitone per word, like the end of a sentence:
      // pitches are 4 to 10 in the first word and 0 to 6 in the last.
      notes.push(note((seed >>> 9) % 2 ? slide : climb, at, 0.1, 4 + ((seed >>> 12) % 7) - word, 0.16))
      // Syllables last 0.1 s, so this leaves a gap of 0.01 s. The step after a word widens it to
      // 0.09 s.
      at += 0.11
    }
    at += 0.08
  }
  return notes
}

const { marimba, bell, glass, pluck, flute, thud, zap, climb, slide, paper, snip, whoosh, gust, rumble, brush, horn } =
  instruments

/**
 * The noise instruments, such as `paper` and `brush`, ignore the pitch. Calls pass 0 for them just
 * to reach the volume.
 */
const note = (instrument: Instrument, at: number, seconds: number, pitch = 0, volume = 0.3): Note => ({
  instrument,
  at,
  seconds,
  pitch,
  volume,
})

/** Notes in sequence, `step` seconds apart. */
const run = (
  instrument: Instrument,
  pitches: number[],
  step: number,
  seconds: number,
  volume = 0.26,
  from = 0,
): Note[] => pitches.map((pitch, i) => note(instrument, from + i * step, seconds, pitch, volume))

/**
 * The volume applies to each note, so a chord of three is louder than a single note at the same
 * value.
 */
const chord = (instrument: Instrument, pitches: number[], at: number, seconds: number, volume = 0.16): Note[] =>
  pitches.map(pitch => note(instrument, at, seconds, pitch, volume))

/** Returns a rising fanfare that gets longer with `quality`, 1 to 10. The highest qualities add horns. */
const prize = (quality: number): Note[] => {
  const scale = [0, 4, 7, 12, 16, 19, 24, 28, 31]
  // Quality 1 gives 3 notes, quality 3 gives 4, and from 7 on it stays at 6. The chord below reads
  // up to `scale[count + 1]`, so the limit also keeps that index inside the scale.
  const count = Math.min(2 + Math.ceil(quality / 2), 6)
  const rise = run(marimba, scale.slice(0, count), 0.07, 0.35)
  // The moment when the next note of the run would have started; the closing chord lands there, in
  // rhythm.
  const end = count * 0.07
  // Numbers above 10 sound the same as 10, since the last threshold is passed and the run no
  // longer grows.
  return quality < 4
    ? rise
    : [
        ...rise,
        ...chord(bell, [scale[count - 1]!, scale[count]!, scale[count + 1]!], end, 0.7, 0.12),
        note(brush, end, 0.5, 0, 0.1),
        ...(quality > 8 ? chord(horn, [0, 7], end, 0.9, 0.14) : []),
        ...(quality > 9 ? run(glass, [24, 28, 31, 36], 0.09, 0.8, 0.1, end + 0.3) : []),
      ]
}

/**
 * The first match wins, so order matters: "reward_big" stands above "reward", and "dice" above
 * "ice", which it contains. Lookarounds pass a name on to a later rule: `open(?!box)` leaves
 * "openbox" to the box sound, and `zhong(?!dian)` leaves "zhongdian" to the finish fanfare. The
 * lists are built once and shared by all names that match, so callers must not change them. Keep
 * each list non-empty, because the length of the clip is the latest end among its notes.
 */
const sounds: [words: RegExp, notes: Note[]][] = [
  [/tap|dianji|click|button|anniu/, [note(marimba, 0, 0.09, 12, 0.3), note(snip, 0, 0.03, 0, 0.1)]],
  [
    /jiemian|open(?!box)|tanchu|popup|window/,
    [note(paper, 0, 0.16, 0, 0.3), note(marimba, 0.03, 0.2, 7, 0.16), note(marimba, 0.09, 0.2, 12, 0.14)],
  ],
  [/fanhui|close|guanbi|back$|cancel/, [note(paper, 0, 0.12, 0, 0.26), note(marimba, 0.02, 0.16, 5, 0.14)]],
  [/error|cuowu|refuse|jinzhi|fail|shibai|lose/, run(marimba, [3, -2], 0.11, 0.22, 0.3)],
  [
    /victory|shengli|win$|chenggong|success/,
    [
      ...run(horn, [0, 4, 7], 0.1, 0.2, 0.2),
      ...chord(horn, [4, 7, 12], 0.32, 0.7, 0.14),
      note(brush, 0.32, 0.6, 0, 0.12),
    ],
  ],
  [/reward_big|jiangli_da|dajiang/, prize(7)],
  [/reward|jiangli|huode|lingqu/, prize(3)],
  [
    /evolution|jinhua|jinjie|jiesuo|unlock/,
    [note(climb, 0, 0.4, 0, 0.14), ...run(bell, [7, 12, 16, 19], 0.06, 0.6, 0.14, 0.26), note(whoosh, 0, 0.4, 0, 0.2)],
  ],
  [
    /shendengshengji|levelup|shengji|tisheng/,
    [...run(marimba, [0, 4, 7, 12], 0.06, 0.3, 0.24), ...chord(glass, [12, 16, 19], 0.26, 0.7, 0.12)],
  ],
  [/xiajiang|down$/, run(marimba, [12, 7, 3], 0.07, 0.22)],
  [
    /qianghua|enhance|duanzao|forge|jianzao|jianzhu/,
    [
      note(thud, 0, 0.14, 2, 0.4),
      note(glass, 0.01, 0.3, 19, 0.16),
      note(thud, 0.2, 0.14, 2, 0.4),
      note(glass, 0.21, 0.5, 24, 0.18),
    ],
  ],
  [
    /jinrufuben|enter|battle_(?:start|cry)/,
    [note(gust, 0, 0.5, 0, 0.3), note(thud, 0.05, 0.4, -5, 0.4), ...chord(horn, [-5, 2], 0.12, 0.5, 0.16)],
  ],
  [
    /zhuanpan|wheel|roll|shaizi|dice/,
    Array.from({ length: 7 }, (_, i) => note(marimba, i * 0.05 + i * i * 0.006, 0.05, 14 - (i % 2) * 5, 0.22)),
  ],
  [
    /zhaohuan|summon|chouka|draw/,
    [note(whoosh, 0, 0.5, 0, 0.3), note(climb, 0, 0.5, -5, 0.14), ...chord(bell, [7, 14, 19], 0.46, 0.8, 0.14)],
  ],
  [/jinbi|coin|money/, run(bell, [24, 29], 0.07, 0.4, 0.16)],
  [
    /box|baoxiang|chest|shendeng|zajindan|egg/,
    [note(thud, 0, 0.1, 0, 0.34), note(paper, 0.05, 0.2, 0, 0.3), ...run(marimba, [7, 12, 16], 0.06, 0.3, 0.22, 0.1)],
  ],
  [
    /guguji|chicken|(?<!zhuang)ji$/,
    [note(slide, 0, 0.08, 19, 0.2), note(slide, 0.12, 0.08, 19, 0.2), note(climb, 0.24, 0.16, 16, 0.2)],
  ],
  [/crit|baoji/, [note(thud, 0, 0.2, -3, 0.5), note(snip, 0, 0.12, 0, 0.5), note(zap, 0.01, 0.18, 14, 0.16)]],
  [/hit|jizhong|shouji|zhuangji|hurt|zadao/, [note(thud, 0, 0.12, 3, 0.42), note(snip, 0, 0.06, 0, 0.3)]],
  [/dead|siwang|die$/, [note(slide, 0, 0.3, 5, 0.2), note(paper, 0.14, 0.3, 0, 0.36)]],
  [/dadihuichun|heal|zhiliao|huichun/, [...run(glass, [7, 11, 14, 19], 0.08, 0.6, 0.13), note(flute, 0, 0.5, 7, 0.1)]],
  [/fire|huo|flame/, [note(gust, 0, 0.5, 0, 0.5), note(rumble, 0, 0.5, 0, 0.6)]],
  [/ice|bing|frost|snow/, [...run(glass, [24, 31, 28, 36], 0.04, 0.5, 0.11), note(snip, 0, 0.2, 0, 0.24)]],
  [
    /thunder|lei(?!x)|lightning|(?<!zhong)dian$|tongdian/,
    [note(zap, 0, 0.24, 24, 0.22), note(snip, 0, 0.1, 0, 0.4), note(rumble, 0.06, 0.6, 0, 0.7)],
  ],
  [
    /bomb|zhadan|baozha|explo|quake|shecheng|lihua|firework/,
    [note(thud, 0, 0.4, -10, 0.6), note(rumble, 0, 0.6, 0, 0.9), note(snip, 0, 0.16, 0, 0.3)],
  ],
  [/lagong|pull|bow/, [note(climb, 0, 0.3, -12, 0.14), note(paper, 0, 0.3, 0, 0.16)]],
  [/feixing|touzhi|throw|arrow|zidan|shoot|fly/, [note(whoosh, 0, 0.22, 0, 0.4), note(slide, 0, 0.18, 19, 0.08)]],
  [
    /slash|zhan(?!g)|(?<!qi)dao$|sword|attack|cast|skill/,
    [note(whoosh, 0, 0.18, 0, 0.44), note(slide, 0.08, 0.12, 12, 0.1)],
  ],
  [/shengzhang|faya|grow|bozhong|zhong(?!dian)/, run(pluck, [0, 2, 4, 7, 9, 12], 0.055, 0.25, 0.2)],
  [/shoucai/, [note(brush, 0, 0.3, 0, 0.08), note(paper, 0.12, 0.3, 0, 0.08)]],
  [
    /shifei|gongpin|caiji|collect/,
    [note(brush, 0, 0.14, 0, 0.3), note(brush, 0.14, 0.14, 0, 0.3), note(pluck, 0.24, 0.3, 12, 0.2)],
  ],
  [/hecheng|merge|ronghe/, [note(climb, 0, 0.14, 7, 0.18), ...chord(bell, [12, 19], 0.13, 0.5, 0.16)]],
  [
    /wakuang|mining|dig$/,
    [
      note(snip, 0, 0.05, 0, 0.4),
      note(thud, 0, 0.12, 7, 0.4),
      note(glass, 0.01, 0.2, 26, 0.08),
      note(brush, 0.08, 0.3, 0, 0.24),
    ],
  ],
  [/luoxia|fall|drop|diaoluo/, [note(slide, 0, 0.24, 14, 0.18), note(thud, 0.22, 0.14, 0, 0.34)]],
  [/zhongdian|goal|finish/, prize(5)],
  [/chushi|start|begin|kaishi/, run(pluck, [7, 7, 14], 0.16, 0.24, 0.24)],
  [/guodong|scroll|huadong/, [note(paper, 0, 0.22, 0, 0.34)]],
  [/pengbei|toast|cheers/, [...chord(glass, [21, 28], 0, 0.9, 0.18), note(snip, 0, 0.03, 0, 0.2)]],
  [/paizhao|photo|camera/, [note(snip, 0, 0.05, 0, 0.5), note(paper, 0.07, 0.12, 0, 0.3)]],
  [
    /qidao|qiyuan|pray|diaoxiang|bless|battle_shell/,
    [...chord(flute, [0, 7], 0, 0.9, 0.1), ...run(bell, [12, 19, 24], 0.14, 0.7, 0.12, 0.1)],
  ],
  [/hpend|love|heart|kiss/, run(glass, [12, 16, 21], 0.1, 0.5, 0.16)],
  [
    /horn|bossfight|boss|warn/,
    [...chord(horn, [-12, -5], 0, 0.7, 0.24), ...chord(horn, [-11, -4], 0.7, 0.9, 0.24), note(rumble, 0, 1.4, 0, 0.6)],
  ],
]

/** Returns two or three notes derived from the name, for sounds without a rule. */
function ownNotes(name: string): Note[] {
  const seed = hash(name)
  // A major pentatonic scale has no semitone steps, so whichever notes the hash picks go together.
  const scale = [0, 2, 4, 7, 9, 12, 14, 16]
  // An even hash takes two shifts and gives a sound of 0.36 s; with three notes it lasts 0.44 s.
  const pitches = [0, 3, 6].slice(0, 2 + (seed % 2)).map(shift => pick(scale, seed >>> shift))
  return run(pick([marimba, pluck, glass], seed >>> 12), pitches, 0.08, 0.28, 0.24)
}
