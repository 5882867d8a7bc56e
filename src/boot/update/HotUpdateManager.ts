import { sha256 } from "../../base/sha256"
import { assets } from "../../engine/assets/assets"
import { downloader } from "../../engine/Downloader"
import { type HttpAnswer, platform, type ScriptAddress } from "../../engine/platform"
import { MANIFEST, type Manifest, type ManifestFile, readManifest } from "./Manifest"

export enum HotUpdateCode {
  NoLocalManifest = 0,
  ManifestDownloadError = 1,
  ManifestParseError = 2,
  NewVersionFound = 3,
  AlreadyUpToDate = 4,
  Progress = 5,
  FileError = 7,
  Finished = 8,
  Failed = 9,
  UnpackError = 10,
}

export interface HotUpdateEvent {
  code: HotUpdateCode
  message: string
  /** The file it is about. */
  assetId: string
  /** 0 to 1. */
  percent: number
  downloadedFiles: number
  totalFiles: number
  downloadedBytes: number
  totalBytes: number
}

/** Below 0 when the first version is the older one. */
type CompareVersions = (a: string, b: string) => number

/** The manifest of the last finished update, for the next start. */
const UPDATED = "hotUpdateManifest"
/** The folders of finished updates, the newest first. */
const SEARCH_PATHS = "RSP"

function searchPaths(): readonly unknown[] {
  const stored = platform.storage.get(SEARCH_PATHS)
  try {
    const folders: unknown = JSON.parse(stored ?? "[]")
    if (Array.isArray(folders)) return folders
  } catch {
    // A damaged record is as good as none: what was kept is fetched again.
  }
  return []
}

/**
 * Brings what came with the app up to the release on the CDN: compares manifests, fetches the files that differ, checks
 * each and keeps them in a folder of their own. Only when all are there does anything change for the next start.
 */
export class HotUpdateManager {
  onEvent: ((event: HotUpdateEvent) => void) | null = null
  /** Where this app's release lies on the CDN. */
  remoteAddress = assets.remoteAddress
  #packaged: Manifest | null = null
  #local: Manifest | null = null
  #remote: Manifest | null = null

  constructor(
    readonly storagePath: string,
    private readonly compare: CompareVersions,
  ) {}

  get isLoaded(): boolean {
    return !!this.#local
  }

  /** What the app's files should be: as they came, or as the last update left them. */
  async loadLocalManifest(path: string): Promise<boolean> {
    const { bytes } = await fetchFile(path, platform.date())
    try {
      this.#packaged = this.#local = readManifest(textOf(bytes))
      const updated = platform.storage.get(UPDATED)
      if (updated) {
        const manifest = readManifest(updated)
        if (this.compare(this.#packaged.version, manifest.version) < 0) this.#local = manifest
      }
    } catch {
      // Without a sound manifest nothing can be compared; the caller sees it in `isLoaded`.
    }
    return this.isLoaded
  }

  /** Whether the files that the app came with have been exchanged since it began, as a web host's are by a release. */
  async isOutdated(): Promise<boolean> {
    const { bytes } = await fetchFile(MANIFEST, platform.date())
    try {
      return JSON.stringify(readManifest(textOf(bytes))) !== JSON.stringify(this.#packaged)
    } catch {
      // It can't be told now.
      return false
    }
  }

  /** Points at a release channel. */
  UpdateRemoteUrl(channel: string): void {
    this.remoteAddress = this.remoteAddress.replace("public", channel)
  }

  UpdateRemotePath(host: string, backupHost: string): void {
    if (host !== "none" && backupHost !== "none") this.remoteAddress = this.remoteAddress.replace(host, backupHost)
  }

  async checkUpdate(): Promise<void> {
    const versions = await this.#compareWithRemote()
    if (versions !== null) this.#tell(versions < 0 ? HotUpdateCode.NewVersionFound : HotUpdateCode.AlreadyUpToDate)
  }

  async update(): Promise<void> {
    const versions = await this.#compareWithRemote()
    if (versions === null) return
    if (versions >= 0) {
      this.#tell(HotUpdateCode.AlreadyUpToDate)
      return
    }
    const local = this.#local!
    const remote = this.#remote!
    const folder = `${this.storagePath}/${remote.version}`
    const changed = Object.entries(remote.files).filter(([name, { sha256 }]) => local.files[name]?.sha256 !== sha256)
    const totals = { totalFiles: changed.length, totalBytes: changed.reduce((sum, [, { size }]) => sum + size, 0) }
    let downloadedFiles = 0
    let downloadedBytes = 0

    const fetchOne = async ([name, file]: [string, ManifestFile]): Promise<boolean> => {
      const path = `${folder}/${name}`
      // An update that broke off goes on where it was.
      const kept = platform.files.read(path)
      if (!kept || !isIntact(kept, file)) {
        const { bytes, status, failure } = await fetchFile(this.remoteAddress + name, file.sha256)
        const fault = !bytes || status !== 200 ? `${failure ?? status}` : isIntact(bytes, file) ? "" : "wrong checksum"
        if (fault) {
          this.#tell(HotUpdateCode.FileError, { assetId: name, message: fault })
          return false
        }
        try {
          platform.files.write(path, bytes!)
        } catch (error) {
          this.#tell(HotUpdateCode.UnpackError, { assetId: name, message: String(error) })
          return false
        }
      }
      downloadedFiles++
      downloadedBytes += file.size
      const percent = downloadedBytes / (totals.totalBytes || 1)
      this.#tell(HotUpdateCode.Progress, { ...totals, downloadedFiles, downloadedBytes, percent, message: name })
      return true
    }
    const fetched = await Promise.all(changed.map(fetchOne))
    if (fetched.includes(false)) {
      this.#tell(HotUpdateCode.Failed)
      return
    }
    platform.storage.set(UPDATED, JSON.stringify(remote))
    platform.storage.set(SEARCH_PATHS, JSON.stringify([folder, ...searchPaths()]))
    this.#local = remote
    this.#tell(HotUpdateCode.Finished, { message: remote.version })
  }

  has(name: string): boolean {
    return !!this.#local?.files[name]
  }

  /** Tells the present state of a file from all others; "" for one that the manifest doesn't know. */
  versionOf(name: string): string {
    return this.#local?.files[name]?.sha256.slice(0, 8) ?? ""
  }

  /** One of the app's present files: updated, as it came, or fetched anew where the device kept none. Null if damaged. */
  async readFile(name: string): Promise<Uint8Array<ArrayBuffer> | null> {
    const file = this.#local?.files[name]
    if (!file) return null
    const kept = this.#keptCopy(name, file)
    if (kept) return kept
    const { bytes } = await fetchFile(this.#placeOf(name, file), file.sha256)
    return bytes && isIntact(bytes, file) ? bytes : null
  }

  /** Where a file is to be had, with its checksum; null while the device keeps a copy. */
  addressOf(name: string): ScriptAddress | null {
    const file = this.#local?.files[name]
    if (!file || this.#keptCopy(name, file)) return null
    return { url: addressWith(this.#placeOf(name, file), file.sha256), sha256: file.sha256 }
  }

  #keptCopy(name: string, file: ManifestFile): Uint8Array<ArrayBuffer> | null {
    for (const folder of searchPaths()) {
      const kept = platform.files.read(`${folder}/${name}`)
      if (kept && isIntact(kept, file)) return kept
    }
    return null
  }

  #placeOf(name: string, file: ManifestFile): string {
    return this.#packaged!.files[name]?.sha256 === file.sha256 ? name : this.remoteAddress + name
  }

  /** Null, once told, when the remote manifest can't be had. */
  async #compareWithRemote(): Promise<number | null> {
    if (!this.#local) {
      this.#tell(HotUpdateCode.NoLocalManifest)
      return null
    }
    const url = this.remoteAddress + MANIFEST
    if (!isTrusted(url)) {
      this.#tell(HotUpdateCode.ManifestDownloadError, { message: "only over https" })
      return null
    }
    const { bytes, status, failure } = await fetchFile(url, platform.date())
    if (status !== 200) {
      this.#tell(HotUpdateCode.ManifestDownloadError, { message: `${failure ?? status}` })
      return null
    }
    try {
      this.#remote = readManifest(textOf(bytes))
    } catch (error) {
      this.#tell(HotUpdateCode.ManifestParseError, { message: String(error) })
      return null
    }
    return this.compare(this.#local.version, this.#remote.version)
  }

  #tell(code: HotUpdateCode, more: Partial<HotUpdateEvent> = {}): void {
    this.onEvent?.({
      code,
      message: "",
      assetId: "",
      percent: 0,
      downloadedFiles: 0,
      totalFiles: 0,
      downloadedBytes: 0,
      totalBytes: 0,
      ...more,
    })
  }
}

function fetchFile(url: string, version: string | number): Promise<HttpAnswer> {
  return new Promise(done => downloader.get(addressWith(url, version), done))
}

/** Caches keep each version of a file under an address of its own. */
function addressWith(url: string, version: string | number): string {
  return `${url}?${version}`
}

function textOf(bytes = new Uint8Array()): string {
  return new TextDecoder().decode(bytes)
}

function isIntact(bytes: Uint8Array, { size, sha256: checksum }: ManifestFile): boolean {
  return bytes.length === size && sha256(bytes) === checksum
}

/** What a manifest says is believed, so nobody may change it on the way. */
function isTrusted(url: string): boolean {
  return /^https:|^http:\/\/(localhost|127\.[\d.]+|\[::1\])([:/]|$)/i.test(url)
}
