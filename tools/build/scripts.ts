import { readFileSync } from "node:fs"
import { join, relative, resolve } from "node:path"
import { type BuildOptions, build, type Plugin } from "esbuild"
import { filesIn, writeChanged } from "../files"
import { smallPixi } from "./smallPixi"

/**
 * The program comes in three scripts. `boot` is loaded first: the first scene with what it needs of `src/base`,
 * `src/engine` and `src/art`, drawn or headless. `art` makes what has no file, `script` is the game, both the same for
 * either. They are loaded after the hot update and find the modules that boot has in `globalThis.shared`, by their path
 * below src.
 */
export async function buildScripts(outDir: string, headlessDir: string, minify: boolean): Promise<void> {
  const entries = { [join(outDir, "boot.js")]: drawn, [join(headlessDir, "boot.js")]: headless }
  const shared = await modulesOf(Object.values(entries))
  const registry = [
    ...shared.map((module, i) => `import * as m${i} from "./src/${module}"`),
    `globalThis.shared = { ${shared.map((module, i) => `"${module}": m${i}`).join(", ")} }`,
  ]
  const plugins = [await readFromBoot(shared)]
  const built = await Promise.all([
    ...Object.entries(entries).map(([outfile, entry]) => bundle([...registry, ...entry], { outfile, minify })),
    bundle(['import "./src/art"'], { outfile: join(outDir, "script/art.js"), minify, plugins }),
    // Singletons are found by the names of their classes.
    bundle(game(), { outfile: join(outDir, "script/script.js"), minify, plugins, keepNames: true }),
  ])
  for (const { path, contents } of built.flatMap(({ outputFiles }) => outputFiles!)) writeChanged(path, contents)
}

const begin = 'import { boot } from "./src/boot"'
/** Whoever runs it sets the platform and then calls `boot`. */
const headless = [begin, "globalThis.boot = boot"]
const drawn = ['import { openPage } from "./src/engine/browser/openPage"', begin, "openPage(boot)"]

/** The shared services stand before any feature is loaded. */
const game = () =>
  ["src/script.ts", ...filesIn("src/game", /(^|\/)(index|views)\.ts$/)].map(file => `import "./${file}"`)

function bundle(lines: string[], options: BuildOptions) {
  return build({
    stdin: { contents: lines.join("\n"), resolveDir: process.cwd(), loader: "ts" },
    bundle: true,
    format: "iife",
    target: "es2022",
    legalComments: "none",
    metafile: true,
    logLevel: "warning",
    sourcemap: !options.minify && !!options.outfile,
    write: false,
    plugins: [smallPixi],
    ...options,
  })
}

/** What either boot script has of the rooms that the game shares with it. */
async function modulesOf(entries: string[][]): Promise<string[]> {
  const found = new Set<string>()
  for (const { metafile } of await Promise.all(entries.map(lines => bundle(lines, {}))))
    for (const file of Object.keys(metafile!.inputs))
      if (/^src\/(base|art|engine\/(?!draw\/|browser\/))/.test(file) && file.endsWith(".ts"))
        found.add(file.slice("src/".length, -".ts".length))
  return [...found].sort()
}

/** Turns the game's imports of shared modules into reads of boot's. */
async function readFromBoot(shared: string[]): Promise<Plugin> {
  const exported = await exportsOf(shared)
  return {
    name: "read from boot",
    setup({ onResolve, onLoad }) {
      onResolve({ filter: /^\.\.?\// }, ({ path, resolveDir }) => {
        const module = relative("src", resolve(resolveDir, path))
        return exported.has(module) ? { path: module, namespace: "boot" } : undefined
      })
      onLoad({ filter: /.*/, namespace: "boot" }, ({ path }) => {
        const module = `globalThis.shared["${path}"]`
        // What a module may set anew is read from it each time.
        if (/^export let /m.test(readFileSync(`src/${path}.ts`, "utf8")))
          return { contents: `module.exports = ${module}` }
        return { contents: `export const { ${exported.get(path)!.join(", ")} } = ${module}` }
      })
    },
  }
}

async function exportsOf(modules: string[]): Promise<Map<string, string[]>> {
  const { metafile } = await build({
    entryPoints: modules.map(module => `src/${module}.ts`),
    outdir: "build/unused",
    outbase: "src",
    bundle: false,
    write: false,
    metafile: true,
    format: "esm",
  })
  return new Map(
    Object.values(metafile.outputs).map(output => [
      output.entryPoint!.slice("src/".length, -".ts".length),
      output.exports,
    ]),
  )
}
