import { printLogErr } from "../../base/log"
import { ARTIFACT, WING } from "../../config/contract/equipment"
import { Component, registerComponent } from "../../engine/Component"
import type { Node } from "../../engine/Node"
import type { SpineSkeleton } from "../../engine/skeleton/SpineSkeleton"
import { EquipAsset } from "./EquipAsset"
import { ShenQiAsset } from "./ShenQiAsset"
import { WingAsset } from "./WingAsset"

const WEAPON_SLOT = "Qx_j_wuqi"
const WING_SLOT = "Qx_j_chibang"

/** The equipment, artifact and wings of a character. A component of the model's root node. */
export class SlotEquip extends Component {
  readonly #parts: (EquipAsset | ShenQiAsset | WingAsset)[] = []
  #body: SpineSkeleton | null = null
  #bindPos = 1

  init(body: SpineSkeleton, bindPos: number): void {
    this.#body = body
    this.#bindPos = bindPos
  }

  /** Replaces all equipment. The ids are those of the table `Appearance`. */
  loadEquip(appearanceIds: readonly number[]): void {
    this.unload()
    const body = this.#body
    if (!body) return
    for (const id of appearanceIds) {
      if (id <= 0) continue
      const row = configAppearance.getDataByKey(id)
      if (!row?.spine) {
        printLogErr(`${id}:形象不存在！！`)
        continue
      }
      const bone =
        row.part === ARTIFACT ? socketPathOf(body, WEAPON_SLOT) : row.part === WING ? socketPathOf(body, WING_SLOT) : ""
      if (row.part === ARTIFACT) {
        if (!bone) continue
        // The artifact replaces the weapon in the character's hand.
        body.findSlot(WEAPON_SLOT)!.attachment = null
        this.#parts.push(ShenQiAsset.alloc(body, row.spine, bone, this.#place("shenqi")))
      } else if (row.part === WING) {
        if (bone) this.#parts.push(WingAsset.alloc(body, row.spine, bone, this.#place("wing"), this.#bindPos))
      } else this.#parts.push(EquipAsset.alloc(body, row))
    }
  }

  unload(): void {
    for (const part of this.#parts) part.free()
    this.#parts.length = 0
  }

  override onDestroy(): void {
    this.unload()
  }

  #place(name: string): Node {
    return this.node.find(`model/${name}`) ?? this.node
  }
}

/** Returns the path of the parent of a slot's bone, for use as a socket; "" if the body has no such slot. */
function socketPathOf(body: SpineSkeleton, slot: string): string {
  return body.findSlot(slot)?.bone.parent?.path ?? ""
}

declare module "../../engine/Component" {
  interface ComponentNames {
    SlotEquip: SlotEquip
  }
}
registerComponent("SlotEquip", SlotEquip)
