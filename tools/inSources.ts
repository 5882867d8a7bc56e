import { existsSync, readFileSync } from "node:fs"
import { SourceMap } from "node:module"
import { dirname, join } from "node:path"
import { clientDir, headlessDir } from "./files"

/** Source maps by their path. Undefined for those that don't exist, such as the ones of minified scripts. */
const maps = new Map<string, SourceMap | undefined>()

/** Replaces positions in built scripts with positions in the sources, for example in the stack of an exception. */
export function inSources(text: string): string {
  return text
    .replace(/^(.+)\n(?=\1\n)/, "")
    .replace(
      /(https?:\/\/[^/\s]+\/)?\b(boot|script\/\w+)(?:\.[\da-f]{12})?\.js:(\d+):(\d+)/g,
      (place, host, script, line, column) => {
        const file = join(script === "boot" && !host ? headlessDir : clientDir, `${script}.js`)
        const source = findSource(`${file}.map`, line, column)
        return source ? join(dirname(file), source) : place
      },
    )
}

/** Returns a position such as "../../src/core/exceptions.ts:17", relative to the script. Undefined: it is unknown. */
export function findSource(map: string, line: string, column: string): string | undefined {
  if (!maps.has(map)) maps.set(map, existsSync(map) ? new SourceMap(JSON.parse(readFileSync(map, "utf8"))) : undefined)
  const entry = maps.get(map)?.findEntry(Number(line) - 1, Number(column) - 1)
  return entry && "originalSource" in entry ? `${entry.originalSource}:${entry.originalLine + 1}` : undefined
}
