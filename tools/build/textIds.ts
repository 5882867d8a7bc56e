import { readFileSync } from "node:fs"
import { filesIn } from "../files"

/** `tip(200114)`, `GetLanguage(isNew ? TAKEN : FREE)`, `LanguageNo={200048}`: where from, and by which ids. */
const uses = /\b(tip|GetLanguage|GetLanguage_UI|LanguageNo=)[({]([^(){}]*)[)}]/g
/** `const TAKEN = 200343`, `const [TAKEN, FREE] = [200343, 200344]`. */
const constants = /\bconst (?:(\w+) = (\d+)$|\[([\w\s,]+)\] = \[([\d\s,]+)\])/gm

/** Texts that sources ask for by a written id and that nobody has written, with file and line. */
export function missingTexts(): string[] {
  const texts = idsIn("content/text")
  const screenTexts = idsIn("content/screenText")
  return filesIn("src", /(?<!\.test)\.tsx?$/).flatMap(file => {
    const source = readFileSync(file, "utf8")
    const named = new Map(
      [...source.matchAll(constants)].flatMap(([, name = "", id = "", names = name, ids = id]) => {
        const values = listIn(ids)
        return listIn(names).map((name, i) => [name, values[i]] as const)
      }),
    )
    return [...source.matchAll(uses)].flatMap(({ index, 1: from, 2: asked = "" }) => {
      const known = from === "tip" || from === "GetLanguage" ? texts : screenTexts
      return asked
        .split(/ [?:] |, /)
        .map(word => named.get(word) ?? word)
        .filter(id => /^\d{4,}$/.test(id) && !known.has(id))
        .map(id => `${file}:${source.slice(0, index).split("\n").length}: there is no text ${id}`)
    })
  })
}

function idsIn(folder: string): Set<string> {
  return new Set(filesIn(folder, /\.json$/).flatMap(file => Object.keys(JSON.parse(readFileSync(file, "utf8")))))
}

function listIn(words: string): string[] {
  return words.split(",").flatMap(word => word.trim() || [])
}
