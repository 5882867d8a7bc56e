import { GlobalDefine } from "../../base/GlobalDefine"
import { printLogWarn } from "../../base/log"
import { workClock } from "../../base/workClock"
import { platform } from "../../engine/platform"

/** Where an object of a pool is in its life. */
export enum AssetPoolState {
  /** Handed out. */
  Useing = 0,
  /** Rests until it is wanted again. */
  Pool = 1,
  /** Given back, until the frame is drawn. */
  WaitFree = 2,
  Destroy = 3,
}

export interface PooledObject {
  url: string
  pool: AssetPool | null
  poolState: AssetPoolState
  /** When it came to rest, by the platform's clock. */
  freeTime: number
  destroy(): void
  /** Handed out, for the first time or again. */
  cacheUse?(): void
  /** Given back, while the frame still runs. */
  onAfterCacheFree?(): void
  /** Comes to rest. */
  cacheReset?(): void
}

/** The objects of one path that rest, those longest at rest first. */
interface PathPool<T> {
  readonly resting: T[]
  readonly idleTime: number
}

/**
 * Keeps what screens and fights let go of, by asset path, and hands it out again with its node. What nobody wants for a
 * while is destroyed.
 */
export class AssetPool<T extends PooledObject = PooledObject> {
  readonly #paths = new Map<string, PathPool<T>>()
  /** Given back since the last drawn frame. */
  readonly waitFreeQueue: T[] = []

  constructor(
    private readonly create: new () => T,
    /** Milliseconds of rest after which `releaseUnuseRes` ends an object. */
    readonly manualTime = 10_000,
  ) {
    resourceMgr.addAssetPool(this)
  }

  /** The first call for a path decides how long its objects rest; the tables' count limits nothing. */
  alloc(url: string, _maxNum = 10, maxTime = 10_000): T {
    let path = this.#paths.get(url)
    if (!path) {
      path = { resting: [], idleTime: maxTime }
      this.#paths.set(url, path)
    }
    const object = path.resting.pop() ?? new this.create()
    object.poolState = AssetPoolState.Useing
    object.url = url
    object.pool = this
    object.cacheUse?.()
    return object
  }

  /** Refuses what is not in use or not its own. */
  free(object: T | null | undefined): boolean {
    if (object?.pool !== this || object.poolState !== AssetPoolState.Useing) {
      if (GlobalDefine.CHECK_POOL && object) printLogWarn(`given back twice: ${object.url}`)
      return false
    }
    object.poolState = AssetPoolState.WaitFree
    object.onAfterCacheFree?.()
    if (this.#paths.has(object.url)) this.waitFreeQueue.push(object)
    else {
      // The pool was cleared while it was in use.
      object.cacheReset?.()
      object.destroy()
    }
    return true
  }

  /** After each drawn frame. */
  onUpdate(): void {
    for (const { resting, idleTime } of this.#paths.values()) if (resting.length) destroyIdle(resting, idleTime)
    if (this.waitFreeQueue.length) this.#restAll()
  }

  releaseUnuseRes(): void {
    for (const { resting } of this.#paths.values()) destroyIdle(resting, this.manualTime)
  }

  /** Destroys all that is not in use. */
  clearPool(): void {
    this.#restAll()
    for (const { resting } of this.#paths.values()) for (const object of resting) object.destroy()
    this.#paths.clear()
  }

  #restAll(): void {
    const now = platform.now()
    // Resetting an object may free its parts, which then rest with it.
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
