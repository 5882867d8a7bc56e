import { readFileSync } from "node:fs"
import { filesIn, writeChanged } from "../files"

/**
 * Writes the interface `Views` with the types of all registered views, from the exports of the features' `views.ts`.
 */
export function writeViewTypes(): void {
  const files = filesIn("src/game", /(^|\/)views\.ts$/)
  const lines = [
    'import type { Instances } from "../../src/ui/view/enterViews"',
    ...files.map((file, i) => `import type views${i} from "../../${file.replace(/\.ts$/, "")}"`),
    "",
    "declare global {",
    ...files.map((_, i) => `  interface Views extends Instances<typeof views${i}> {}`),
    "}",
    "",
  ]
  writeChanged("build/generated/views.ts", lines.join("\n"))
}

/** Returns an error with file and line for each singleton, view, item, text and request whose name is already taken. */
export function doubledNames(): string[] {
  return [
    ...doublesIn(filesIn("src", /(?<!\.test)\.ts$/), source => [...source.matchAll(/^ISInclude\.(?<name>\w+) = /gm)]),
    ...doublesIn(filesIn("src/game", /(^|\/)views\.ts$/), viewsIn),
    ...doublesIn(filesIn("content", /(^|\/)Goods\.json$/), source => [...source.matchAll(/"key": "(?<name>\w+)"/g)]),
    ...doublesIn(filesIn("content", /^(text|screenText)\/\w+\.json$/), source => [
      ...source.matchAll(/"key": "(?<name>\w+)"/g),
    ]),
    ...doublesIn(filesIn("world", /(?<!\.test)\.ts$/), source => [
      ...source.matchAll(/^ +(async )?"(?<name>\w+\.\w+_c2s)"[(:]/gm),
    ]),
  ]
}

function doublesIn(files: readonly string[], entriesOf: (source: string) => readonly RegExpExecArray[]): string[] {
  const places = new Map<string, string>()
  return files.flatMap(file => {
    const source = readFileSync(file, "utf8")
    return entriesOf(source).flatMap(({ index, groups }) => {
      const name = groups!.name!
      const place = `${file}:${source.slice(0, index).split("\n").length}`
      const first = places.get(name)
      if (!first) places.set(name, place)
      return first ? [`${place}: ${name} is already defined at ${first}`] : []
    })
  })
}

/** Returns the keys of the object passed to `enterViews`. */
function viewsIn(source: string): RegExpExecArray[] {
  const call = source.indexOf("enterViews(")
  let depth = 0
  return [...source.matchAll(/(?<opens>[([{])|(?<closes>[)\]}])|(?<=[{,]\s*)(?<name>\w+)(?=\s*[,:}])/g)].filter(
    ({ index, groups }) => {
      if (index < call) return false
      if (groups!.opens) depth++
      else if (groups!.closes) depth--
      return depth === 2 && groups!.name
    },
  )
}
