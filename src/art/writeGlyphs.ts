import { mkdirSync, readdirSync, readFileSync, writeFileSync } from "node:fs"
import { createRequire } from "node:module"
import { dirname, join } from "node:path"
import { alsoUsed, anyGlyphs, folders, words } from "./words"

interface GlyphSet {
  icons: Record<string, { body: string }>
}

/** Writes the module of all glyphs that the painters, the screens and the sample tables name. Runs at build time. */
export function writeGlyphs(file: string, root = "."): void {
  const set = createRequire(join(process.cwd(), root, "x.js"))("@iconify-json/game-icons/icons.json") as GlyphSet
  const named = [
    ...Object.keys(words),
    ...[...Object.values(folders), anyGlyphs, alsoUsed].flatMap(list => list.split(" ")),
  ]
  const unknown = named.filter(name => !set.icons[name])
  if (unknown.length) throw new Error(`src/art/words.ts names unknown glyphs: ${unknown.join(" ")}`)
  const texts = [...filesIn(join(root, "content"), /\.json$/), ...filesIn(join(root, "src"), /\.tsx$/)]
  // Any quoted text that happens to be a glyph's name counts as a use of it.
  for (const text of texts)
    for (const [, name] of text.matchAll(/"([a-z][a-z0-9]*(?:-[a-z0-9]+)*)"/g)) named.push(name!)
  const used = [...new Set(named)].filter(name => set.icons[name]).sort()
  const lines = used.map(name => `  "${name}": "${/d="([^"]+)"/.exec(set.icons[name]!.body)![1]}",`)
  mkdirSync(dirname(file), { recursive: true })
  writeFileSync(
    file,
    `/** Outlines of 512 by 512, by name. Game-icons.net, CC BY 3.0. Written by src/art/writeGlyphs.ts. */\nexport const glyphs: Record<string, string> = {\n${lines.join("\n")}\n}\n`,
  )
}

function filesIn(folder: string, name: RegExp): string[] {
  return readdirSync(folder, { recursive: true, encoding: "utf8" })
    .filter(file => name.test(file))
    .map(file => readFileSync(join(folder, file), "utf8"))
}
