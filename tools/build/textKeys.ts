import { readFileSync } from "node:fs"
import { filesIn, writeChanged } from "../files"

type Keyed = Readonly<Record<string, string | { readonly key?: string; readonly en?: string } | null>>

/**
 * Writes the enum `Texts` with the ids of texts by their `key`. The bundler inlines the values, so the enum adds
 * nothing to the download.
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
    // The check of the content reports the position of the error.
    return []
  }
  return Object.entries(texts).flatMap(([id, text]) =>
    typeof text === "object" && text?.key
      ? [`  /** ${text.en?.replaceAll("*/", "* /")} */`, `  ${text.key} = ${id},`]
      : [],
  )
}
