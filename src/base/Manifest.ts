/**
 * The content of "project.manifest": all files of a release. The build writes it next to the page. Each release channel
 * has its own.
 */
export interface Manifest {
  /** Integers separated by dots. The last one is the build number. A higher version is an update. */
  version: string
  /** The file name of the page's first script. The other scripts only work with this one. */
  firstScript?: string
  /** By path, relative to the manifest: "script/script.js". */
  files: ReleasedFiles
}

export type ReleasedFiles = Record<string, ReleasedFile>

export interface ReleasedFile {
  /** In bytes. */
  size: number
  /** In lower-case hexadecimal. */
  sha256: string
  /** Whether the login needs this file. */
  first?: boolean
  /** The paths of the prefabs in this file. */
  prefabs?: string[]
  /** The size of a picture, in units of the screen. */
  width?: number
  height?: number
  /** Widths of the edges that aren't stretched, in units: left, top, right, bottom. */
  border?: [number, number, number, number]
  /** Distance by which the file exceeds the picture's box on each side, in units. */
  bleed?: number
  /** The length of a sound, in seconds. */
  duration?: number
}

export const MANIFEST = "project.manifest"

/**
 * Returns the address of a file: "script/script.9f86d081884c.js" for "script/script.js". Addresses change with the
 * content, so caches never return old files, and a host can have the files of several releases.
 */
export function addressOf(name: string, { sha256 }: Pick<ReleasedFile, "sha256">): string {
  return name.replace(/\.\w+$/, ending => `.${sha256.slice(0, 12)}${ending}`)
}

/** Parses a manifest. Throws an error if it is invalid. */
export function readManifest(text: string): Manifest {
  const manifest = JSON.parse(text) as Partial<Manifest>
  const { version, files } = manifest
  if (typeof version !== "string" || typeof files !== "object" || !files) throw new Error("not a manifest")
  for (const [name, { size, sha256 }] of Object.entries(files))
    if (typeof size !== "number" || !/^[\da-f]{64}$/.test(sha256) || /(^|\/)\.\.(\/|$)|^\/|:/.test(name))
      throw new Error(`${name} has an invalid entry`)
  return { ...manifest, version, files }
}
