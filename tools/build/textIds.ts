import { readFileSync } from "node:fs"
import { filesIn } from "../files"

/** Samples run as text in the client, where `Texts` is unknown; `ConfigGlobal` holds settings of operators. */
const sources = /^(?!config\/ConfigGlobal\.ts|.*\/samples\.ts|.*\.test\.tsx?$).*\.tsx?$/
/** Comments and strings, which are skipped, or a number of six or more digits. */
const tokens = /\/\/.*|\/\*[\s\S]*?\*\/|"(?:[^"\\\n]|\\.)*"|(?<![\w.#$])(\d[\d_]{5,})\b(?!\w|\.)/g

/** Ids of texts that are written as numbers in the sources, with file and line. Sources name texts by `Texts`. */
export function numberedTexts(): string[] {
  const known = new Set(
    filesIn("content", /^(text|screenText)\/\w+\.json$/).flatMap(file =>
      Object.keys(JSON.parse(readFileSync(file, "utf8"))),
    ),
  )
  return filesIn("src", sources).flatMap(file => {
    const source = readFileSync(file, "utf8")
    return [...source.matchAll(tokens)]
      .filter(([, number]) => number && known.has(number.replaceAll("_", "")))
      .map(
        ({ index, 1: number }) =>
          `${file}:${source.slice(0, index).split("\n").length}: ${number} is a text: use Texts`,
      )
  })
}
