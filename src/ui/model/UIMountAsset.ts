import { printLogErr } from "../../base/log"
import type { Node } from "../../engine/Node"
import { SpineAsset } from "./SpineAsset"

/** A mount, or the part of a mount in front of or behind its rider. */
export class UIMountAsset extends SpineAsset {
  #rider: Node | null = null
  #bindPos = 1
  #isAttached = false

  /** `rider` is attached to the mount's saddle; null for the second part of a mount. */
  static alloc(mountId: number, parent: Node, rider: Node | null, bindPos = 1): UIMountAsset {
    const row = configMount.getDataByKey(mountId)
    if (!row) printLogErr("there is no mount", mountId)
    const mount = uiMountPool.alloc(row?.path ?? "", row?.maxNum, row?.maxTime || undefined)
    mount.parent = parent
    mount.scale = 1
    mount.#rider = rider
    mount.#bindPos = bindPos
    mount.aniName = "idle"
    mount.position = { x: 0, y: 0 }
    mount.loadSync()
    return mount
  }

  override onUpdate(dt: number): void {
    super.onUpdate(dt)
    if (this.#isAttached || !this.#rider || !this.skeleton?.isReady) return
    this.#isAttached = true
    this.skeleton.addSocket(`root/zong/juese${this.#bindPos}`, this.#rider)
  }

  override onAfterCacheFree(): void {
    const rider = this.#rider
    if (this.#isAttached && rider?.isValid) {
      this.skeleton!.removeSocket(rider)
      rider.setPosition(0, 0)
      rider.angle = 0
      rider.setScale(1)
    }
    this.#isAttached = false
    this.#rider = null
    super.onAfterCacheFree()
  }
}
