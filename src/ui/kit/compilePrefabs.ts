import { createRequire } from "node:module"
import { basename, relative, resolve } from "node:path"
import { type BuildFailure, build as bundle } from "esbuild"
import type { PrefabNode } from "../../engine/Prefab"
import type { Element } from "./jsx-runtime"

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

type Kit = Pick<typeof import("./build"), "buildPrefab">

/** Gives an English text its `Language_ui` id. */
export type TextId = (english: string) => number

/**
 * Runs `<Name>.prefab.tsx` files and gives their trees. A broken file gives its error and stops none of the others. The
 * root node is named after the file.
 */
export async function compilePrefabs(files: string[], textId?: TextId): Promise<CompiledPrefab[]> {
  const whole = await run(files)
  if (whole) return files.map((file, i) => build(file, whole.modules[i]!, whole.kit, textId))
  // Some file can't even be read: find out which.
  return Promise.all(
    files.map(async file => {
      const errors: string[] = []
      const single = await run([file], errors)
      return single ? build(file, single.modules[0]!, single.kit, textId) : { file, error: errors.join("\n") }
    }),
  )
}

async function run(
  files: string[],
  errors: string[] = [],
): Promise<{ modules: (() => PrefabModule)[]; kit: Kit } | null> {
  const lines = files.map(file => `() => require(${JSON.stringify(resolve(file))})`)
  const contents = `module.exports = { modules: [${lines.join(",\n")}], kit: require(${JSON.stringify(resolve(import.meta.dirname, "build.ts"))}) }`
  try {
    const { outputFiles } = await bundle({
      stdin: { contents, resolveDir: process.cwd() },
      bundle: true,
      write: false,
      format: "cjs",
      platform: "node",
      jsx: "automatic",
      jsxDev: true,
      jsxImportSource: "#jsx",
      alias: { "#jsx/jsx-dev-runtime": resolve(import.meta.dirname, "jsx-runtime.ts") },
      logLevel: "silent",
    })
    const module = { exports: {} as { modules: (() => PrefabModule)[]; kit: Kit } }
    new Function("module", "require", outputFiles[0]!.text)(module, createRequire(resolve("x.js")))
    return module.exports
  } catch (error) {
    const failure = error as Partial<BuildFailure>
    if (!failure.errors) throw error
    for (const { location, text } of failure.errors)
      errors.push(location ? `${location.file}:${location.line}: ${text}` : text)
    return null
  }
}

function build(file: string, load: () => PrefabModule, kit: Kit, textId?: TextId): CompiledPrefab {
  try {
    const { default: element, path } = load()
    if (!element) throw new Error(`${relative(".", file)}:1: a prefab file exports its tree as default`)
    // The first screen is shown before there are tables.
    const ofGame = !/(^|\/)src\/boot\//.test(file)
    const name = basename(file).replace(/\.prefab\.tsx$/, "")
    return { file, path, tree: kit.buildPrefab(element, name, ofGame ? textId : undefined) }
  } catch (error) {
    const reason = error instanceof Error ? error.message : String(error)
    // Faults within a tag say where they are; those outside have only their file.
    return { file, error: /^\S+:\d+: /.test(reason) ? reason : `${relative(".", file)}: ${reason}` }
  }
}
