import { GlobalDefine } from "../../base/GlobalDefine"
import { getOrAdd } from "../../base/getOrAdd"
import { printLogWarn } from "../../base/log"
import { workClock } from "../../base/workClock"
import { platform } from "../../engine/platform"

/** The state of a pooled object. */
export enum AssetPoolState {
  /** In use. */
  Useing = 0,
  /** In the pool, ready for reuse. */
  Pool = 1,
  /** Freed. It enters the pool after the frame has been drawn. */
  WaitFree = 2,
  Destroy = 3,
}

export interface PooledObject {
  url: string
  pool: AssetPool | null
  poolState: AssetPoolState
  /** When the object entered the pool, in milliseconds of `platform.now`. */
  freeTime: number
  destroy(): void
  /** Runs when the object is allocated. */
  cacheUse?(): void
  /** Runs when the object is freed, during the frame. */
  onAfterCacheFree?(): void
  /** Runs when the object enters the pool, after the frame. */
  cacheReset?(): void
}

/** The pooled objects of one path, the oldest first. */
interface PathPool<T> {
  readonly resting: T[]
  readonly idleTime: number
}

/**
 * Keeps freed objects by asset path, so that they can be reused with their nodes. Objects that aren't reused for a
 * while are destroyed.
 */
export class AssetPool<T extends PooledObject = PooledObject> {
  readonly #paths = new Map<string, PathPool<T>>()
  /** Objects that were freed since the last drawn frame. */
  readonly waitFreeQueue: T[] = []

  constructor(
    private readonly create: new () => T,
    /** Milliseconds in the pool after which `releaseUnuseRes` destroys an object. */
    readonly manualTime = 10_000,
  ) {
    resourceMgr.addAssetPool(this)
  }

  /**
   * Returns a pooled or new object. The `maxTime` of a path's first call sets how long its objects are kept, in
   * milliseconds.
   */
  alloc(url: string, _maxNum = 10, maxTime = 10_000): T {
    const path = getOrAdd(this.#paths, url, () => ({ resting: [], idleTime: maxTime }))
    const object = path.resting.pop() ?? new this.create()
    object.poolState = AssetPoolState.Useing
    object.url = url
    object.pool = this
    object.cacheUse?.()
    return object
  }

  /** Puts an object back into the pool. Returns false if it isn't in use or belongs to another pool. */
  free(object: T | null | undefined): boolean {
    if (object?.pool !== this || object.poolState !== AssetPoolState.Useing) {
      if (GlobalDefine.CHECK_POOL && object) printLogWarn(`freed twice: ${object.url}`)
      return false
    }
    object.poolState = AssetPoolState.WaitFree
    object.onAfterCacheFree?.()
    if (this.#paths.has(object.url)) this.waitFreeQueue.push(object)
    else {
      // The pool was cleared while the object was in use.
      object.cacheReset?.()
      object.destroy()
    }
    return true
  }

  /** Runs after each drawn frame. */
  onUpdate(): void {
    for (const { resting, idleTime } of this.#paths.values()) if (resting.length) destroyIdle(resting, idleTime)
    if (this.waitFreeQueue.length) this.#restAll()
  }

  releaseUnuseRes(): void {
    for (const { resting } of this.#paths.values()) destroyIdle(resting, this.manualTime)
  }

  /** Destroys all objects that aren't in use. */
  clearPool(): void {
    this.#restAll()
    for (const { resting } of this.#paths.values()) for (const object of resting) object.destroy()
    this.#paths.clear()
  }

  #restAll(): void {
    const now = platform.now()
    // Resetting an object may free others, which are then added to the queue.
    for (const object of this.waitFreeQueue) {
      object.freeTime = now
      object.poolState = AssetPoolState.Pool
      object.cacheReset?.()
      this.#paths.get(object.url)!.resting.push(object)
    }
    this.waitFreeQueue.length = 0
  }
}

function destroyIdle(resting: PooledObject[], idleTime: number): void {
  const now = platform.now()
  const start = workClock.now()
  let count = 0
  while (count < resting.length && now - resting[count]!.freeTime >= idleTime) {
    resting[count++]!.destroy()
    if (workClock.now() - start > 1) break
  }
  if (count) resting.splice(0, count)
}
