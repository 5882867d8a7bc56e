import { onBackupHost } from "../../base/backupHost"
import { GlobalDefine } from "../../base/GlobalDefine"
import { printLog, printLogErr, printLogException } from "../../base/log"
import { endStart } from "../../core/start/endStart"
import type { AssetKind, AssetKinds } from "../../engine/assets/Asset"
import { assets } from "../../engine/assets/assets"
import type { Bundle } from "../../engine/assets/Bundle"
import { downloader } from "../../engine/Downloader"
import { FrameEvent, frame } from "../../engine/frame"
import { platform } from "../../engine/platform"
import { ResCachePool } from "./ResCachePool"
import { ResItem } from "./ResItem"

declare global {
  var resourceMgr: ResourceMgr
}

/** Time after which a load without an answer is started again, in milliseconds. */
const LOAD_TIMEOUT = 10_000
/** How often needed and lasting assets are requested before the load fails. */
const TRIES = 3

export interface LoadResult<K extends AssetKind = AssetKind> {
  error?: Error
  /** The asset. The receiver owns one reference to it. */
  item?: ResItem<K>
}

type Callback = (result: LoadResult<never>) => void

/** A load in progress. Requests for the same path share it. */
interface Load {
  /** Null for pictures that are loaded by URL. */
  bundle: string | null
  url: string
  kind: AssetKind
  callbacks: Callback[]
  /** When the load was passed to the engine; 0 before that. */
  startedAt: number
  /** Remaining attempts, including the current one. */
  tries: number
  /** Whether a failure ends the start of the game. */
  isNeeded: boolean
}

interface Answer {
  url: string
  callback: Callback
  result: LoadResult
}

/** An object that is updated after each drawn frame. */
interface Pool {
  onUpdate(): void
}

/**
 * Loads all assets. Callbacks run in the frame loop, never within a request. Each result contains a reference that the
 * receiver releases with `releaseResRef`.
 */
export class ResourceMgr {
  readonly cachePool = new ResCachePool()
  readonly #loads = new Map<string, Load>()
  #answers: Answer[] = []
  readonly #pools: Pool[] = []

  constructor() {
    _G("resourceMgr", this)
    frame.on(FrameEvent.AfterDraw, this.onEndDrawUpdate, this)
    downloader.nextAddress = backupAddress
  }

  loadRes<K extends AssetKind>(path: string, kind: K, callback: (result: LoadResult<K>) => void): void {
    this.#request("bundle-res", path, kind, callback)
  }

  /** Loads an asset that the game can't run without. Retries, and ends the start with a notice if all attempts fail. */
  loadNeeded<K extends AssetKind>(path: string, kind: K, callback: (result: LoadResult<K>) => void): void {
    this.#request("bundle-res", path, kind, callback, TRIES, true)
  }

  /** Like `loadRes`, but retries. For assets that aren't requested again after a failure. */
  loadWithRetries<K extends AssetKind>(path: string, kind: K, callback: (result: LoadResult<K>) => void): void {
    this.#request("bundle-res", path, kind, callback, TRIES)
  }

  /** Whether there is a file for a path. Assets without a file are generated. */
  hasFile(path: string): boolean {
    return !!assets.bundles.get("bundle-res")?.entry(path)
  }

  loadFirstLoadRes<K extends AssetKind>(path: string, kind: K, callback: (result: LoadResult<K>) => void): void {
    this.#request("bundle-firstload-res", path, kind, callback)
  }

  loadBuiltRes<K extends AssetKind>(path: string, kind: K, callback: (result: LoadResult<K>) => void): void {
    this.#request("resources", path, kind, callback)
  }

  loadConfigJson(name: string, callback: (result: LoadResult<"json">) => void): void {
    this.#request("bundle-config-json", `datas/${name}`, "json", callback)
  }

  /** Loads a picture by its URL. */
  loadRemote(url: string, callback: (result?: LoadResult<"spriteFrame">) => void): void {
    if (url) {
      this.#request(null, url, "spriteFrame", callback)
      return
    }
    printLogErr("url is null!")
    callback()
  }

  /** Releases one reference, or cancels a load in progress with all its callbacks. */
  releaseResRef(path: string): void {
    if (this.#loads.delete(path)) return
    const item = this.cachePool.get(path)
    if (item) item.decRef()
    else this.#answers = this.#answers.filter(answer => answer.url !== path)
  }

  /** Cancels one request, even if its result is already waiting for delivery. */
  cancelLoadRes<K extends AssetKind>(path: string, callback: (result: LoadResult<K>) => void): void {
    this.#answers = this.#answers.filter(answer => {
      if (answer.url !== path || answer.callback !== callback) return true
      answer.result.item?.decRef()
      return false
    })
    const load = this.#loads.get(path)
    if (!load) return
    load.callbacks = load.callbacks.filter(waiting => waiting !== callback)
    if (!load.callbacks.length) this.#loads.delete(path)
  }

  update(): void {
    if (this.#loads.size) this.#startLoads()
    if (this.#answers.length) this.#deliver()
    this.cachePool.clearUnused()
  }

  onEndDrawUpdate(): void {
    for (const pool of this.#pools) pool.onUpdate()
  }

  addAssetPool(pool: Pool): void {
    this.#pools.push(pool)
  }

  SetResBundleUseBgp(): void {
    const bundle = assets.bundles.get("bundle-res")
    if (bundle) useBackup(bundle)
  }

  /** Returns the base URL of the bundles. */
  getBasePath(): string {
    return assets.bundles.get("bundle-res")?.base.slice(0, -"bundle-res/".length) ?? ""
  }

  #request<K extends AssetKind>(
    bundle: string | null,
    url: string,
    kind: K,
    callback: (result: LoadResult<K>) => void,
    tries = 1,
    isNeeded = false,
  ): void {
    if (!url) return
    const item = this.cachePool.get(url)
    const load = this.#loads.get(url)
    if (item) {
      item.addRef()
      this.#answers.push({ url, callback, result: { item } })
    } else if (load) {
      load.callbacks.push(callback)
      load.tries = Math.max(load.tries, tries)
      load.isNeeded ||= isNeeded
    } else this.#loads.set(url, { bundle, url, kind, callbacks: [callback], startedAt: 0, tries, isNeeded })
  }

  #startLoads(): void {
    const now = platform.now()
    for (const load of [...this.#loads.values()]) {
      if (!load.startedAt) this.#start(load, now)
      // If the transfer is still running, the engine doesn't start a second one.
      else if (now - load.startedAt > LOAD_TIMEOUT) this.#loads.set(load.url, { ...load, startedAt: 0 })
    }
  }

  #start(load: Load, now: number): void {
    load.startedAt = Math.max(now, 1)
    const finish = (error: Error | null, asset: AssetKinds[AssetKind] | null) => this.#finish(load, error, asset)
    if (!load.bundle) {
      assets.loadRemote(load.url, finish)
      return
    }
    const bundle = assets.bundles.get(load.bundle)
    if (bundle) bundle.load(load.url, load.kind, finish)
    else finish(new Error(`bundle ${load.bundle} is not loaded`), null)
  }

  #finish(load: Load, error: Error | null, asset: AssetKinds[AssetKind] | null): void {
    const { url, callbacks } = load
    // The load was cancelled or started again.
    if (this.#loads.get(url) !== load) return
    this.#loads.delete(url)
    let result: LoadResult
    if (asset?.isValid) {
      const item = new ResItem(url, asset, callbacks.length)
      this.cachePool.add(item)
      result = { item }
    } else {
      printLogErr(`加载 ${url} 失败`, error)
      const bundle = load.bundle && assets.bundles.get(load.bundle)
      if (bundle) {
        bundle.release(url)
        useBackup(bundle)
      }
      if (load.tries > 1) {
        this.#loads.set(url, { ...load, startedAt: 0, tries: load.tries - 1 })
        return
      }
      if (load.isNeeded) endStart(`${url} is missing`)
      result = { error: error ?? new Error(`${url} is not valid`) }
    }
    for (const callback of callbacks) this.#answers.push({ url, callback, result })
  }

  #deliver(): void {
    ftime.beginFTime(ftime.ResManager)
    while (this.#answers.length && !ftime.checkPass(ftime.ResManager)) {
      const { url, callback, result } = this.#answers.shift()!
      try {
        callback(result as LoadResult<never>)
      } catch (error) {
        printLogException(error, `${url}: run error!`)
      }
    }
  }
}

/** Switches the bundle of a failed download to the backup host. Returns the file's URL there. */
function backupAddress(url: string): string {
  for (const bundle of assets.bundles.values()) if (url.startsWith(bundle.base)) useBackup(bundle)
  return url.startsWith("https") ? onBackupHost(url) : url
}

/** Switches a bundle to the backup host. Does so only once per bundle. */
function useBackup(bundle: Bundle): void {
  const base = onBackupHost(bundle.base)
  if (bundle.useBGP || !bundle.base.startsWith("https") || base === bundle.base) return
  bundle.useBGP = true
  GlobalDefine.USE_BACKCDN = true
  bundle.base = base
  printLog(`包地址切换为 ${bundle.base}`)
}
