import type { OpenFunction } from "../../../config/contract/functions"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { TabWindow } from "../../shared/TabWindow"

/** The fate card window, with tabs for wearing, fusing, dismantling and obtaining cards. */
export class FateTabView extends TabWindow {
  override tabTypes = [PanelTabType.Fate_Main, PanelTabType.Fate_Merge, PanelTabType.Fate_Break, PanelTabType.Fate_Get]

  override onAfterOpen(): void {
    this.trySetOpenType()
    super.onAfterOpen()
  }

  override checkFunctionOpen(id: OpenFunction): boolean {
    return ISN("RoleDataCache").CheckFuncOpen(id, true)
  }
}
