import { readFileSync } from "node:fs"
import { filesIn, writeChanged } from "../files"

type Keyed = Readonly<Record<string, string | { readonly key?: string; readonly en: string }>>

/**
 * The ids of texts under the names by which the program asks for them: their `key`. The bundler writes the numbers of an enum
 * in, so players download nothing more.
 */
export function writeTextKeys(): void {
  const lines = filesIn("content", /^(text|screenText)\/\w+\.json$/).flatMap(linesOf)
  writeChanged("build/generated/texts.ts", ["export enum Texts {", ...lines, "}", ""].join("\n"))
}

function linesOf(file: string): string[] {
  let texts: Keyed
  try {
    texts = JSON.parse(readFileSync(file, "utf8"))
  } catch {
    // The check of the content says where it is broken.
    return []
  }
  return Object.entries(texts).flatMap(([id, text]) =>
    typeof text === "object" && text.key
      ? [`  /** ${text.en.replaceAll("*/", "* /")} */`, `  ${text.key} = ${id},`]
      : [],
  )
}
