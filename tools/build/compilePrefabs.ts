import { basename, relative, resolve } from "node:path"
import type { PrefabNode } from "../../src/engine/Prefab"
import type { Element } from "../../src/ui/kit/jsx-runtime"
import { type Ran, runSources } from "./runSources"

export interface CompiledPrefab {
  file: string
  /** Absent when the file is at fault. */
  tree?: PrefabNode
  /** The asset path, where the file exports its own. */
  path?: string
  /** Starts with file and line. */
  error?: string
}

/** What a prefab file exports. */
interface PrefabModule {
  default?: Element
  path?: string
}

interface Sources {
  /** Each runs its file. */
  modules: (() => PrefabModule)[]
  kit: Pick<typeof import("../../src/ui/kit/build"), "buildPrefab">
}

/** Gives an English text its number. */
export type TextId = (english: string) => number

/**
 * Runs `<Name>.prefab.tsx` files and gives their trees. A broken file gives its error and stops none of the others. The
 * root node is named after the file.
 */
export async function compilePrefabs(files: string[], textId?: TextId): Promise<CompiledPrefab[]> {
  try {
    const sources = await read(files)
    return files.map((file, i) => build(file, sources, i, textId))
  } catch (error) {
    if (files.length === 1) return [{ file: files[0]!, error: (error as Error).message }]
    // Some file can't even be read: find out which.
    return (await Promise.all(files.map(file => compilePrefabs([file], textId)))).flat()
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

function build(file: string, { exports, explain }: Ran<Sources>, index: number, textId?: TextId): CompiledPrefab {
  try {
    const { default: element, path } = exports.modules[index]!()
    if (!element) throw new Error(`${relative(".", file)}:1: a prefab file exports its tree as default`)
    // The first screen is shown before there are tables.
    const ofGame = !/(^|\/)src\/boot\//.test(file)
    const name = basename(file).replace(/\.prefab\.tsx$/, "")
    return { file, path, tree: exports.kit.buildPrefab(element, name, ofGame ? textId : undefined) }
  } catch (error) {
    const { message } = error as Error
    // Faults within a tag say where they are.
    return { file, error: /^\S+:\d+: /.test(message) ? message : explain(error) }
  }
}
