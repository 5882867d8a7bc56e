import { dyes } from "./colours"
import { defaultGlyphs, folderGlyphs, glyphById, glyphWords } from "./glyphWords"

/** Returns a hash of the name (FNV-1a), an unsigned 32-bit integer. */
export function hash(name: string): number {
  let value = 2166136261
  for (let i = 0; i < name.length; i++) value = Math.imul(value ^ name.charCodeAt(i), 16777619)
  return (value ^ (value >>> 15)) >>> 0
}

export function pick<T>(list: readonly T[], seed: number): T {
  return list[seed % list.length]!
}

const glyphOfWord = new Map<string, string>()
for (const [glyph, meanings] of Object.entries(glyphWords)) {
  glyphOfWord.set(glyph, glyph)
  for (const word of meanings.split(" ")) if (!glyphOfWord.has(word)) glyphOfWord.set(word, glyph)
}
for (const list of [...Object.values(folderGlyphs), defaultGlyphs])
  for (const glyph of list.split(" ")) glyphOfWord.set(glyph, glyph)

/** Splits a file name into words: "zjm_ICON_shangdian02" gives zjm, icon, shangdian02 and shangdian. */
export function wordsOf(name: string): string[] {
  const parts = name
    .replace(/([a-z])([A-Z])/g, "$1_$2")
    .toLowerCase()
    .split(/[^a-z0-9]+/)
  return parts.flatMap(part => [part, part.replace(/\d+$/, "")]).filter(Boolean)
}

/** Returns the glyph for a picture, chosen by the words in its name, or else from the list of its folder. */
export function glyphFor(folder: string, name: string, isGlyph: (name: string) => boolean): string {
  if (isGlyph(name)) return name
  const known = glyphById(folder, Number(name))
  if (known) return known
  // The last words of a name are the most specific.
  for (const word of wordsOf(name).reverse()) if (glyphOfWord.has(word)) return glyphOfWord.get(word)!
  const own = folderGlyphs[folder]
  if (!own) for (const word of wordsOf(folder).reverse()) if (glyphOfWord.has(word)) return glyphOfWord.get(word)!
  const list = (own ?? defaultGlyphs).split(" ")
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

/** Returns the quality for a colour or number in a frame's name, or 0 if there is none. */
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
