import { mounts } from "../../shared/looks/looks"
import { NewLookView } from "../../shared/looks/NewLookView"

export class HorseGetView extends NewLookView {
  protected override readonly looks = mounts

  override onAfterOpen(): void {
    super.onAfterOpen()
    audioMgr.playSound("common_shendengshengji")
  }
}
