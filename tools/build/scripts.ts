import { createHash } from "node:crypto"
import { readFileSync } from "node:fs"
import { basename, join, relative, resolve } from "node:path"
import { type BuildOptions, build, type Plugin } from "esbuild"
import { filesIn, withSlashes, writeChanged } from "../files"
import { smallLibraries } from "./smallLibraries"

/**
 * Builds the program as several scripts, in the order in which they are loaded:
 *
 * - `boot`: the boot screen, with the modules of `src/base`, `src/engine` and `src/art` that it needs
 * - after the hot update, `art`: generated pictures up to the login; `script`: the game with all singletons and the
 *   screens up to the login
 * - while the login screen is open, `laterArt` and `screens`: the remaining pictures and screens
 * - `games/…`: small games, each loaded when it is first opened
 *
 * Scripts access the modules of earlier ones through `globalThis.shared`, by their path in `src`. A headless version of
 * `boot` is written to `headlessDir`, unless that is null. Source maps of minified scripts are only written to `mapDir`.
 * Returns the file name of `boot`, which contains its checksum.
 */
export async function buildScripts(
  outDir: string,
  minify: boolean,
  headlessDir: string | null,
  mapDir?: string,
): Promise<string> {
  const entries = { [join(outDir, "boot.js")]: drawn, ...(headlessDir && { [join(headlessDir, "boot.js")]: headless }) }
  const ofBoot = await modulesOf([drawn, headless], file => /^src\/(base|art|engine\/(?!draw\/|browser\/))/.test(file))
  const readsBoot = await readFrom(ofBoot)
  // Modules that both the game and later screens use are part of `script`.
  const laterViews = [...screens(), ...smallGames().flatMap(({ lines }) => lines)]
  const [ofGame, ofScreens] = await Promise.all([modulesOf([game()], isInSrc), modulesOf([laterViews], isInSrc)])
  const ofScript = ofGame.filter(module => ofScreens.includes(module) && !ofBoot.includes(module))
  const readsAll = await readFrom([...ofBoot, ...ofScript])
  const built = await Promise.all([
    ...Object.entries(entries).map(([outfile, entry]) => bundle([...registry(ofBoot), ...entry], { outfile, minify })),
    bundle(['import "./src/art/untilLogin"'], { outfile: join(outDir, "script/art.js"), minify, plugins: [readsBoot] }),
    // Singletons are looked up by the names of their classes.
    bundle([...registry(ofScript), ...game()], {
      outfile: join(outDir, "script/script.js"),
      minify,
      plugins: [readsBoot],
      keepNames: true,
    }),
    bundle(['import "./src/art/later"'], {
      outfile: join(outDir, "script/laterArt.js"),
      minify,
      plugins: [readsBoot],
    }),
    ...[{ name: "screens", lines: screens() }, ...smallGames()].map(({ name, lines }) =>
      bundle(lines, { outfile: join(outDir, `script/${name}.js`), minify, plugins: [readsAll], keepNames: true }),
    ),
  ])
  const files = built.flatMap(({ outputFiles }) => outputFiles!)
  const boot = files.find(({ path }) => path === resolve(outDir, "boot.js"))!
  const firstScript = `boot.${createHash("sha256").update(boot.contents).digest("hex").slice(0, 12)}.js`
  const start = `globalThis.firstScript = "${firstScript}";`
  for (const { path, contents, text } of files)
    if (!minify || path.endsWith(".js")) writeChanged(path, basename(path) === "boot.js" ? start + text : contents)
    else if (mapDir) {
      const offset = { line: 0, column: basename(path) === "boot.js.map" ? start.length : 0 }
      const map = { version: 3, sections: [{ offset, map: JSON.parse(text) }] }
      writeChanged(join(mapDir, relative(outDir, path)), JSON.stringify(map))
    }
  return firstScript
}

/** Returns the code that makes modules available to later scripts. */
function registry(modules: readonly string[]): string[] {
  return [
    ...modules.map((module, i) => `import * as m${i} from "./src/${module}"`),
    `globalThis.shared = { ...globalThis.shared, ${modules.map((module, i) => `"${module}": m${i}`).join(", ")} }`,
  ]
}

const begin = 'import { boot } from "./src/boot"'
/** The code that runs this script must set the platform and then call `boot`. */
const headless = [begin, "globalThis.boot = boot"]
const drawn = ['import { openPage } from "./src/engine/browser/openPage"', begin, "openPage(boot)"]

/** Features with screens that can open before the hero enters the game. */
const UNTIL_LOGIN = /^src\/game\/(start|shared)\//
const SMALL_GAME = /^src\/game\/games\/small\/(\w+)\/views\.ts$/
/** All events with a slingshot share one script, which contains the physics engine. */
const SLINGSHOT = /^src\/game\/activity\/\w+\/shot\/views\.ts$/
const imports = (files: readonly string[]) => files.map(file => `import "./${file}"`)
const isInSrc = (file: string) => file.startsWith("src/")

/** Shared services are imported before the features. */
const game = () => {
  const views = filesIn("src/game", /(^|\/)views\.ts$/).filter(file => UNTIL_LOGIN.test(file))
  return imports(["src/script.ts", ...filesIn("src/game", /(^|\/)index\.ts$/), ...views])
}
const laterFiles = () => filesIn("src/game", /(^|\/)views\.ts$/).filter(file => !UNTIL_LOGIN.test(file))
const screens = () => imports(laterFiles().filter(file => !SMALL_GAME.test(file) && !SLINGSHOT.test(file)))
/** The scripts of small games are named after their folders. */
const smallGames = () => [
  ...laterFiles().flatMap(file => {
    const name = SMALL_GAME.exec(file)?.[1]
    return name ? [{ name: `games/${name}`, lines: imports([file]) }] : []
  }),
  { name: "games/slingshot", lines: imports(laterFiles().filter(file => SLINGSHOT.test(file))) },
]

function bundle(lines: string[], options: BuildOptions) {
  return build({
    stdin: { contents: lines.join("\n"), resolveDir: process.cwd(), loader: "ts" },
    bundle: true,
    format: "iife",
    target: "es2022",
    legalComments: "none",
    metafile: true,
    logLevel: "warning",
    sourcemap: !!options.outfile && (options.minify ? "external" : true),
    write: false,
    ...options,
    plugins: [smallLibraries, ...(options.plugins ?? [])],
  })
}

/** Returns the modules that the entries import and that the filter accepts. */
async function modulesOf(entries: string[][], isWanted: (file: string) => boolean): Promise<string[]> {
  const found = new Set<string>()
  for (const { metafile } of await Promise.all(entries.map(lines => bundle(lines, {}))))
    for (const file of Object.keys(metafile!.inputs))
      if (isWanted(file) && file.endsWith(".ts")) found.add(file.slice("src/".length, -".ts".length))
  return [...found].sort()
}

/** Returns a plugin that replaces imports of modules in earlier scripts with reads from `globalThis.shared`. */
async function readFrom(earlier: string[]): Promise<Plugin> {
  const exported = await exportsOf(earlier)
  return {
    name: "read from earlier scripts",
    setup({ onResolve, onLoad }) {
      onResolve({ filter: /^\.\.?\// }, ({ path, resolveDir, kind }) => {
        // Entry points are bundled from their files.
        if (kind === "entry-point") return undefined
        const module = withSlashes(relative("src", resolve(resolveDir, path)))
        return exported.has(module) ? { path: module, namespace: "earlier" } : undefined
      })
      onLoad({ filter: /.*/, namespace: "earlier" }, ({ path }) => {
        const module = `globalThis.shared["${path}"]`
        const names = exported.get(path)!
        // Variables that can change are read from the module on each access.
        if (/^export let /m.test(readFileSync(`src/${path}.ts`, "utf8")) || names.includes("default"))
          return { contents: `module.exports = ${module}` }
        return { contents: `export const { ${names.join(", ")} } = ${module}` }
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
