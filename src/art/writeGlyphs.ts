import { mkdirSync, readdirSync, readFileSync, writeFileSync } from "node:fs"
import { createRequire } from "node:module"
import { dirname, join, resolve } from "node:path"
import { alsoUsed, anyGlyphs, folders, words } from "./words"

interface GlyphSet {
  icons: Record<string, { body: string }>
}

/**
 * Writes the module of all glyphs that the painters, the screens and the sample tables name, and beside it the short one of
 * the first screen. Runs at build time.
 */
export function writeGlyphs(file: string, root = "."): void {
  const { icons } = createRequire(resolve(root, "x.js"))("@iconify-json/game-icons/icons.json") as GlyphSet
  const lists = [...Object.values(folders), anyGlyphs, alsoUsed]
  const painted = [...Object.keys(words), ...lists.flatMap(list => list.split(" "))]
  const unknown = painted.filter(name => !icons[name])
  if (unknown.length) throw new Error(`src/art/words.ts names unknown glyphs: ${unknown.join(" ")}`)
  const screens = namesIn(join(root, "src"), /(\.tsx|Entries\.ts)$/)
  write(file, [...painted, ...screens, ...namesIn(join(root, "content"), /\.(json|ts)$/)])
  write(join(dirname(file), "bootGlyphs.ts"), namesIn(join(root, "src/boot"), /\.tsx$/))

  function write(file: string, names: string[]): void {
    const used = [...new Set(names)].filter(name => icons[name]).sort()
    const lines = used.map(name => `  "${name}": "${/d="([^"]+)"/.exec(icons[name]!.body)![1]}",\n`)
    const credit = "/** Game-icons.net, CC BY 3.0. Written by src/art/writeGlyphs.ts. */"
    mkdirSync(dirname(file), { recursive: true })
    writeFileSync(file, `${credit}\nexport const glyphs: Record<string, string> = {\n${lines.join("")}}\n`)
  }
}

/** Every quoted text in the files that could be a glyph's name, also one at the end of a path. */
function namesIn(folder: string, name: RegExp): string[] {
  const texts = filesIn(folder, name).join("\n")
  return [...texts.matchAll(/["/]([a-z][a-z0-9]*(?:-[a-z0-9]+)*)["`]/g)].map(([, found]) => found!)
}

function filesIn(folder: string, name: RegExp): string[] {
  return readdirSync(folder, { recursive: true, encoding: "utf8" })
    .filter(file => name.test(file))
    .map(file => readFileSync(join(folder, file), "utf8"))
}
