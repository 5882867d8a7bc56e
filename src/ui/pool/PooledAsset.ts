import { printLogErr } from "../../base/log"
import type { AssetKind, AssetKinds } from "../../engine/assets/Asset"
import type { LoadResult } from "../res/ResourceMgr"
import { type AssetPool, AssetPoolState, type PooledObject } from "./AssetPool"

export enum LoadState {
  Not,
  Ready,
  Loading,
  Finish,
}

/** An object of an `AssetPool` that loads one asset. */
export abstract class PooledAsset<K extends AssetKind> implements PooledObject {
  /** The asset's path. */
  url = ""
  pool: AssetPool | null = null
  poolState = AssetPoolState.Useing
  freeTime = 0
  protected loadState = LoadState.Not
  protected abstract readonly kind: K
  #onLoad: ((result: LoadResult<K>) => void) | null = null
  #hasReference = false

  protected abstract onLoad(asset: AssetKinds[K]): void
  protected onLoadFail?(): void

  /** Whether the object is no longer in use. */
  get isDestroy(): boolean {
    return this.poolState > AssetPoolState.Useing
  }

  /** Starts loading the asset. Returns false if that was done before. */
  loadSync(): boolean {
    if (this.isDestroy || !this.url || this.loadState !== LoadState.Not) return false
    const onLoad = ({ item, error }: LoadResult<K>) => {
      this.#onLoad = null
      this.loadState = LoadState.Finish
      this.#hasReference = !!item
      if (item) this.onLoad(item.asset)
      else {
        printLogErr("预制加载错误:", this.url, error)
        this.onLoadFail?.()
      }
    }
    this.#onLoad = onLoad
    this.loadState = LoadState.Loading
    resourceMgr.loadWithRetries(this.url, this.kind, onLoad)
    return true
  }

  /** Puts the object back into its pool. */
  free(): void {
    this.pool?.free(this)
  }

  onAfterCacheFree(): void {
    if (this.loadState !== LoadState.Finish) this.#cancelLoad(LoadState.Not)
  }

  /** Releases the asset. Called by the pool. */
  destroy(): void {
    this.poolState = AssetPoolState.Destroy
    this.#cancelLoad(LoadState.Ready)
    if (this.#hasReference) resourceMgr.releaseResRef(this.url)
    this.#hasReference = false
    this.url = ""
  }

  #cancelLoad(state: LoadState): void {
    if (this.#onLoad) resourceMgr.cancelLoadRes(this.url, this.#onLoad)
    this.#onLoad = null
    this.loadState = state
  }
}
