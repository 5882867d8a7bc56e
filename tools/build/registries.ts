import { readFileSync } from "node:fs"
import { filesIn, writeChanged } from "../files"

/** Tells the compiler every registered view, by what the features' files `views.ts` export. */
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

/** Singletons that more than one place enters under the same name. */
export function doubledSingletons(): string[] {
  const places = new Map<string, string>()
  return filesIn("src", /\.ts$/).flatMap(file => {
    if (file.endsWith(".test.ts")) return []
    return readFileSync(file, "utf8")
      .split("\n")
      .flatMap((line, i) => {
        const name = /^ISInclude\.(\w+) = /.exec(line)?.[1]
        if (!name) return []
        const place = `${file}:${i + 1}`
        const first = places.get(name)
        if (!first) places.set(name, place)
        return first ? [`${place}: ${name} is entered already at ${first}`] : []
      })
  })
}
