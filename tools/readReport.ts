/**
 * `npx tsx tools/readReport.ts report.txt`: replaces positions in released scripts, such as
 * "script.9bc0dda2051a.js:8:254359", with commit, file and line: "544018412:src/core/exceptions.ts:17". Knows the
 * releases in `dist`. Without a file's name, it reads the standard input.
 */
import { existsSync, readFileSync } from "node:fs"
import { filesIn } from "./files"
import { findSource } from "./inSources"

const scripts = filesIn("dist", /\.[\da-f]{12}\.js$/)
const report = readFileSync(process.argv[2] ?? 0, "utf8")
console.log(report.replace(/(?:https?:[^\s()]*\/)?(\w+\.[\da-f]{12}\.js):(\d+):(\d+)/g, toSource))

function toSource(place: string, name: string, line: string, column: string): string {
  // Several releases can have the same script. Older releases may have no source maps.
  for (const script of scripts.filter(script => script.endsWith(`/${name}`))) {
    const [, release, path] = /^dist\/(\w+)\/(.+)\.\w+\.js$/.exec(script)!
    const source = findSource(`dist/maps/${release}/${path}.js.map`, line, column)
    if (!source) continue
    const commit = `dist/maps/${release}/commit`
    // Paths in source maps are relative to the folder of the build. The site of `npm run build` has no commit.
    const file = source.replace(/^(\.\.\/)+(.*(?=node_modules\/))?/, "")
    return existsSync(commit) ? `${readFileSync(commit, "utf8").trim()}:${file}` : file
  }
  return place
}
