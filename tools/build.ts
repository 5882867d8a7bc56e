import { cpSync, rmSync } from "node:fs"
import { join } from "node:path"
import { fileURLToPath } from "node:url"
import { writeGlyphs } from "./build/glyphs"
import { writeGoods } from "./build/goods"
import { buildPrefabs } from "./build/prefabs"
import { doubledNames, writeViewTypes } from "./build/registries"
import { buildScripts } from "./build/scripts"
import { writeSite } from "./build/site"
import { numberedTexts } from "./build/textIds"
import { writeTextKeys } from "./build/textKeys"
import { writeWarLands } from "./build/warLands"
import { buildContent, forgetScreenTexts } from "./content"
import { clientDir, headlessDir } from "./files"
import { buildProtocol } from "./protocol"

/** What goes to hosts; only `npm run build` writes it. */
const releaseDir = "dist/client"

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
  /** For hosts: into a folder that nothing else writes, and of nothing that earlier builds have left behind. */
  isRelease?: boolean
  /** A screen's text without German is a fault. While one is being written, it is only told. */
  needsGerman?: boolean
}

/** Builds the whole client: a site that any web host can serve, and unless it is a release its first script for Node.js. */
export async function buildClient({
  isRelease = false,
  minify = isRelease,
  lenient = false,
  needsGerman = isRelease,
}: BuildOptions = {}): Promise<void> {
  // A site is made by plain names first. The last one stays whole until everything is there.
  const [workDir, siteDir] = isRelease ? ["build/release", releaseDir] : ["build/site", clientDir]
  if (isRelease) rmSync(workDir, { recursive: true, force: true })
  const onFault = (message: string) => {
    if (!lenient) throw new SourceFault(message)
    console.error(message)
  }
  writeGoods()
  writeTextKeys()
  try {
    buildProtocol(join(workDir, "bundle-firstload-res"))
  } catch (error) {
    onFault((error as Error).message)
  }
  writeViewTypes()
  const faults = [...doubledNames(), ...numberedTexts()]
  if (faults.length) onFault(faults.join("\n"))
  writeGlyphs()
  writeWarLands(workDir)
  forgetScreenTexts()
  const works = [
    buildPrefabs(workDir, onFault),
    buildScripts(workDir, minify, isRelease ? null : "build/boot"),
  ] as const
  // A bundler that is cut short drowns the fault in words of its own.
  await Promise.allSettled(works)
  const [packs, firstScript] = await Promise.all(works)
  // After the prefabs, which name the texts of the screens.
  const untranslated = await buildContent(workDir).catch((error: Error) => {
    onFault(error.message)
    return []
  })
  if (untranslated.length && needsGerman) onFault(untranslated.join("\n"))
  else for (const text of untranslated) console.warn(text)
  writeSite({ from: workDir, packs, firstScript }, siteDir)
  if (!isRelease) cpSync("build/boot", headlessDir, { recursive: true })
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const began = performance.now()
  await buildOrExit({ isRelease: true })
  console.log(`built ${releaseDir} in ${((performance.now() - began) / 1000).toFixed(1)} s`)
}
