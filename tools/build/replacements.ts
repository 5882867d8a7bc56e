import { existsSync, readFileSync } from "node:fs"
import { dirname } from "node:path"
import type { ReleasedFile } from "../../src/base/Manifest"
import { pictureSize } from "../../src/engine/assets/pictureSize"
import type { SkeletonFile } from "../../src/engine/skeleton/SkeletonFile"
import { filesIn } from "../files"

/** A file that replaces a generated picture, figure or sound. */
interface Replacement {
  path: string
  properties: Partial<ReleasedFile>
}

/** The content of "panel.png.json". Lengths are in pixels of "panel.png". */
interface Properties {
  border?: [number, number, number, number]
  bleed?: number
  /** Pixels per unit of the screen. */
  scale?: number
  /** In seconds. */
  duration?: number
}

const FOLDER = "assets"
const pictures = ["png", "jpg", "webp", "gif"]
const endings = [...pictures, "mp3", "m4a", "wav", "json"]
/** The README, and files that Windows adds to folders. */
const ignored = /^README\.md$|(^|\/)(Thumbs\.db|desktop\.ini)$/i

/**
 * Returns the files in `assets` that the game can use, by their path in the site. For each other file it prints the
 * reason, and the game keeps its generated picture, figure or sound.
 */
export function readReplacements(): Map<string, Replacement> {
  const paths = filesIn(FOLDER, /\.\w+$/).map(path => path.slice(FOLDER.length + 1))
  const names = new Set(paths.filter(name => !ignored.test(name)))
  const isFigure = (name: string) => name.endsWith(".json")
  const found = new Map<string, Replacement>()
  const used = new Set<string>()
  const attempt = (name: string, read: () => void) => {
    try {
      read()
    } catch (error) {
      found.delete(name)
      console.warn(`${FOLDER}/${name} isn't used: ${(error as Error).message}`)
    }
  }
  // Figures come after their pictures.
  for (const name of [...names].sort((a, b) => +isFigure(a) - +isFigure(b))) {
    // "panel.png.json" has the properties of "panel.png".
    if (isFigure(name) && names.has(stemOf(name))) continue
    attempt(name, () => {
      checkName(name, names)
      const path = `${FOLDER}/${name}`
      const content = readFileSync(path)
      if (!content.length) throw new Error("it is empty")
      if (isFigure(name)) for (const picture of picturesOf(name, content, found)) used.add(picture)
      found.set(name, { path, properties: isFigure(name) ? {} : propertiesOf(path, content) })
    })
  }
  for (const name of found.keys())
    attempt(name, () => {
      // It would hide the generated figure of the same name.
      if (/^bundle-res\/(figure|effect)\/\w+\/[^/]+$/.test(name) && !isFigure(name) && !used.has(name))
        throw new Error("no figure in this folder has a picture of this name")
    })
  return found
}

/** The game finds files without their ending. */
const stemOf = (name: string) => name.replace(/\.\w+$/, "")

function checkName(name: string, names: ReadonlySet<string>): void {
  if (!/^bundle-(res|LoadingView)\//.test(name)) throw new Error("it must be in bundle-res or bundle-LoadingView")
  if (!endings.some(ending => name.endsWith(`.${ending}`)))
    throw new Error(`the ending must be ${endings.join(", ")}, in lower case`)
  if (/[#%:?\\]/.test(name)) throw new Error("its name has one of the characters # % : ? \\")
  const twin = endings.map(ending => `${stemOf(name)}.${ending}`).find(other => other !== name && names.has(other))
  if (!twin) return
  const hint = [name, twin].some(name => name.endsWith(".json"))
    ? ". Export the pictures of a figure as single files"
    : ""
  throw new Error(`${twin} has the same name${hint}`)
}

/** Returns the size and the properties of a picture, in units of the screen, or those of a sound. */
function propertiesOf(path: string, content: Buffer): Partial<ReleasedFile> {
  const text = existsSync(`${path}.json`) ? readFileSync(`${path}.json`, "utf8") : "{}"
  const { border, bleed = 0, scale = 1, duration, ...others } = parse(text, `${path}.json`) as Properties
  const [unknown] = Object.keys(others)
  if (unknown) throw new Error(`${path}.json has an unknown property "${unknown}"`)
  if (border && border.length !== 4) throw new Error(`${path}.json needs four numbers as border`)
  if (!pictures.some(ending => path.endsWith(ending))) return { duration }
  const size = pictureSize(content)
  if (!size) throw new Error("it isn't a picture in the format PNG, JPEG, WebP or GIF")
  const [width, height] = [size.width, size.height].map(length => (length - 2 * bleed) / scale) as [number, number]
  if (!(scale > 0 && width > 0 && height > 0)) throw new Error(`${path}.json has a wrong scale or bleed`)
  return {
    width,
    height,
    border: border?.map(width => width / scale) as Properties["border"],
    bleed: bleed / scale || undefined,
  }
}

/** Returns the files with the pictures of a figure. They are in a folder of its name, or beside it. */
function picturesOf(name: string, content: Buffer, found: ReadonlyMap<string, Replacement>): string[] {
  const { bones, skins } = parse(content.toString(), "it") as Partial<SkeletonFile>
  if (!Array.isArray(bones) || !Array.isArray(skins)) throw new Error("it isn't a figure with lists of bones and skins")
  const looks = skins.flatMap(({ attachments = {} }) => Object.values(attachments).flatMap(Object.entries))
  return looks
    .filter(([, { type = "region" }]) => ["region", "mesh", "linkedmesh"].includes(type))
    .map(([look, { name: ownName = look, path = ownName }]) => {
      const files = [stemOf(name), dirname(name)].flatMap(folder => pictures.map(end => `${folder}/${path}.${end}`))
      const file = files.find(file => found.has(file))
      if (!file) throw new Error(`its picture ${files[0]} is missing`)
      return file
    })
}

function parse(text: string, path: string): unknown {
  try {
    return JSON.parse(text)
  } catch (error) {
    throw new Error(`${path} isn't valid JSON: ${(error as Error).message}`)
  }
}
