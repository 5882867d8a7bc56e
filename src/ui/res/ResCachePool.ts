import { printLogErr } from "../../base/log"
import { platform } from "../../engine/platform"
import type { ResItem } from "./ResItem"

/** How long an asset without references stays in the cache, in milliseconds. */
const IDLE_TIME = 3000

/** The cache of loaded assets, by path. */
export class ResCachePool {
  readonly #items = new Map<string, ResItem>()

  get(url: string): ResItem | undefined {
    const item = this.#items.get(url)
    if (!item || item.asset.isValid) return item
    this.#items.delete(url)
    return undefined
  }

  add(item: ResItem): void {
    if (this.get(item.url)) printLogErr(`${item.url} already exsit, not cache`)
    else this.#items.set(item.url, item)
  }

  remove(url: string): void {
    if (!this.#items.delete(url)) printLogErr(`DelResItem(${url}) not exsit`)
  }

  /** The paths of all assets in use, once for each reference. */
  get held(): string[] {
    return [...this.#items.values()].flatMap(({ url, refCount }) => Array<string>(Math.max(refCount, 0)).fill(url))
  }

  /** Destroys assets that have had no references for `IDLE_TIME`. */
  clearUnused(): void {
    const now = platform.now()
    ftime.beginFTime(ftime.ResCacheClear)
    for (const item of this.#items.values()) {
      if (item.refCount > 0 || now - item.requestTime <= IDLE_TIME) continue
      this.#items.delete(item.url)
      item.destroy()
      if (ftime.checkPass(ftime.ResCacheClear)) return
    }
  }
}
