import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { PagedGuideView, pagesOf } from "../../shared/guide/PagedGuideView"
import { ActivityFrogEvent } from "./FrogDefine"

const HAMMER_GAME = 1

/** Explains a game of the frog festival: 1 is the hammer game, 2 the flying game. */
export class ActivityFrogGameGuideView extends PagedGuideView {
  declare openArgs: [game: number]

  protected get atlas(): string {
    return this.openArgs[0] === HAMMER_GAME ? "icon_mole_guide" : "icon_frog_guide"
  }

  protected pages() {
    const { datang_mole_guidance, frog_guidance } = ConfigGlobal
    const list = this.openArgs[0] === HAMMER_GAME ? datang_mole_guidance : frog_guidance
    return pagesOf(list.map(([picture, text]) => [picture, Number(text)]))
  }

  override onBeforeClose(): void {
    if (this.openArgs[0] === HAMMER_GAME) normalEvent.emit(ActivityFrogEvent.OnTangMoleGameContinue)
  }
}
