import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { PagedGuideView, pagesOf } from "../../shared/guide/PagedGuideView"
import { ActivityFrogEvent } from "./FrogDefine"

const HAMMERS = 1

/** Explains the games of the frog festival: 1 the hammers, 2 the flying frog. */
export class ActivityFrogGameGuideView extends PagedGuideView {
  declare openArgs: [game: number]

  protected get atlas(): string {
    return this.openArgs[0] === HAMMERS ? "icon_mole_guide" : "icon_frog_guide"
  }

  protected pages() {
    const { datang_mole_guidance, frog_guidance } = ConfigGlobal
    const list = this.openArgs[0] === HAMMERS ? datang_mole_guidance : frog_guidance
    return pagesOf(list.map(([picture, text]) => [picture, Number(text)]))
  }

  override onBeforeClose(): void {
    if (this.openArgs[0] === HAMMERS) normalEvent.emit(ActivityFrogEvent.OnTangMoleGameContinue)
  }
}
