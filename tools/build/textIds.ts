import { readFileSync } from "node:fs"
import { filesIn } from "../files"
import { Faults, readJson } from "./contentSource"

/**
 * Sources to check. Samples run as strings in the client, without `Texts`; `ConfigGlobal` has settings of operators.
 */
const sources = /^(?!config\/ConfigGlobal\.ts|.*\/samples\.ts|.*\.test\.tsx?$).*\.tsx?$/
/** Comments and strings, which are skipped, and numbers with six or more digits. */
const tokens = /\/\/.*|\/\*[\s\S]*?\*\/|"(?:[^"\\\n]|\\.)*"|(?<![\w.#$])(\d[\d_]{5,})\b(?!\w|\.)/g

/** Returns an error with file and line for each text id written as a number. Sources must use `Texts` instead. */
export function numberedTexts(): string[] {
  const known = new Set(
    filesIn("content", /^(text|screenText)\/\w+\.json$/).flatMap(file =>
      // The check of the content reports syntax errors.
      Object.keys(readJson(file, new Faults()) as object),
    ),
  )
  return filesIn("src", sources).flatMap(file => {
    const source = readFileSync(file, "utf8")
    return [...source.matchAll(tokens)]
      .filter(([, number]) => number && known.has(number.replaceAll("_", "")))
      .map(
        ({ index, 1: number }) =>
          `${file}:${source.slice(0, index).split("\n").length}: ${number} is the id of a text: use Texts`,
      )
  })
}
