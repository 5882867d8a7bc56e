/*
 * Puts pictures from one skeleton onto slots of another, the body. The prefab is loaded just to
 * read the path of its skeleton, which is then loaded as a second resource. Dressing needs both a
 * body and that loaded skeleton, so it is tried from `alloc` and again when the skeleton arrives.
 * A pooled object keeps its skeleton but drops its body.
 */
import { printLogErr } from "../../base/log"
import type { PrefabAsset } from "../../engine/assets/Asset"
import type { PrefabNode } from "../../engine/Prefab"
import { SkeletonData } from "../../engine/skeleton/SkeletonData"
import type { SpineSkeleton } from "../../engine/skeleton/SpineSkeleton"
import { PooledAsset } from "../pool/PooledAsset"
import type { LoadResult } from "../res/ResourceMgr"

/** The skeleton slots that each equipment part uses. */
const slotsOf: Record<number, readonly string[]> = {
  1: ["Qx_j_wuqi"],
  2: ["Qx_j_toushi1", "Qx_j_toushi2", "Qx_j_maozi", "Qx_j_maozi2"],
  3: ["Qx_j_mianju"],
}

/** A weapon, hat or mask. Its pictures are attached to the slots of the body, so it has no node. */
export class EquipAsset extends PooledAsset<"prefab"> {
  protected readonly kind = "prefab"
  #body: SpineSkeleton | null = null
  #part = 0
  /** The path of the skeleton that contains the pictures. */
  #skeleton = ""
  #look: SkeletonData | null = null

  static alloc(body: SpineSkeleton, row: { part: number; spine: string }): EquipAsset {
    const equip = equipPool.alloc(row.spine, 5)
    equip.#body = body
    equip.#part = row.part
    // A reused object may already hold its skeleton, in which case no load callback follows and it
    // must dress the new body here.
    if (!equip.loadSync()) equip.#dress()
    return equip
  }

  override onAfterCacheFree(): void {
    super.onAfterCacheFree()
    // If the skeleton arrives after this, it is stored for the next use, but `#dress` does
    // nothing.
    this.#body = null
  }

  override destroy(): void {
    super.destroy()
    // A path without a look means the load is still pending, so it is cancelled instead of
    // released.
    if (this.#look) resourceMgr.releaseResRef(this.#skeleton)
    else if (this.#skeleton) resourceMgr.cancelLoadRes(this.#skeleton, this.#onSkeleton)
    this.#look = null
    this.#skeleton = ""
  }

  protected override onLoad({ tree }: PrefabAsset): void {
    this.#skeleton = skeletonOf(tree)
    if (this.#skeleton) resourceMgr.loadRes(this.#skeleton, "skeleton", this.#onSkeleton)
    else printLogErr("预制未绑【SpineSkeleton】组件：", this.url)
  }

  /**
   * An arrow function in a field, because `destroy` must pass the same function to cancel the
   * load.
   */
  readonly #onSkeleton = ({ item }: LoadResult<"skeleton">): void => {
    if (!item) {
      // With the path cleared, `destroy` neither releases nor cancels anything.
      this.#skeleton = ""
      return
    }
    this.#look = SkeletonData.of(item.asset)
    this.#dress()
  }

  #dress(): void {
    if (!this.#body || !this.#look) return
    for (const name of slotsOf[this.#part] ?? []) {
      const slot = this.#body.findSlot(name)
      const look = this.#look.setupAttachment(name)
      if (!slot) printLogErr("找不到装备插槽:", this.#body.skeleton, name)
      if (!slot || !look) continue
      slot.attachment = look.attachment
      slot.bone.x = look.x
      slot.bone.y = look.y
    }
  }
}

/** Returns the path of the first skeleton in a prefab. */
function skeletonOf({ components = [], children = [] }: PrefabNode): string {
  // A skeleton component without a path ends the search of this node's subtree, but the caller
  // goes on with its siblings.
  for (const component of components) if (component.type === "SpineSkeleton") return component.skeleton ?? ""
  for (const child of children) {
    const path = skeletonOf(child)
    if (path) return path
  }
  return ""
}
