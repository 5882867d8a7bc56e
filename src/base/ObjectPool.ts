import { GlobalDefine } from "./GlobalDefine"
import { poolMgr } from "./poolMgr"
import { workClock } from "./workClock"

const IN_USE = 0
const FREE = 1
const DESTROYED = 2

/** Optional methods of pooled classes. */
interface Pooled {
  __poolState?: number
  /** Called by `alloc`. */
  cacheUse?(): void
  /** Called by `free`. */
  cacheReset?(): void
  /** Called before the pool drops the object. */
  cacheDestroy?(): void
}

/** A pool of reusable objects. `alloc` returns the one freed last. Shrinking removes the ones freed first. */
export class ObjectPool<T extends object> {
  readonly maxClearNum = 10
  readonly #class: new () => T
  readonly #keep: number
  readonly #free: (T & Pooled)[] = []

  constructor(pooledClass: new () => T, keep = 10, register = true) {
    this.#class = pooledClass
    this.#keep = Math.max(keep, 1)
    if (register) poolMgr.add(this)
  }

  get length(): number {
    return this.#free.length
  }

  alloc(): T {
    const item: T & Pooled = this.#free.pop() ?? new this.#class()
    item.__poolState = IN_USE
    item.cacheUse?.()
    return item
  }

  /** Ignores objects that are already free or aren't from a pool. */
  free(item: T & Pooled): void {
    if (item.__poolState !== IN_USE) return
    item.__poolState = FREE
    item.cacheReset?.()
    this.#free.push(item)
  }

  tryShrink(): void {
    const excess = Math.min(this.#free.length - this.#keep, this.maxClearNum)
    if (excess <= 0) return
    const start = workClock.now()
    let count = 0
    while (count < excess && !(GlobalDefine.CLIENT_TYPE && workClock.now() - start > 1)) destroy(this.#free[count++]!)
    this.#free.splice(0, count)
  }

  destroy(destroyObjects = false): void {
    if (destroyObjects) this.#free.forEach(destroy)
    this.#free.length = 0
    poolMgr.remove(this)
  }
}

function destroy(item: Pooled): void {
  item.__poolState = DESTROYED
  item.cacheDestroy?.()
}
