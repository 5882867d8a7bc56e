import { printLogErr } from "../../base/log"
import { Component, registerComponent } from "../../engine/Component"
import type { Node } from "../../engine/Node"
import type { SpineSkeleton } from "../../engine/skeleton/SpineSkeleton"
import { EquipAsset } from "./EquipAsset"
import { ShenQiAsset } from "./ShenQiAsset"
import { WingAsset } from "./WingAsset"

const ARTIFACT = 11
const WING = 12
const WEAPON_SLOT = "Qx_j_wuqi"
const WING_SLOT = "Qx_j_chibang"

/** What a character wears and carries. Stands on the root of its model. */
export class SlotEquip extends Component {
  readonly #parts: (EquipAsset | ShenQiAsset | WingAsset)[] = []
  #body: SpineSkeleton | null = null
  #bindPos = 1

  init(body: SpineSkeleton, bindPos: number): void {
    this.#body = body
    this.#bindPos = bindPos
  }

  /** Puts on looks by their ids in the table Appearance, in place of all it wore. */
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
      const bone = row.part === ARTIFACT ? pathOf(body, WEAPON_SLOT) : row.part === WING ? pathOf(body, WING_SLOT) : ""
      if (row.part === ARTIFACT) {
        if (!bone) continue
        // It is carried in place of what the body has in its hand.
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

/** The bone that carries a slot's own bone, as sockets want it; "" where the body has no such slot. */
function pathOf(body: SpineSkeleton, slot: string): string {
  return body.findSlot(slot)?.bone.parent?.path ?? ""
}

declare module "../../engine/Component" {
  interface ComponentNames {
    SlotEquip: SlotEquip
  }
}
registerComponent("SlotEquip", SlotEquip)
