import { onBackupHost } from "../../base/backupHost"
import { printLogErr } from "../../base/log"
import { addressOf, MANIFEST, type Manifest, type ReleasedFile, readManifest } from "../../base/Manifest"
import { sha256 } from "../../base/sha256"
import { assets } from "../../engine/assets/assets"
import { downloader } from "../../engine/Downloader"
import { type HttpAnswer, platform, type ScriptAddress } from "../../engine/platform"

declare global {
  /** The name of the first script; the build writes it there. */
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

  /** What came with the app, or the update that took its place. */
  get local(): Manifest {
    return this.#local!
  }

  /** Whether the running release came from the CDN. */
  get isUpdated(): boolean {
    return this.#local !== this.#packaged
  }

  /** Reads what came with the app. */
  async loadLocalManifest(path: string): Promise<boolean> {
    this.#packaged = this.#local = await fetchManifest(path)
    return this.isLoaded
  }

  /** Goes on where the last update ended, if that is newer than what came with the app and fits it. */
  useInstalledUpdate(): void {
    const kept = platform.storage.get(UPDATED)
    if (!kept) return
    try {
      const manifest = readManifest(kept)
      if (isCompatible(manifest) && this.compare(this.local.version, manifest.version) < 0) this.#local = manifest
    } catch (error) {
      printLogErr("the kept manifest can't be read", error)
    }
    if (!this.isUpdated) this.discardUpdate()
  }

  /** The app is again what it came as. */
  discardUpdate(): void {
    platform.storage.remove(UPDATED)
    platform.storage.remove(SEARCH_PATHS)
    this.#local = this.#packaged
  }

  /** Whether there is another release by now than the game was begun with: files of this one may be gone. */
  async isOutdated(): Promise<boolean> {
    const isOther = async (url: string, known: Manifest | null) => {
      const now = await fetchManifest(bypassCache(url))
      return !!now && now.version !== known?.version
    }
    const answers = [isOther(MANIFEST, this.#packaged)]
    // A channel without updates isn't asked.
    if (this.#remote) answers.push(isOther(this.remoteAddress + MANIFEST, this.#remote))
    return (await Promise.all(answers)).includes(true)
  }

  /** Points at a release channel. */
  UpdateRemoteUrl(channel: string): void {
    this.remoteAddress = assets.remoteAddress.replace("public", channel)
  }

  /** Asks at once for everything that the login needs. False when a file can't be had. */
  async preload(): Promise<boolean> {
    const needed = Object.entries(this.local.files).filter(([, { first }]) => first)
    const come = needed.map(([name, file]) => downloader.prepare(this.remoteAddress + addressOf(name, file)))
    return (await Promise.all(come)).every(Boolean)
  }

  /** Points at the backup host. */
  UpdateRemotePath(): void {
    this.remoteAddress = onBackupHost(this.remoteAddress)
  }

  async checkUpdate(): Promise<void> {
    const versions = await this.#compareWithRemote()
    if (versions !== null) this.#emit(versions < 0 ? HotUpdateCode.NewVersionFound : HotUpdateCode.AlreadyUpToDate)
  }

  async update(): Promise<void> {
    const versions = await this.#compareWithRemote()
    if (versions === null) return
    if (versions >= 0) {
      this.#emit(HotUpdateCode.AlreadyUpToDate)
      return
    }
    const local = this.#local!
    const remote = this.#remote!
    const folder = `${this.storagePath}/${remote.version}`
    const changed = Object.entries(remote.files).filter(([name, { sha256 }]) => local.files[name]?.sha256 !== sha256)
    const totals = { totalFiles: changed.length, totalBytes: changed.reduce((sum, [, { size }]) => sum + size, 0) }
    let downloadedFiles = 0
    let downloadedBytes = 0

    const fetchOne = async ([name, file]: [string, ReleasedFile]): Promise<boolean> => {
      const path = `${folder}/${name}`
      // An update that broke off goes on where it was.
      const kept = platform.files.read(path)
      if (!kept || !isIntact(kept, file)) {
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
    platform.storage.set(UPDATED, JSON.stringify(remote))
    platform.storage.set(SEARCH_PATHS, JSON.stringify([folder, ...searchPaths()]))
    this.#local = remote
    this.#emit(HotUpdateCode.Finished, { message: remote.version })
  }

  has(name: string): boolean {
    return !!this.#local?.files[name]
  }

  /** One of the app's present files: updated, as it came, or fetched anew where the device kept none. Null if damaged. */
  async readFile(name: string): Promise<Uint8Array<ArrayBuffer> | null> {
    const file = this.#local?.files[name]
    if (!file) return null
    const kept = this.#readInstalled(name, file)
    if (kept) return kept
    return (await fetchIntact(this.#urlOf(name, file), file)).bytes
  }

  /** Where a file is to be had, with its checksum; null while the device keeps a copy. */
  addressOf(name: string): ScriptAddress | null {
    const file = this.#local?.files[name]
    if (!file || this.#readInstalled(name, file)) return null
    return { url: this.#urlOf(name, file), sha256: file.sha256 }
  }

  #readInstalled(name: string, file: ReleasedFile): Uint8Array<ArrayBuffer> | null {
    for (const folder of searchPaths()) {
      const kept = platform.files.read(`${folder}/${name}`)
      if (kept && isIntact(kept, file)) return kept
    }
    return null
  }

  #urlOf(name: string, file: ReleasedFile): string {
    const isPackaged = this.#packaged!.files[name]?.sha256 === file.sha256
    return (isPackaged ? "" : this.remoteAddress) + addressOf(name, file)
  }

  /** Null, once told, when the remote manifest can't be had. */
  async #compareWithRemote(): Promise<number | null> {
    if (!this.#local) {
      this.#emit(HotUpdateCode.NoLocalManifest)
      return null
    }
    const url = this.remoteAddress + MANIFEST
    if (!isTrusted(url)) {
      this.#emit(HotUpdateCode.ManifestDownloadError, { message: `${url} is only believed over https` })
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
    // The channel has gone back to an older release.
    if (this.isUpdated && this.compare(this.#remote.version, this.local.version) < 0) this.discardUpdate()
    const order = this.compare(this.local.version, this.#remote.version)
    if (order >= 0 || isCompatible(this.#remote)) return order
    // Only the page's host can give another first script. Until it does, the release that came with the page is played.
    return platform.renewPage?.() ? null : 0
  }

  #emit(code: HotUpdateCode, more: Partial<HotUpdateEvent> = {}): void {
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

function fetchFile(url: string): Promise<HttpAnswer> {
  return new Promise(done => downloader.get(url, done))
}

/** Null where there is no sound one. */
async function fetchManifest(url: string): Promise<Manifest | null> {
  const { bytes } = await fetchFile(url)
  try {
    return readManifest(textOf(bytes))
  } catch {
    return null
  }
}

/** Either the bytes or what is wrong. What a cache has kept damaged is asked for once more, past it. */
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

/** An address that no cache knows. */
function bypassCache(url: string): string {
  return `${url}?${platform.date()}`
}

/** Whether a release is made for the first script that runs here. */
function isCompatible({ firstScript }: Manifest): boolean {
  return firstScript === globalThis.firstScript
}

function textOf(bytes = new Uint8Array()): string {
  return new TextDecoder().decode(bytes)
}

function isIntact(bytes: Uint8Array, { size, sha256: checksum }: ReleasedFile): boolean {
  return bytes.length === size && sha256(bytes) === checksum
}

/** What a manifest says is believed, so nobody may change it on the way. */
function isTrusted(url: string): boolean {
  return /^https:|^http:\/\/(localhost|127\.[\d.]+|\[::1\])([:/]|$)/i.test(url)
}
