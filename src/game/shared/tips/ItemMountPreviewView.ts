/*
 * Puts the player's own look, without its wing, on the mount whose id is passed in, and shows that
 * mount's name.
 */
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"

/** The player's own character on a mount. */
export class ItemMountPreviewView extends BaseView {
  declare openArgs: [mount: number]
  #model = 0

  override onAfterOpen(): void {
    const [mount] = this.openArgs
    this.need("txtName", Label).text = configMount.getDataByKey(mount)?.name ?? ""
    // Reopening would otherwise stack a second model on the first.
    if (this.#model) this.removeUnitModel(this.#model)
    const look = { ...ISN("CommonModel").ownLook(), wing: 0, mount }
    this.#model = this.addUnitModel({ ...look, parent: this.need("show/role") }, undefined, 1.95)
  }
}
