import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { PagedGuideView } from "../../shared/guide/PagedGuideView"
import { pagesOf } from "../../shared/guide/pagesOf"
import { ActivityFrogEvent, FrogGuide } from "./FrogDefine"

/** Explains a game of the frog festival. */
export class ActivityFrogGameGuideView extends PagedGuideView {
  declare openArgs: [game: FrogGuide]

  protected get atlas(): string {
    return this.openArgs[0] === FrogGuide.Hammer ? "icon_mole_guide" : "icon_frog_guide"
  }

  protected pages() {
    const { datang_mole_guidance, frog_guidance } = ConfigGlobal
    const list = this.openArgs[0] === FrogGuide.Hammer ? datang_mole_guidance : frog_guidance
    return pagesOf(list.map(([picture, text]) => [picture, Number(text)]))
  }

  override onBeforeClose(): void {
    if (this.openArgs[0] === FrogGuide.Hammer) normalEvent.emit(ActivityFrogEvent.OnTangMoleGameContinue)
  }
}
