/*
 * Shows a mount with its own sound and a scale that depends on its build, and leaves the rest of
 * the window to `NewLookView`.
 */
import { mounts } from "../../shared/looks/looks"
import { NewLookView } from "../../shared/looks/NewLookView"
import { isAboveItsRider } from "../../shared/profile"

export class HorseGetView extends NewLookView {
  protected override readonly looks = mounts

  override onAfterOpen(): void {
    // Balloons would cover the title otherwise.
    this.place.scale = isAboveItsRider(this.openArgs[0]) ? 1.1 : 2
    super.onAfterOpen()
    audioMgr.playSound("common_shendengshengji")
  }
}
