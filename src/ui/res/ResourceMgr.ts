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

/** Milliseconds after which a load that has not answered is started again. */
const PATIENCE = 10_000
/** How often something is asked for that the game can't go on without. */
const TRIES = 3

export interface LoadResult<K extends AssetKind = AssetKind> {
  error?: Error
  /** One reference on it belongs to whoever is told. */
  item?: ResItem<K>
}

type Callback = (result: LoadResult<never>) => void

/** One load, however many wait for it. */
interface Load {
  /** None for a picture from anywhere. */
  bundle: string | null
  url: string
  kind: AssetKind
  callbacks: Callback[]
  /** 0 until it has been handed to the engine. */
  startedAt: number
  /** How often it may still be asked for. */
  tries: number
  /** The game can't go on without it. */
  isNeeded: boolean
}

interface Answer {
  url: string
  callback: Callback
  result: LoadResult
}

/** Something with its share after each drawn frame. */
interface Pool {
  onUpdate(): void
}

/**
 * The one door to assets. Answers come from the frame loop, never from within a request; each carries a reference that is
 * given back with `releaseResRef`.
 */
export class ResourceMgr {
  readonly cachePool = new ResCachePool()
  readonly #loads = new Map<string, Load>()
  #answers: Answer[] = []
  readonly #pools: Pool[] = []

  constructor() {
    _G("resourceMgr", this)
    frame.on(FrameEvent.AfterDraw, this.onEndDrawUpdate, this)
    downloader.nextAddress = elsewhere
  }

  loadRes<K extends AssetKind>(path: string, kind: K, callback: (result: LoadResult<K>) => void): void {
    this.#request("bundle-res", path, kind, callback)
  }

  /** What the game can't go on without: it is asked for again, and a notice ends the start if it never comes. */
  loadNeeded<K extends AssetKind>(path: string, kind: K, callback: (result: LoadResult<K>) => void): void {
    this.#request("bundle-res", path, kind, callback, TRIES, true)
  }

  /** What would be missing for the rest of the run: it is asked for again. */
  loadLasting<K extends AssetKind>(path: string, kind: K, callback: (result: LoadResult<K>) => void): void {
    this.#request("bundle-res", path, kind, callback, TRIES)
  }

  /** Whether a file of its own stands for a path; anything else is made by rule. */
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

  /** A picture by its full address. */
  loadRemote(url: string, callback: (result?: LoadResult<"spriteFrame">) => void): void {
    if (url) {
      this.#request(null, url, "spriteFrame", callback)
      return
    }
    printLogErr("url is null!")
    callback()
  }

  /** Gives back one reference, or gives up a load that is under way. */
  releaseResRef(path: string): void {
    if (this.#loads.delete(path)) return
    const item = this.cachePool.get(path)
    if (item) item.decRef()
    else this.#answers = this.#answers.filter(answer => answer.url !== path)
  }

  /** Withdraws one request, whether it was answered already or not. */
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

  /** The address under which the bundles lie. */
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
      // The engine joins the transfer that is still under way.
      else if (now - load.startedAt > PATIENCE) this.#loads.set(load.url, { ...load, startedAt: 0 })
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
    // Withdrawn, or started anew meanwhile.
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

/** A file that couldn't be had moves its whole bundle, and is asked for once more where it lies then. */
function elsewhere(url: string): string {
  for (const bundle of assets.bundles.values()) if (url.startsWith(bundle.base)) useBackup(bundle)
  return url.startsWith("https") ? onBackupHost(url) : url
}

/** Moves a bundle to the backup host, once. */
function useBackup(bundle: Bundle): void {
  const base = onBackupHost(bundle.base)
  if (bundle.useBGP || !bundle.base.startsWith("https") || base === bundle.base) return
  bundle.useBGP = true
  GlobalDefine.USE_BACKCDN = true
  bundle.base = base
  printLog(`包地址切换为 ${bundle.base}`)
}
