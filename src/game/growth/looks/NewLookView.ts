/*
 * Presents a newly won look with its name, its effect and an optional sound, until a click on the
 * mask closes it. Subclasses supply the picture for the id that arrives as the first opening
 * argument. The effect added on opening is removed before closing.
 */
import { Label } from "../../../engine/Label"
import { BaseView } from "../../../ui/view/BaseView"
import type { LookPicture } from "./LookKind"

/** Shows a look that was just won. */
export abstract class NewLookView extends BaseView {
  override poolTime = 3000
  protected readonly sound: string = ""
  #effect = 0

  protected abstract pictureOf(id: number): Pick<LookPicture, "name" | "path"> | undefined

  override onInit(): void {
    this.onClick("imgMask", () => this.close())
  }

  override onAfterOpen(): void {
    const [id] = this.openArgs as [number]
    const picture = this.pictureOf(id)
    // An id without a picture closes the view before any sound is played.
    if (!picture) {
      this.close()
      return
    }
    if (this.sound) audioMgr.playSound(this.sound)
    this.need("txtName", Label).text = picture.name
    this.#effect = this.addUIEffect(picture.path, this.need("item"), -1, { x: 0, y: 0 }, 2)
  }

  override onBeforeClose(): void {
    this.removeUIEffect(this.#effect)
  }
}
