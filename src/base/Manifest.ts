/**
 * "project.manifest" as JSON: what the app brings along and an update replaces. The build writes it beside the page; each
 * release channel has its own.
 */
export interface Manifest {
  /** Whole numbers joined by points. A higher one than the app's is an update. The last is the number of the build. */
  version: string
  /** The first script that the others fit: they find its modules by name. */
  firstScript?: string
  /** By their path below the manifest: "script/script.js". */
  files: ReleasedFiles
}

export type ReleasedFiles = Record<string, ReleasedFile>

export interface ReleasedFile {
  /** In bytes. */
  size: number
  /** In lower-case hexadecimal digits. */
  sha256: string
  /** The login needs it. */
  first?: boolean
  /** Prefabs come many to a file: the paths of those in this one. It holds their trees by path. */
  prefabs?: string[]
  /** The width of a picture. */
  width?: number
  height?: number
  border?: [number, number, number, number]
  /** The length of a sound, in seconds. */
  duration?: number
}

export const MANIFEST = "project.manifest"

/**
 * Where a file lies: "script/script.js" at "script/script.9f86d081884c.js". With an address for each content, any cache is
 * right for ever, and the files of old and new releases lie side by side.
 */
export function addressOf(name: string, { sha256 }: Pick<ReleasedFile, "sha256">): string {
  return name.replace(/\.\w+$/, ending => `.${sha256.slice(0, 12)}${ending}`)
}

/** Fails where the text is no manifest. */
export function readManifest(text: string): Manifest {
  const manifest = JSON.parse(text) as Partial<Manifest>
  const { version, files } = manifest
  if (typeof version !== "string" || typeof files !== "object" || !files) throw new Error("not a manifest")
  for (const [name, { size, sha256 }] of Object.entries(files))
    if (typeof size !== "number" || !/^[\da-f]{64}$/.test(sha256) || /(^|\/)\.\.(\/|$)|^\/|:/.test(name))
      throw new Error(`${name} has no sound entry`)
  return { ...manifest, version, files }
}
