/*
 * Shows the name and icon of one item, given by its goods id, in front of slowly turning rays.
 */
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import { BaseView } from "../../../ui/view/BaseView"
import { goodsName } from "../goodsName"

/** Shows one item that the player has just received. */
export class GoodsGetView2 extends BaseView {
  declare openArgs: [gtid: number]
  #rays!: Node

  override onInit(): void {
    this.#rays = this.need("root/rays")
  }

  override onAfterOpen(): void {
    const [gtid] = this.openArgs
    this.need("root/txtName", Label).text = goodsName(gtid)
    this.loadGoodsIcon(this.need("root/content/item/imgIcon", Sprite), gtid)
  }

  override onUpdate(dt: number): void {
    // Scaled by the frame time, so the speed doesn't depend on the frame rate: 12 degrees per
    // second, one turn in 30 seconds.
    this.#rays.angle -= 12 * dt
  }
}
