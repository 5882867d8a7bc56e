import { dyes } from "./colours"
import { anyGlyphs, folders, numberedGlyph, words } from "./words"

/** A number that is always the same for the same name. */
export function hash(name: string): number {
  let value = 2166136261
  for (let i = 0; i < name.length; i++) value = Math.imul(value ^ name.charCodeAt(i), 16777619)
  return (value ^ (value >>> 15)) >>> 0
}

export function pick<T>(list: readonly T[], seed: number): T {
  return list[seed % list.length]!
}

const glyphOfWord = new Map<string, string>()
for (const [glyph, meanings] of Object.entries(words)) {
  glyphOfWord.set(glyph, glyph)
  for (const word of meanings.split(" ")) if (!glyphOfWord.has(word)) glyphOfWord.set(word, glyph)
}
for (const list of [...Object.values(folders), anyGlyphs])
  for (const glyph of list.split(" ")) glyphOfWord.set(glyph, glyph)

/** The words of a file name: "zjm_ICON_shangdian02" has zjm, icon, shangdian and shangdian02. */
export function wordsOf(name: string): string[] {
  const parts = name
    .replace(/([a-z])([A-Z])/g, "$1_$2")
    .toLowerCase()
    .split(/[^a-z0-9]+/)
  return parts.flatMap(part => [part, part.replace(/\d+$/, "")]).filter(Boolean)
}

/** The glyph that a picture's name asks for; a name that says nothing gets one that suits its folder. */
export function glyphFor(folder: string, name: string, isGlyph: (name: string) => boolean): string {
  if (isGlyph(name)) return name
  const known = numberedGlyph(folder, Number(name))
  if (known) return known
  // What a name is about stands at its end.
  for (const word of wordsOf(name).reverse()) if (glyphOfWord.has(word)) return glyphOfWord.get(word)!
  const own = folders[folder]
  if (!own) for (const word of wordsOf(folder).reverse()) if (glyphOfWord.has(word)) return glyphOfWord.get(word)!
  const list = (own ?? anyGlyphs).split(" ")
  const number = /(\d+)$/.exec(name)
  return pick(list, number ? Number(number[1]) : hash(name))
}

const colourWords: Record<string, number> = {
  zhihui: 1,
  hui: 1,
  bai: 1,
  grey: 1,
  white: 1,
  lv: 2,
  lvse: 2,
  lu: 2,
  green: 2,
  lan: 3,
  blue: 3,
  zi: 4,
  purple: 4,
  violet: 4,
  cheng: 6,
  orange: 6,
  huang: 5,
  yellow: 5,
  gold: 5,
  jin: 5,
  hong: 7,
  red: 7,
  fen: 8,
  pink: 8,
  qing: 9,
  teal: 9,
}

/** The quality that a frame's name gives, by a colour or a number at its end; 0 when it gives none. */
export function qualityOf(name: string): number {
  const text = name.toLowerCase()
  for (const word of Object.keys(colourWords).sort((a, b) => b.length - a.length))
    if (new RegExp(`(^|[_-]|kuang)${word}([_-]|pin|di|qiu|anniu|\\d|$)`).test(text)) return colourWords[word]!
  const number = /(\d+)$/.exec(text)
  return number ? Number(number[1]) : 0
}

export function colourByName(name: string): string {
  return pick(dyes.slice(1), hash(name))
}
