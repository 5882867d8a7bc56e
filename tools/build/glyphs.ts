import { readFileSync } from "node:fs"
import icons from "@iconify-json/game-icons/icons.json" with { type: "json" }
import { signs } from "../../src/art/brush"
import { defaultGlyphs, extraGlyphs, folderGlyphs, glyphsById, glyphWords } from "../../src/art/glyphWords"
import type { PrefabNode } from "../../src/engine/Prefab"
import { filesIn, writeChanged } from "../files"

const outlines: Readonly<Record<string, { body: string }>> = icons.icons
/** The names of all glyphs in the written modules. */
const shipped = new Set<string>()

/**
 * Writes modules with the outlines of all icons that the code, the screens and the sample tables use: `bootGlyphs` for
 * the boot screen, `glyphs` for the screens up to the login, `laterGlyphs` for the rest.
 */
export function writeGlyphs(): void {
  const lists = [
    ...Object.values(folderGlyphs),
    ...Object.values(glyphsById).flatMap(Object.values<string>),
    defaultGlyphs,
    extraGlyphs,
  ]
  const painted = [...Object.keys(glyphWords), ...lists.flatMap(list => list.split(" "))]
  const unknown = painted.filter(name => !outlines[name])
  if (unknown.length) throw new Error(`src/art/glyphWords.ts has unknown glyphs: ${unknown.join(" ")}`)
  const first = namesIn("src/boot", /\.tsx$/)
  const untilLogin = ["start", "shared"].flatMap(group => namesIn(`src/game/${group}`, /\.tsx$/))
  const screens = namesIn("src", /(\.tsx|Entries\.ts)$/)
  writeModule("bootGlyphs", first)
  writeModule("glyphs", untilLogin, first)
  writeModule("laterGlyphs", [...painted, ...screens, ...namesIn("content", /\.(json|ts)$/)], [...first, ...untilLogin])
}

/** Returns the kit pictures of a prefab whose glyph isn't in the modules that `writeGlyphs` has written. */
export function unknownGlyphs(prefab: PrefabNode): string[] {
  const pictures = JSON.stringify(prefab).matchAll(/"(kit\/(?:glyph|token)-\d+\/[^/"]+\/([^"]+))"/g)
  return [...pictures].flatMap(([, picture, glyph]) => (glyph! in signs || shipped.has(glyph!) ? [] : picture!))
}

/** Returns all strings in the files that could be the name of a glyph, also at the end of a path. */
function namesIn(folder: string, files: RegExp): string[] {
  const text = filesIn(folder, files)
    .map(file => readFileSync(file, "utf8"))
    .join("\n")
  return [...text.matchAll(/["/]([a-z][a-z0-9]*(?:-[a-z0-9]+)*)["`]/g)].map(([, found]) => found!)
}

function writeModule(module: string, names: readonly string[], known: readonly string[] = []): void {
  const used = [...new Set(names)].filter(name => outlines[name] && !known.includes(name)).sort()
  for (const name of used) shipped.add(name)
  const lines = used.map(name => `  "${name}": "${/d="([^"]+)"/.exec(outlines[name]!.body)![1]}",\n`)
  const head = "/** Game-icons.net, CC BY 3.0. Written by tools/build/glyphs.ts. */"
  writeChanged(
    `build/generated/${module}.ts`,
    `${head}\nexport const glyphs: Record<string, string> = {\n${lines.join("")}}\n`,
  )
}
