import { OpenFunction } from "../../../config/contract/functions"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { TabWindow } from "../../shared/TabWindow"

const { Artifact_Upgrade, Artifact_Refined, Artifact_Skin } = PanelTabType

/** The window of artifacts, with tabs for their level, gems and looks. */
export class ArtifactView extends TabWindow {
  override tabTypes = [Artifact_Upgrade, Artifact_Refined, Artifact_Skin]
  readonly #cache = ISN("ArtifactDataCache")

  override canShowType(tab: PanelTabType): boolean {
    return tab !== Artifact_Refined || ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_ARTIFACT_GEM)
  }

  override onAfterOpen(): void {
    // The red dot decides about the tab, even if another one was requested.
    this.openType = this.#cache.checkSkinRP() ? Artifact_Skin : Artifact_Upgrade
    super.onAfterOpen()
  }
}
