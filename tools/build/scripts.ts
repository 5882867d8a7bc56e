import { createHash } from "node:crypto"
import { readFileSync } from "node:fs"
import { join, relative, resolve } from "node:path"
import { type BuildOptions, build, type Plugin } from "esbuild"
import { filesIn, writeChanged } from "../files"
import { smallLibraries } from "./smallLibraries"

/**
 * The program comes in scripts. `boot` is loaded first: the first scene with what it needs of `src/base`, `src/engine` and
 * `src/art`, drawn or headless. After the hot update follow `art`, which makes what the login needs and has no file, and
 * `script`: the game with all its singletons and the screens up to the login. While the player stands there, `laterArt`
 * and `screens` bring the rest but the small games, each of which comes when it is first opened. Later scripts find the
 * modules of earlier ones in `globalThis.shared`, by their path below src. `boot` without a picture has a folder of its own,
 * where one is wanted. Gives the name of `boot` as the manifest has it: with its checksum, for others don't fit.
 */
export async function buildScripts(outDir: string, minify: boolean, headlessDir: string | null): Promise<string> {
  const entries = { [join(outDir, "boot.js")]: drawn, ...(headlessDir && { [join(headlessDir, "boot.js")]: headless }) }
  const ofBoot = await modulesOf([drawn, headless], file => /^src\/(base|art|engine\/(?!draw\/|browser\/))/.test(file))
  const readsBoot = await readFrom(ofBoot)
  // What both the game and its later screens are made of lives in the game.
  const laterViews = [...screens(), ...smallGames().flatMap(({ lines }) => lines)]
  const [ofGame, ofScreens] = await Promise.all([modulesOf([game()], isSource), modulesOf([laterViews], isSource)])
  const ofScript = ofGame.filter(module => ofScreens.includes(module) && !ofBoot.includes(module))
  const readsAll = await readFrom([...ofBoot, ...ofScript])
  const built = await Promise.all([
    ...Object.entries(entries).map(([outfile, entry]) => bundle([...registry(ofBoot), ...entry], { outfile, minify })),
    bundle(['import "./src/art/untilLogin"'], { outfile: join(outDir, "script/art.js"), minify, plugins: [readsBoot] }),
    // Singletons are found by the names of their classes.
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
  for (const { path, contents, text } of files)
    writeChanged(path, path.endsWith("/boot.js") ? `globalThis.firstScript = "${firstScript}";${text}` : contents)
  return firstScript
}

/** Hands modules to later scripts. */
function registry(modules: readonly string[]): string[] {
  return [
    ...modules.map((module, i) => `import * as m${i} from "./src/${module}"`),
    `globalThis.shared = { ...globalThis.shared, ${modules.map((module, i) => `"${module}": m${i}`).join(", ")} }`,
  ]
}

const begin = 'import { boot } from "./src/boot"'
/** Whoever runs it sets the platform and then calls `boot`. */
const headless = [begin, "globalThis.boot = boot"]
const drawn = ['import { openPage } from "./src/engine/browser/openPage"', begin, "openPage(boot)"]

/** Features whose screens the player can meet before the game is entered. */
const UNTIL_LOGIN = /^src\/game\/(start|shared)\//
const SMALL_GAME = /^src\/game\/games\/small\/(\w+)\/views\.ts$/
/** All events with a slingshot share one script: it brings the physics. */
const SLINGSHOT = /^src\/game\/activity\/\w+\/shot\/views\.ts$/
const imports = (files: readonly string[]) => files.map(file => `import "./${file}"`)
const isSource = (file: string) => file.startsWith("src/") && /\.tsx?$/.test(file)

/** The shared services stand before any feature is loaded. */
const game = () => {
  const views = filesIn("src/game", /(^|\/)views\.ts$/).filter(file => UNTIL_LOGIN.test(file))
  return imports(["src/script.ts", ...filesIn("src/game", /(^|\/)index\.ts$/), ...views])
}
const laterFiles = () => filesIn("src/game", /(^|\/)views\.ts$/).filter(file => !UNTIL_LOGIN.test(file))
const screens = () => imports(laterFiles().filter(file => !SMALL_GAME.test(file) && !SLINGSHOT.test(file)))
/** Their scripts are named after their folders. */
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
    sourcemap: !options.minify && !!options.outfile,
    write: false,
    ...options,
    plugins: [smallLibraries, ...(options.plugins ?? [])],
  })
}

/** What scripts are made of, as far as it is wanted. */
async function modulesOf(entries: string[][], isWanted: (file: string) => boolean): Promise<string[]> {
  const found = new Set<string>()
  for (const { metafile } of await Promise.all(entries.map(lines => bundle(lines, {}))))
    for (const file of Object.keys(metafile!.inputs))
      if (isWanted(file) && file.endsWith(".ts")) found.add(file.slice("src/".length, -".ts".length))
  return [...found].sort()
}

/** Turns imports of modules that earlier scripts hold into reads of theirs. */
async function readFrom(earlier: string[]): Promise<Plugin> {
  const exported = await exportsOf(earlier)
  return {
    name: "read from earlier scripts",
    setup({ onResolve, onLoad }) {
      onResolve({ filter: /^\.\.?\// }, ({ path, resolveDir, kind }) => {
        // The script that holds a module takes it from its file.
        if (kind === "entry-point") return undefined
        const module = relative("src", resolve(resolveDir, path))
        return exported.has(module) ? { path: module, namespace: "earlier" } : undefined
      })
      onLoad({ filter: /.*/, namespace: "earlier" }, ({ path }) => {
        const module = `globalThis.shared["${path}"]`
        const names = exported.get(path)!
        // What a module may set anew is read from it each time.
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
