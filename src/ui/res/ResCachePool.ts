import { printLogErr } from "../../base/log"
import { platform } from "../../engine/platform"
import type { ResItem } from "./ResItem"

/** Milliseconds that an asset stays after its last user has gone. */
const IDLE = 3000

/** Loaded assets by path, in the order they came. */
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

  /** The path of each reference that somebody holds. */
  get held(): string[] {
    return [...this.#items.values()].flatMap(({ url, refCount }) => Array<string>(Math.max(refCount, 0)).fill(url))
  }

  /** Ends what nobody has used for a while. */
  clearUnused(): void {
    const now = platform.now()
    ftime.beginFTime(ftime.ResCacheClear)
    for (const item of this.#items.values()) {
      if (item.refCount > 0 || now - item.requestTime <= IDLE) continue
      this.#items.delete(item.url)
      item.destroy()
      if (ftime.checkPass(ftime.ResCacheClear)) return
    }
  }
}
