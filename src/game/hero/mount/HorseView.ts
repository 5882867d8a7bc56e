import { OpenFunction } from "../../../config/contract/functions"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { TabWindow } from "../../shared/TabWindow"

const { Horse_Upgrade, Horse_Enable, Horse_Skin, Horse_Rebuild } = PanelTabType

/** The window of mounts, with tabs for their level, talents, looks and the car park. */
export class HorseView extends TabWindow {
  override tabTypes = [Horse_Upgrade, Horse_Enable, Horse_Skin, Horse_Rebuild]
  readonly #cache = ISN("HorseDataCache")

  override canShowType(tab: PanelTabType): boolean {
    return tab !== Horse_Rebuild || ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_PARKING)
  }

  override onAfterOpen(): void {
    // Without an argument, it opens the first of these tabs that has a red dot.
    const reds = [
      [Horse_Skin, this.#cache.checkSkinRP()],
      [Horse_Upgrade, this.#cache.checkUpgradeRP()],
      [Horse_Enable, this.#cache.checkEnableRP()],
    ] as const
    if (!this.trySetOpenType()) this.openType = reds.find(([, red]) => red)?.[0] ?? Horse_Upgrade
    super.onAfterOpen()
  }
}
