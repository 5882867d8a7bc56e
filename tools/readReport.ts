/**
 * `npx tsx tools/readReport.ts < report.txt`: replaces positions in released scripts, such as
 * "script.9bc0dda2051a.js:8:254359", with commit, file and line: "544018412:src/core/exceptions.ts:17". Knows the
 * releases in `dist`.
 */
import { existsSync, readFileSync } from "node:fs"
import { SourceMap } from "node:module"
import { basename } from "node:path"
import { text } from "node:stream/consumers"
import { filesIn } from "./files"

interface Script {
  map: SourceMap
  /** Followed by ":". Empty for the site of `npm run build`. */
  commit: string
}

const files = filesIn("dist", /\.[\da-f]{12}\.js$/)
const scripts = new Map<string, Script | undefined>()

const report = await text(process.stdin)
console.log(
  report.replace(/(?:https?:[^\s()]*\/)?(\w+\.[\da-f]{12}\.js):(\d+):(\d+)/g, (place, name, line, column) => {
    if (!scripts.has(name)) scripts.set(name, findScript(name))
    const { map, commit } = scripts.get(name) ?? {}
    const entry = map?.findEntry(Number(line) - 1, Number(column) - 1)
    if (!entry || !("originalSource" in entry)) return place
    // Paths in source maps are relative to the folder of the build.
    const file = entry.originalSource.replace(/^(\.\.\/)+(.*(?=node_modules\/))?/, "")
    return `${commit}${file}:${entry.originalLine + 1}`
  }),
)

/** Several releases can have the same script. Older releases may have no source maps. */
function findScript(name: string): Script | undefined {
  for (const file of files) {
    const [, release, path] = /^dist\/(\w+)\/(.+)\.\w+\.js$/.exec(file)!
    const map = `dist/maps/${release}/${path}.js.map`
    if (basename(file) !== name || !existsSync(map)) continue
    const commit = `dist/maps/${release}/commit`
    return {
      map: new SourceMap(JSON.parse(readFileSync(map, "utf8"))),
      commit: existsSync(commit) ? `${readFileSync(commit, "utf8").trim()}:` : "",
    }
  }
  return undefined
}
