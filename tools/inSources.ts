import { existsSync, readFileSync } from "node:fs"
import { SourceMap } from "node:module"
import { dirname, join } from "node:path"
import { clientDir, headlessDir } from "./files"

/** Source maps by the path of their script. Undefined for minified scripts, which have none. */
const maps = new Map<string, SourceMap | undefined>()

/** Replaces positions in built scripts with positions in the sources, for example in the stack of an exception. */
export function inSources(text: string): string {
  return text
    .replace(/^(.+)\n(?=\1\n)/, "")
    .replace(
      /(https?:\/\/[^/\s]+\/)?\b(boot|script\/\w+)(?:\.[\da-f]{12})?\.js:(\d+):(\d+)/g,
      (place, host, script, line, column) => {
        const file = join(script === "boot" && !host ? headlessDir : clientDir, `${script}.js`)
        if (!maps.has(file)) maps.set(file, mapOf(file))
        const entry = maps.get(file)?.findEntry(Number(line) - 1, Number(column) - 1)
        return entry && "originalSource" in entry
          ? `${join(dirname(file), entry.originalSource)}:${entry.originalLine + 1}`
          : place
      },
    )
}

function mapOf(script: string): SourceMap | undefined {
  const file = `${script}.map`
  return existsSync(file) ? new SourceMap(JSON.parse(readFileSync(file, "utf8"))) : undefined
}
