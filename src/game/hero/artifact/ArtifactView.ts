import { OpenFunction } from "../../../ui/view/OpenFunction"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { TabWindow } from "../../shared/TabWindow"
import { ArtifactDataCache } from "./ArtifactDataCache"

const { Artifact_Upgrade, Artifact_Refined, Artifact_Skin } = PanelTabType

/** Everything about artifacts: their level, their gems, and those that are found. */
export class ArtifactView extends TabWindow {
  override tabTypes = [Artifact_Upgrade, Artifact_Refined, Artifact_Skin]
  readonly #cache = IS(ArtifactDataCache)

  override canShowType(tab: PanelTabType): boolean {
    return tab !== Artifact_Refined || ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_ARTIFACT_GEM)
  }

  override onAfterOpen(): void {
    // Where there is something to do, wherever the player was led.
    this.openType = this.#cache.checkSkinRP() ? Artifact_Skin : Artifact_Upgrade
    super.onAfterOpen()
  }
}
