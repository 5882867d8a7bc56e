import { OpenFunction } from "../../../ui/view/OpenFunction"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { TabWindow } from "../../shared/TabWindow"
import { HorseDataCache } from "./HorseDataCache"

const { Horse_Upgrade, Horse_Enable, Horse_Skin, Horse_Rebuild } = PanelTabType

/** Everything about mounts: their level, talents and looks, and what they do in the car park. */
export class HorseView extends TabWindow {
  override tabTypes = [Horse_Upgrade, Horse_Enable, Horse_Skin, Horse_Rebuild]
  readonly #cache = IS(HorseDataCache)

  override canShowType(tab: PanelTabType): boolean {
    return tab !== Horse_Rebuild || ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_PARKING)
  }

  override onAfterOpen(): void {
    // Where there is something to do.
    const wanted = [
      [Horse_Skin, this.#cache.checkSkinRP()],
      [Horse_Upgrade, this.#cache.checkUpgradeRP()],
      [Horse_Enable, this.#cache.checkEnableRP()],
    ] as const
    if (!this.trySetOpenType()) this.openType = wanted.find(([, red]) => red)?.[0] ?? Horse_Upgrade
    super.onAfterOpen()
  }
}
