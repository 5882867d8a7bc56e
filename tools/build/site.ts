import { createHash } from "node:crypto"
import { existsSync, readdirSync, readFileSync, rmSync } from "node:fs"
import { createRequire } from "node:module"
import { dirname, join } from "node:path"
import { relative } from "node:path/posix"
import { GlobalDefine } from "../../src/base/GlobalDefine"
import {
  addressOf,
  MANIFEST,
  type Manifest,
  type ReleasedFile,
  type ReleasedFiles,
  readManifest,
} from "../../src/base/Manifest"
import { SCRIPTS } from "../../src/boot/gameScripts"
import { fontWeight } from "../../src/engine/text/advances"
import { filesIn, writeChanged } from "../files"
import { readReplacements } from "./replacements"

interface Built {
  /** Folder with all files under their plain names, without checksums. */
  from: string
  /** The paths of the prefabs in each pack. */
  packs: Record<string, string[]>
  firstScript: string
}

/** Packages that the site contains, as fonts or in scripts. Their licences must accompany them. */
const releasedPackages = [
  "@fontsource/fredoka",
  "@fontsource/zcool-kuaile",
  "pixi.js",
  "eventemitter3",
  "colord",
  "planck",
  "fflate",
  "protobufjs",
]
/** Tables that only developers load. Their bundle has its own index. */
const UNRELEASED = "bundle-config-json/"
/** Files that the login needs. They are requested together. */
const first =
  /^bundle-(firstload-res\/config\/(datas|ownTexts|proto)|res\/packs\/(core|hub-main|shared-(guide|lowMode|message|reconnect)|start-login))\.\w+$/

/**
 * Writes the site. The page refers to the boot script and the manifest, and the manifest to all other files. Their
 * names contain a checksum, so the previous version stays usable until the new page is written. Its files are removed
 * by the first build after `delay` milliseconds.
 */
export function writeSite({ from, packs, firstScript }: Built, to: string, delay = 0): void {
  const site = new Site(to)
  const files: ReleasedFiles = {}
  const tables: ReleasedFiles = {}
  const paths = new Map<string, string>()
  for (const path of filesIn(from, /\.\w+$/)) paths.set(relative(from, path), path)
  const replacements = readReplacements()
  for (const [name, { path }] of replacements) paths.set(name, path)
  for (const [name, path] of paths) {
    const content = readFileSync(path)
    if (name === "boot.js") site.write(firstScript, content)
    else if (name.endsWith(".map")) site.write(name, content)
    else if (name.startsWith(UNRELEASED)) tables[name.slice(UNRELEASED.length)] = site.add(name, content)
    else
      files[name] = {
        ...site.add(name, content),
        ...replacements.get(name)?.properties,
        ...(first.test(name) && { first: true }),
        prefabs: packs[name],
      }
  }
  site.write(`${UNRELEASED}index.json`, JSON.stringify(tables))
  const manifest = JSON.stringify({ version: versionOf(to, firstScript, files), firstScript, files } satisfies Manifest)
  const boot = `"${firstScript}" integrity="${integrityOf(checksumOf(readFileSync(join(from, "boot.js"))))}"`
  const page = pageOf(site, boot, files, addressOf(MANIFEST, site.add(MANIFEST, manifest)))
  site.write("credits.txt", [readFileSync("CREDITS.md", "utf8"), ...releasedPackages.map(licenceOf)].join("\n"))
  site.write("deployment.json", existsSync("deployment.json") ? readFileSync("deployment.json") : "{}")
  site.write(MANIFEST, manifest)
  site.write("index.html", page)
  site.removeOthers(delay)
}

/** The output folder. Keeps track of the files written by this build. */
class Site {
  readonly #written = new Set<string>()

  constructor(private readonly folder: string) {}

  write(name: string, content: string | Uint8Array): void {
    writeChanged(join(this.folder, name), content)
    this.#written.add(name)
  }

  /** Writes a file under a name that contains its checksum. */
  add(name: string, content: string | Uint8Array): ReleasedFile {
    const sha256 = checksumOf(content)
    this.write(addressOf(name, { sha256 }), content)
    return { size: Buffer.byteLength(content), sha256 }
  }

  /** Removes the files of earlier builds that were replaced at least `delay` milliseconds ago. */
  removeOthers(delay: number): void {
    const record = `${this.folder}.replaced.json`
    const known: Record<string, number> = existsSync(record) ? JSON.parse(readFileSync(record, "utf8")) : {}
    /** The time of the replacement, by file. */
    const replaced: typeof known = {}
    const now = Date.now()
    for (const path of filesIn(this.folder, /\.\w+$/)) {
      const name = relative(this.folder, path)
      if (this.#written.has(name)) continue
      const time = known[name] ?? now
      if (now - time < delay) replaced[name] = time
      // Another build may have removed the file.
      else rmSync(path, { force: true })
    }
    if (delay) writeChanged(record, JSON.stringify(replaced))
  }
}

/** Returns the version with the build number: the Unix time in seconds, or the last number if nothing has changed. */
function versionOf(site: string, firstScript: string, files: ReleasedFiles): string {
  const path = join(site, MANIFEST)
  const last = existsSync(path) ? readManifest(readFileSync(path, "utf8")) : null
  const isSame = last && JSON.stringify([last.firstScript, last.files]) === JSON.stringify([firstScript, files])
  return isSame ? last.version : `${GlobalDefine.VERSION}.${Math.floor(Date.now() / 1000)}`
}

/** `boot` is the address of the first script, in quotation marks, and its other attributes. */
function pageOf(site: Site, boot: string, files: ReleasedFiles, manifest: string): string {
  const fonts = Object.values(fontWeight)
    .map(weight => addFont(site, "fredoka", weight))
    .join("")
    .replaceAll("url(", "url(fonts/")
  const latin = [...fonts.matchAll(/fonts\/fredoka-latin-\d[^)]+/g)].map(
    ([file]) => `<link rel="preload" as="font" type="font/woff2" crossorigin="anonymous" href="${file}" />`,
  )
  // The styles of the Chinese font are large, so the page loads them after the boot screen.
  const chinese = addressOf("fonts/chinese.css", site.add("fonts/chinese.css", addFont(site, "zcool-kuaile", 400)))
  const next = SCRIPTS.map(script => `<link href="${addressOf(script, files[script]!)}" />`)
  const bootScreen = Object.keys(files).find(name => name.startsWith("bundle-LoadingView/"))!
  return readFileSync("tools/build/page.html", "utf8")
    .replace("/* fonts */", fonts)
    .replace("<!-- latin -->", latin.join("\n    "))
    .replace("project.manifest", manifest)
    .replace("bootScreen.json", addressOf(bootScreen, files[bootScreen]!))
    .replace("fonts/chinese.css", chinese)
    .replace("<!-- next -->", next.join("\n      "))
    .replace('"boot.js"', boot)
}

/** Returns the text of a package's licence below the package's name. */
function licenceOf(name: string): string {
  const folder = join("node_modules", name)
  const file = readdirSync(folder).find(file => file.startsWith("LICENSE"))!
  return `${name}\n\n${readFileSync(join(folder, file), "utf8").trimEnd()}\n`
}

function integrityOf(sha256: string): string {
  return `sha256-${Buffer.from(sha256, "hex").toString("base64")}`
}

/** Returns the SHA-256 checksum in hexadecimal. */
function checksumOf(content: string | Uint8Array): string {
  return createHash("sha256").update(content).digest("hex")
}

function fontFolder(family: string): string {
  return dirname(createRequire(import.meta.url).resolve(`@fontsource/${family}/package.json`))
}

/** Adds the files of a font to the site. Returns the `@font-face` rules that refer to them. */
function addFont(site: Site, family: string, weight: number): string {
  const folder = fontFolder(family)
  return readFileSync(join(folder, `${weight}.css`), "utf8")
    .replace(/\/\*.*?\*\/\s*/gs, "")
    .replace(/, url\([^)]*\.woff\) format\('woff'\)/g, "")
    .replace(/url\(\.\/files\/([\w-]+\.woff2)\)/g, (_, file) => {
      const font = site.add(`fonts/${file}`, readFileSync(join(folder, "files", file)))
      return `url(${addressOf(file, font)})`
    })
}
