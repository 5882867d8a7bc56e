import { existsSync, readFileSync } from "node:fs"
import { dirname, join } from "node:path"
import type { PrefabNode } from "../../src/engine/Prefab"
import { germanTexts, uiTextId } from "../content"
import { filesIn, writeChanged } from "../files"
import { compilePrefabs } from "./compilePrefabs"
import { unknownGlyphs } from "./glyphs"
import { missingNodes } from "./nodePaths"

/** Prefabs of the boot screen, which have their own bundle. */
const first = /^GameLoadingView$/

/**
 * Compiles all files `<Name>.prefab.tsx` into packs, one per source folder. Returns the asset paths in each pack. The
 * path of a prefab is the `path` that its file exports, otherwise its name in the folder that the feature's `views.ts`
 * names.
 */
export async function buildPrefabs(
  outDir: string,
  onFault: (message: string) => void,
): Promise<Record<string, string[]>> {
  const built = await compilePrefabs(filesIn("src", /\.prefab\.tsx$/), uiTextId, germanTexts())
  const faults = built.flatMap(({ file, error, tree }) => [
    ...(error ? [error] : []),
    ...(tree ? unknownGlyphs(tree) : []).map(
      picture => `${file}: there is no glyph for ${picture}, or its name isn't written out in a .tsx file`,
    ),
  ])
  const trees = new Map(built.flatMap(({ file, tree }) => (tree ? [[file, tree]] : [])))
  // The nodes of broken prefabs are unknown, so paths can only be checked if there are none.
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

/**
 * Returns the asset folder in the call `enterViews("ui/module/…", …)` of the nearest `views.ts` in this or a parent
 * folder.
 */
function assetFolder(folder: string): string {
  for (let at = folder; at !== "."; at = dirname(at)) {
    const index = join(at, "views.ts")
    const named = existsSync(index) && /\benterViews\(\s*"([^"]+)"/.exec(readFileSync(index, "utf8"))
    if (named) return named[1]!
  }
  return folder
}
