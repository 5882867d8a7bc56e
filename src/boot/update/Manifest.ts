/**
 * "project.manifest" as JSON: what the app brings along and an update replaces. The build writes it beside the page; each
 * release channel has its own.
 */
export interface Manifest {
  /** Whole numbers joined by points. A higher one than the app's is an update. */
  version: string
  /** By their path below the manifest: "script/script.js". */
  files: Record<string, ManifestFile>
}

export interface ManifestFile {
  /** In bytes. */
  size: number
  /** In lower-case hexadecimal digits. */
  sha256: string
}

export const MANIFEST = "project.manifest"

/** Fails where the text is no manifest. */
export function readManifest(text: string): Manifest {
  const { version, files } = JSON.parse(text) as Partial<Manifest>
  if (typeof version !== "string" || typeof files !== "object" || !files) throw new Error("not a manifest")
  for (const [name, { size, sha256 }] of Object.entries(files))
    if (typeof size !== "number" || !/^[\da-f]{64}$/.test(sha256) || /(^|\/)\.\.(\/|$)|^\/|:/.test(name))
      throw new Error(`${name} has no sound entry`)
  return { version, files }
}
