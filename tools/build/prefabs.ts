import { existsSync, readFileSync } from "node:fs"
import { dirname, join } from "node:path"
import type { PrefabNode } from "../../src/engine/Prefab"
import { uiTextId } from "../content"
import { filesIn, writeChanged } from "../files"
import { compilePrefabs } from "./compilePrefabs"
import { unknownGlyphs } from "./glyphs"
import { missingNodes } from "./nodePaths"

/** Prefabs of the first picture come with a bundle of their own. */
const first = /^GameLoadingView$/

/**
 * Writes every `<Name>.prefab.tsx` into packs, one for each folder of the sources, and gives the paths in each pack. A
 * prefab's path is its own `path`, else its name in the folder that the feature's index names.
 */
export async function buildPrefabs(
  outDir: string,
  onFault: (message: string) => void,
): Promise<Record<string, string[]>> {
  const built = await compilePrefabs(filesIn("src", /\.prefab\.tsx$/), uiTextId)
  const faults = built.flatMap(({ file, error, tree }) => [
    ...(error ? [error] : []),
    ...(tree ? unknownGlyphs(tree).map(picture => `${file}: there is no glyph for ${picture}`) : []),
  ])
  const trees = new Map(built.flatMap(({ file, tree }) => (tree ? [[file, tree]] : [])))
  // What a broken prefab has nobody knows.
  if (trees.size === built.length) faults.push(...missingNodes(trees))
  if (faults.length) onFault(`broken prefabs:\n${faults.join("\n")}`)
  const packs: Record<string, Record<string, PrefabNode>> = {}
  for (const { file, tree, path } of built) {
    if (!tree) continue
    const own = path ?? `${assetFolder(dirname(file))}/${tree.name}`
    const folder = dirname(file).replace(/^src\/(game\/)?/, "")
    const pack = `${first.test(own) ? "bundle-LoadingView" : "bundle-res"}/packs/${folder.replaceAll("/", "-")}.json`
    packs[pack] ??= {}
    packs[pack][own] = tree
  }
  for (const [file, pack] of Object.entries(packs)) writeChanged(join(outDir, file), JSON.stringify(pack))
  return Object.fromEntries(Object.entries(packs).map(([file, pack]) => [file, Object.keys(pack)]))
}

/** The folder that the nearest `views.ts` above names in `enterViews("ui/module/…", …)`. */
function assetFolder(folder: string): string {
  for (let at = folder; at !== "."; at = dirname(at)) {
    const index = join(at, "views.ts")
    const named = existsSync(index) && /\benterViews\(\s*"([^"]+)"/.exec(readFileSync(index, "utf8"))
    if (named) return named[1]!
  }
  return folder
}
