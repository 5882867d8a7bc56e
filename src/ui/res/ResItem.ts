/*
 * Counts the users of a cached asset and notes when that count last changed, from which
 * `ResCachePool.clearUnused` decides when to destroy it.
 */
import type { AssetKind, AssetKinds } from "../../engine/assets/Asset"
import { platform } from "../../engine/platform"

/** A cached asset with its reference count. */
export class ResItem<K extends AssetKind = AssetKind> {
  requestTime = platform.now()

  constructor(
    readonly url: string,
    readonly asset: AssetKinds[K],
    public refCount = 0,
  ) {
    // One engine reference covers all users; `destroy` gives it back.
    asset.addRef()
  }

  addRef(): void {
    this.refCount++
    this.requestTime = platform.now()
  }

  decRef(): void {
    this.refCount--
    this.requestTime = platform.now()
  }

  destroy(): void {
    this.asset.decRef()
  }
}
