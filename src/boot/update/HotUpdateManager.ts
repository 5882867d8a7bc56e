import { onBackupHost } from "../../base/backupHost"
import { printLog, printLogErr } from "../../base/log"
import { addressOf, MANIFEST, type Manifest, type ReleasedFile, readManifest } from "../../base/Manifest"
import { sha256 } from "../../base/sha256"
import { assets } from "../../engine/assets/assets"
import { downloader } from "../../engine/Downloader"
import { type HttpAnswer, platform, type ScriptAddress } from "../../engine/platform"
import { logNative } from "../../engine/shell"

declare global {
  /** The file name of the page's first script. The build sets it. */
  var firstScript: string | undefined
}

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
  /** The path of the affected file, or "". */
  assetId: string
  /** The progress from 0 to 1. */
  percent: number
  downloadedFiles: number
  totalFiles: number
  downloadedBytes: number
  totalBytes: number
}

/** Returns a negative number if `a` is older than `b`. */
type CompareVersions = (a: string, b: string) => number

/** The storage key for the manifest of the installed update. */
const INSTALLED = "hotUpdateManifest"
/** The storage key for the folders of installed updates, newest first. */
const SEARCH_PATHS = "RSP"

function searchPaths(): readonly unknown[] {
  const stored = platform.storage.get(SEARCH_PATHS)
  try {
    const folders: unknown = JSON.parse(stored ?? "[]")
    if (Array.isArray(folders)) return folders
  } catch {
    // Without this list, the files are downloaded again.
  }
  return []
}

/**
 * Updates the packaged release to the one on the CDN: compares their manifests, downloads the files that differ,
 * verifies them and stores them in a separate folder. The update is installed when all files are complete.
 */
export class HotUpdateManager {
  onEvent: ((event: HotUpdateEvent) => void) | null = null
  /** The address of the release channel's folder on the CDN. */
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

  /** The manifest of the packaged release or of the installed update. */
  get local(): Manifest {
    return this.#local!
  }

  /** Whether an update is in use instead of the packaged release. */
  get isUpdated(): boolean {
    return this.#local !== this.#packaged
  }

  /** Reads the manifest of the packaged release. Returns false if that fails. */
  async loadLocalManifest(path: string): Promise<boolean> {
    logNative(path)
    this.#packaged = this.#local = await fetchManifest(path)
    return this.isLoaded
  }

  /** Switches to the installed update if it is newer than the packaged release and compatible with the first script. */
  useInstalledUpdate(): void {
    const installed = platform.storage.get(INSTALLED)
    if (!installed) return
    try {
      const manifest = readManifest(installed)
      if (isCompatible(manifest) && this.compare(this.local.version, manifest.version) < 0) this.#local = manifest
    } catch (error) {
      printLogErr("the manifest of the installed update can't be read", error)
    }
    if (!this.isUpdated) this.discardUpdate()
  }

  /** Returns to the packaged release. */
  discardUpdate(): void {
    platform.storage.remove(INSTALLED)
    platform.storage.remove(SEARCH_PATHS)
    this.#local = this.#packaged
  }

  /** Whether another release has been published since the game started. Files of the running one may be gone. */
  async isOutdated(): Promise<boolean> {
    const hasChanged = async (url: string, known: Manifest | null) => {
      const current = await fetchManifest(bypassCache(url))
      return !!current && current.version !== known?.version
    }
    const checks = [hasChanged(MANIFEST, this.#packaged)]
    // Channels without updates have no remote manifest.
    if (this.#remote) checks.push(hasChanged(this.remoteAddress + MANIFEST, this.#remote))
    return (await Promise.all(checks)).includes(true)
  }

  /** Selects the release channel. */
  UpdateRemoteUrl(channel: string): void {
    this.remoteAddress = assets.remoteAddress.replace("public", channel)
  }

  /** Starts to download all files that the login needs. Returns false if one of them fails. */
  async preload(): Promise<boolean> {
    const needed = Object.entries(this.local.files).filter(([, { first }]) => first)
    const downloads = needed.map(([name, file]) => downloader.prepare(this.remoteAddress + addressOf(name, file)))
    return (await Promise.all(downloads)).every(Boolean)
  }

  /** Switches to the backup host. */
  UpdateRemotePath(): void {
    this.remoteAddress = onBackupHost(this.remoteAddress)
  }

  async checkUpdate(): Promise<void> {
    const order = await this.#compareWithRemote()
    if (order !== null) this.#emit(order < 0 ? HotUpdateCode.NewVersionFound : HotUpdateCode.AlreadyUpToDate)
  }

  async update(): Promise<void> {
    const order = await this.#compareWithRemote()
    if (order === null) return
    if (order >= 0) {
      this.#emit(HotUpdateCode.AlreadyUpToDate)
      return
    }
    const local = this.#local!
    const remote = this.#remote!
    const folder = `${this.storagePath}/${remote.version}`
    const changed = Object.entries(remote.files).filter(([name, file]) => local.files[name]?.sha256 !== file.sha256)
    const totals = { totalFiles: changed.length, totalBytes: changed.reduce((sum, [, { size }]) => sum + size, 0) }
    let downloadedFiles = 0
    let downloadedBytes = 0

    const fetchOne = async ([name, file]: [string, ReleasedFile]): Promise<boolean> => {
      const path = `${folder}/${name}`
      // An interrupted update continues with the files that are missing.
      const existing = platform.files.read(path)
      if (!existing || !isIntact(existing, file)) {
        const { bytes, fault } = await fetchIntact(this.remoteAddress + addressOf(name, file), file)
        if (!bytes) {
          this.#emit(HotUpdateCode.FileError, { assetId: name, message: fault })
          return false
        }
        try {
          platform.files.write(path, bytes)
        } catch (error) {
          this.#emit(HotUpdateCode.UnpackError, { assetId: name, message: String(error) })
          return false
        }
      }
      downloadedFiles++
      downloadedBytes += file.size
      const percent = downloadedBytes / (totals.totalBytes || 1)
      this.#emit(HotUpdateCode.Progress, { ...totals, downloadedFiles, downloadedBytes, percent, message: name })
      return true
    }
    const fetched = await Promise.all(changed.map(fetchOne))
    if (fetched.includes(false)) {
      this.#emit(HotUpdateCode.Failed)
      return
    }
    platform.storage.set(INSTALLED, JSON.stringify(remote))
    printLog(JSON.stringify([folder]))
    platform.storage.set(SEARCH_PATHS, JSON.stringify([folder, ...searchPaths()]))
    this.#local = remote
    this.#emit(HotUpdateCode.Finished, { message: remote.version })
  }

  has(name: string): boolean {
    return !!this.#local?.files[name]
  }

  /** Reads a file of the current release from the device, or downloads it. Returns null if it is missing or damaged. */
  async readFile(name: string): Promise<Uint8Array<ArrayBuffer> | null> {
    const file = this.#local?.files[name]
    if (!file) return null
    const installed = this.#readInstalled(name, file)
    if (installed) return installed
    return (await fetchIntact(this.#urlOf(name, file), file)).bytes
  }

  /** Returns the address and checksum of a script, or null if the device has a copy. */
  addressOf(name: string): ScriptAddress | null {
    const file = this.#local?.files[name]
    if (!file || this.#readInstalled(name, file)) return null
    return { url: this.#urlOf(name, file), sha256: file.sha256 }
  }

  #readInstalled(name: string, file: ReleasedFile): Uint8Array<ArrayBuffer> | null {
    for (const folder of searchPaths()) {
      const copy = platform.files.read(`${folder}/${name}`)
      if (copy && isIntact(copy, file)) return copy
    }
    return null
  }

  #urlOf(name: string, file: ReleasedFile): string {
    const isPackaged = this.#packaged!.files[name]?.sha256 === file.sha256
    return (isPackaged ? "" : this.remoteAddress) + addressOf(name, file)
  }

  /**
   * Loads the remote manifest. Returns a negative number if it is newer than the local one. Returns null after an error,
   * which is emitted, and while the page reloads.
   */
  async #compareWithRemote(): Promise<number | null> {
    if (!this.#local) {
      this.#emit(HotUpdateCode.NoLocalManifest)
      return null
    }
    const url = this.remoteAddress + MANIFEST
    if (!isTrusted(url)) {
      this.#emit(HotUpdateCode.ManifestDownloadError, { message: `${url} is only trusted over https` })
      return null
    }
    const { bytes, status, failure } = await fetchFile(bypassCache(url))
    if (status !== 200) {
      this.#emit(HotUpdateCode.ManifestDownloadError, { message: `${failure ?? status}` })
      return null
    }
    try {
      this.#remote = readManifest(textOf(bytes))
    } catch (error) {
      this.#emit(HotUpdateCode.ManifestParseError, { message: String(error) })
      return null
    }
    // The operator has withdrawn the update.
    if (this.isUpdated && this.compare(this.#remote.version, this.local.version) < 0) this.discardUpdate()
    const order = this.compare(this.local.version, this.#remote.version)
    if (order >= 0 || isCompatible(this.#remote)) return order
    // A new first script comes with a new page. Until the host has one, the game starts with the packaged release.
    return platform.renewPage?.() ? null : 0
  }

  #emit(code: HotUpdateCode, details: Partial<HotUpdateEvent> = {}): void {
    this.onEvent?.({
      code,
      message: "",
      assetId: "",
      percent: 0,
      downloadedFiles: 0,
      totalFiles: 0,
      downloadedBytes: 0,
      totalBytes: 0,
      ...details,
    })
  }
}

function fetchFile(url: string): Promise<HttpAnswer> {
  return new Promise(done => downloader.get(url, done))
}

/** Returns null if the manifest is missing or invalid. */
async function fetchManifest(url: string): Promise<Manifest | null> {
  const { bytes } = await fetchFile(url)
  try {
    return readManifest(textOf(bytes))
  } catch {
    return null
  }
}

/** Downloads a file and verifies it, a second time without caches if it is damaged. `fault` describes an error. */
async function fetchIntact(
  url: string,
  file: ReleasedFile,
): Promise<{ bytes: Uint8Array<ArrayBuffer> | null; fault: string }> {
  for (const address of [url, bypassCache(url)]) {
    const { bytes, status, failure } = await fetchFile(address)
    if (!bytes || status !== 200) return { bytes: null, fault: `${failure ?? status}` }
    if (isIntact(bytes, file)) return { bytes, fault: "" }
  }
  return { bytes: null, fault: "wrong checksum" }
}

/** Adds a unique parameter to an address. */
function bypassCache(url: string): string {
  return `${url}?${platform.date()}`
}

/** Whether a release was built for the first script of this page. */
function isCompatible({ firstScript }: Manifest): boolean {
  return firstScript === globalThis.firstScript
}

function textOf(bytes = new Uint8Array()): string {
  return new TextDecoder().decode(bytes)
}

function isIntact(bytes: Uint8Array, { size, sha256: checksum }: ReleasedFile): boolean {
  return bytes.length === size && sha256(bytes) === checksum
}

/**
 * Whether the connection is safe from tampering. Manifests need that: they have the checksums of all files. A host that
 * has delivered the page over plain http could have changed the game already, so its updates add no risk.
 */
function isTrusted(url: string): boolean {
  const host = /^http:\/\/[^/]+\//.exec(platform.manifest ?? "")?.[0]
  return /^https:|^http:\/\/(localhost|127\.[\d.]+|\[::1\])([:/]|$)/i.test(url) || (!!host && url.startsWith(host))
}
