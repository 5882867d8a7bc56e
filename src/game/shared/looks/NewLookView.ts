import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"
import type { Looks } from "./looks"

/** Shows a look that the player has just received. Its prefab is a `NewLook`. */
export abstract class NewLookView extends BaseView {
  declare openArgs: [id: number, isPrize?: boolean]
  override poolTime = 3000
  protected abstract readonly looks: Looks
  /** The position of the look's origin and its scale. */
  protected readonly place = { x: 0, y: 0, scale: 2 }
  #effect = 0

  override onAfterOpen(): void {
    const [id] = this.openArgs
    const picture = this.looks.pictureOf(id)
    if (!picture) {
      this.close()
      return
    }
    this.need("txtName", Label).text = picture.name
    this.removeUIEffect(this.#effect)
    this.#effect = this.addUIEffect(picture.path, this.need("item"), -1, this.place, this.place.scale)
  }

  override onBeforeClose(): void {
    this.removeUIEffect(this.#effect)
  }
}
