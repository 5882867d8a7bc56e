import { createHash } from "node:crypto"
import { copyFileSync, existsSync, mkdirSync, readFileSync, rmSync, statSync } from "node:fs"
import { createRequire } from "node:module"
import { dirname, join, relative } from "node:path"
import { fileURLToPath } from "node:url"
import { GlobalDefine } from "../src/base/GlobalDefine"
import { SCRIPTS } from "../src/boot/gameScripts"
import { MANIFEST, type Manifest } from "../src/boot/update/Manifest"
import { SCRIPT_BUILD } from "../src/core/start/scriptBuild"
import type { BundleIndex } from "../src/engine/assets/Bundle"
import { pictureSize } from "../src/engine/assets/pictureSize"
import { fontWeight } from "../src/engine/text/advances"
import { writeGlyphs } from "./build/glyphs"
import { writeGoods } from "./build/goods"
import { buildPrefabs } from "./build/prefabs"
import { doubledNames, writeViewTypes } from "./build/registries"
import { buildScripts } from "./build/scripts"
import { missingTexts } from "./build/textIds"
import { writeWarLands } from "./build/warLands"
import { buildContent, forgetScreenTexts } from "./content"
import { filesIn, writeChanged } from "./files"
import { buildProtocol } from "./protocol"

export const clientDir = "dist/client"
export const headlessDir = "dist/headless"

const bundles = [
  "bundle-LoadingView",
  "bundle-config-json",
  "bundle-firstload-res",
  "bundle-res",
  "resources",
  "script",
]

/** Something in the game's sources, told by file, line and reason. */
class SourceFault extends Error {}

/** For commands: a fault in the sources ends them with its own words alone. */
export async function buildOrExit(options?: BuildOptions): Promise<void> {
  try {
    await buildClient(options)
  } catch (error) {
    // The bundler has told its own already.
    if (!(error instanceof SourceFault) && !(error as { errors?: unknown }).errors) throw error
    if (error instanceof SourceFault) console.error(error.message)
    process.exit(1)
  }
}

interface BuildOptions {
  /** For players. */
  minify?: boolean
  /** Faults in screens and tables are told, and what was built before stays in their place. */
  lenient?: boolean
}

/**
 * Builds the whole client. What comes out in dist/client is a site that any web host can serve; dist/headless holds the
 * first script of the same program for Node.js.
 */
export async function buildClient({ minify = false, lenient = false }: BuildOptions = {}): Promise<void> {
  const onFault = (message: string) => {
    if (!lenient) throw new SourceFault(message)
    console.error(message)
  }
  for (const bundle of bundles) mkdirSync(join(clientDir, bundle), { recursive: true })
  writeGoods()
  try {
    buildProtocol(join(clientDir, "bundle-firstload-res"))
  } catch (error) {
    onFault((error as Error).message)
  }
  writeViewTypes()
  const faults = [...doubledNames(), ...missingTexts()]
  if (faults.length) onFault(faults.join("\n"))
  writeGlyphs()
  writeWarLands(clientDir)
  forgetScreenTexts()
  const works = [buildPrefabs(clientDir, onFault), buildScripts(clientDir, headlessDir, minify)] as const
  // A bundler that is cut short drowns the fault in words of its own.
  await Promise.allSettled(works)
  const [packs] = await Promise.all(works)
  // After the prefabs, which name the texts of the screens.
  await buildContent(clientDir).catch((error: Error) => onFault(error.message))
  for (const bundle of bundles) writeIndex(bundle, packs[bundle] ?? {})
  writePage()
  writeManifest()
}

function writeIndex(bundle: string, packs: BundleIndex["packs"]): void {
  const folder = join(clientDir, bundle)
  const files: BundleIndex["files"] = {}
  for (const path of filesIn(folder, /\.\w+$/)) {
    const file = relative(folder, path)
    if (file === "index.json" || file.endsWith(".map") || packs[file]) continue
    const picture = /\.(png|jpg|webp|gif)$/.test(file) ? pictureSize(readFileSync(path)) : null
    files[file.replace(/\.\w+$/, "")] = { file, ...picture }
  }
  const named = [...Object.keys(packs), ...Object.values(files).map(({ file }) => file)]
  const versions = Object.fromEntries(named.map(file => [file, checksum(join(folder, file)).slice(0, 8)]))
  writeChanged(join(folder, "index.json"), JSON.stringify({ packs, files, versions } satisfies BundleIndex))
}

function writePage(): void {
  mkdirSync(join(clientDir, "fonts"), { recursive: true })
  const page = readFileSync("tools/build/page.html", "utf8")
  const fonts = Object.values(fontWeight).map(weight => copyFont("fredoka", weight))
  writeChanged(
    join(clientDir, "index.html"),
    page
      .replace("/* fonts */", fonts.join("").replaceAll("url(", "url(fonts/"))
      .replace("boot.js", file => `${file}?${checksum(join(clientDir, file)).slice(0, 8)}`)
      .replace("<!-- next -->", SCRIPTS.map(preload).join("\n      ")),
  )
  // Hundreds of Chinese letters a file: the first screen stands before the page knows them.
  writeChanged(join(clientDir, "fonts/chinese.css"), copyFont("zcool-kuaile", 400))
  const settings = existsSync("deployment.json") ? readFileSync("deployment.json", "utf8") : "{}"
  writeChanged(join(clientDir, "deployment.json"), settings)
}

/** Asks for a script ahead of its time, with the very words by which it is asked for later. */
function preload(script: string): string {
  const sha256 = checksum(join(clientDir, script))
  const integrity = `sha256-${Buffer.from(sha256, "hex").toString("base64")}`
  return `<link rel="preload" as="script" crossorigin="anonymous" integrity="${integrity}" href="${script}?${sha256}" />`
}

/** Puts the files of a typeface into the client's fonts and gives the styles that name them. */
function copyFont(family: string, weight: number): string {
  const folder = dirname(createRequire(import.meta.url).resolve(`@fontsource/${family}/package.json`))
  return readFileSync(join(folder, `${weight}.css`), "utf8")
    .replace(/\/\*.*?\*\/\s*/gs, "")
    .replace(/, url\([^)]*\.woff\) format\('woff'\)/g, "")
    .replace(/url\(\.\/files\/([\w-]+\.woff2)\)/g, (_, file) => {
      copyFileSync(join(folder, "files", file), join(clientDir, "fonts", file))
      return `url(${file})`
    })
}

/** For the hot update: every file that players get, with its size and checksum. */
function writeManifest(): void {
  const files: Manifest["files"] = {}
  const released = bundles.filter(bundle => bundle !== "bundle-config-json")
  for (const path of released.flatMap(bundle => filesIn(join(clientDir, bundle), /\.\w+$/))) {
    if (path.endsWith(".map")) continue
    files[relative(clientDir, path)] = { size: statSync(path).size, sha256: checksum(path) }
  }
  const version = `${GlobalDefine.VERSION}.${SCRIPT_BUILD}`
  writeChanged(join(clientDir, MANIFEST), JSON.stringify({ version, files } satisfies Manifest))
}

function checksum(path: string): string {
  return createHash("sha256").update(readFileSync(path)).digest("hex")
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const began = performance.now()
  // Nothing that earlier builds left behind.
  rmSync(clientDir, { recursive: true, force: true })
  await buildOrExit({ minify: true })
  console.log(`built ${clientDir} in ${((performance.now() - began) / 1000).toFixed(1)} s`)
}
