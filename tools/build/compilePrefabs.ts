import { basename, relative, resolve } from "node:path"
import type { PrefabNode } from "../../src/engine/Prefab"
import type { German } from "../../src/ui/kit/build"
import type { Element } from "../../src/ui/kit/jsx-runtime"
import { type Ran, runSources } from "./runSources"

export interface CompiledPrefab {
  file: string
  /** Undefined if the file has an error. */
  tree?: PrefabNode
  /** The asset path, if the file exports one. */
  path?: string
  /** The error message. It starts with file and line. */
  error?: string
}

/** What a prefab file exports. */
interface PrefabModule {
  default?: Element
  path?: string
}

interface Sources {
  /** Functions that run the files, in the same order. */
  modules: (() => PrefabModule)[]
  kit: Pick<typeof import("../../src/ui/kit/build"), "buildPrefab">
}

/** Returns the id of an English text. */
export type TextId = (english: string) => number

/**
 * Runs `<Name>.prefab.tsx` files and returns their trees, or the error of a broken file. The root node is named after
 * the file.
 */
export async function compilePrefabs(files: string[], textId?: TextId, german?: German): Promise<CompiledPrefab[]> {
  try {
    const sources = await read(files)
    return files.map((file, i) => build(file, sources, i, textId, german))
  } catch (error) {
    if (files.length === 1) return [{ file: files[0]!, error: (error as Error).message }]
    // At least one file can't be bundled: compile them one by one to find out which.
    return (await Promise.all(files.map(file => compilePrefabs([file], textId, german)))).flat()
  }
}

function read(files: string[]): Promise<Ran<Sources>> {
  const requireOf = (file: string) => `require(${JSON.stringify(resolve(file))})`
  const modules = files.map(file => `() => ${requireOf(file)}`)
  return runSources(
    `module.exports = { modules: [${modules.join(",\n")}], kit: ${requireOf("src/ui/kit/build.ts")} }`,
    {
      jsx: "automatic",
      jsxDev: true,
      jsxImportSource: "#jsx",
      alias: { "#jsx/jsx-dev-runtime": resolve("src/ui/kit/jsx-runtime.ts") },
    },
  )
}

function build(
  file: string,
  { exports, explain }: Ran<Sources>,
  index: number,
  textId?: TextId,
  german?: German,
): CompiledPrefab {
  try {
    const { default: element, path } = exports.modules[index]!()
    if (!element) throw new Error(`${relative(".", file)}:1: a prefab file must export its tree as default`)
    // The boot screen is shown before the tables are loaded.
    const ofGame = !/(^|\/)src\/boot\//.test(file)
    const name = basename(file).replace(/\.prefab\.tsx$/, "")
    return { file, path, tree: exports.kit.buildPrefab(element, name, ofGame ? textId : undefined, german) }
  } catch (error) {
    const { message } = error as Error
    // Errors in a tag already include file and line.
    return { file, error: /^\S+:\d+: /.test(message) ? message : explain(error) }
  }
}
