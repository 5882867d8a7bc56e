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
import { buildContent } from "./content"
import { clientDir, headlessDir } from "./files"
import { buildProtocol } from "./protocol"

/** The release for web hosts. Only `npm run build` writes it. */
const releaseDir = "dist/client"
/** The source maps of the release. They aren't uploaded. */
const releaseMapDir = "dist/maps/client"

/** How long open pages and running tests can still load the files of an earlier build, in milliseconds. */
const REMOVAL_DELAY = 30 * 60_000

/** An error in the game's sources. The message has file, line and reason. */
class SourceFault extends Error {}

/** Builds the client for a command. An error in the sources is printed without a stack, and ends the process. */
export async function buildOrExit(options?: BuildOptions): Promise<void> {
  try {
    await buildClient(options)
  } catch (error) {
    // The bundler has already printed its own errors.
    if (!(error instanceof SourceFault) && !(error as { errors?: unknown }).errors) throw error
    if (error instanceof SourceFault) console.error(error.message)
    process.exit(1)
  }
}

interface BuildOptions {
  minify?: boolean
  /** Errors in screens and tables are only printed. The results of the previous build are kept in their place. */
  lenient?: boolean
  /** Builds from scratch into the folder of the release. */
  isRelease?: boolean
  /** Missing German texts and faults in other translations are errors. Otherwise they are only printed. */
  needsTranslations?: boolean
}

/** Builds the client: a site that any web host can serve and, except for a release, the boot script for Node.js. */
export async function buildClient({
  isRelease = false,
  minify = isRelease,
  lenient = false,
  needsTranslations = isRelease,
}: BuildOptions = {}): Promise<void> {
  // Files are first written under their plain names. The existing site stays intact until all of them are ready.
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
  const works = [
    buildPrefabs(workDir, onFault),
    isRelease ? buildScripts(workDir, minify, null, releaseMapDir) : buildScripts(workDir, minify, "build/boot"),
  ] as const
  // Waits for both: an interrupted bundler prints errors of its own that hide the actual one.
  await Promise.allSettled(works)
  const [packs, firstScript] = await Promise.all(works)
  // After the prefabs, which register the texts of the screens.
  const faultyTexts = await buildContent(workDir).catch((error: Error) => {
    onFault(error.message)
    return []
  })
  if (faultyTexts.length && needsTranslations) onFault(faultyTexts.join("\n"))
  else for (const text of faultyTexts) console.warn(text)
  writeSite({ from: workDir, packs, firstScript }, siteDir, isRelease ? 0 : REMOVAL_DELAY)
  if (!isRelease) cpSync("build/boot", headlessDir, { recursive: true })
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const began = performance.now()
  await buildOrExit({ isRelease: true })
  console.log(`built ${releaseDir} in ${((performance.now() - began) / 1000).toFixed(1)} s`)
}
