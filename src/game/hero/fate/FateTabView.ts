import { BaseTabView } from "../../../ui/view/BaseTabView"
import type { OpenFunction } from "../../../ui/view/OpenFunction"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { CommonEventDefine } from "../../shared/CommonDefine"

/** Everything about fate cards: worn, folded, torn and wished for. */
export class FateTabView extends BaseTabView {
  override tabTypes = [PanelTabType.Fate_Main, PanelTabType.Fate_Merge, PanelTabType.Fate_Break, PanelTabType.Fate_Get]

  override onInit(): void {
    super.onInit()
    this.closesOn("imgMask", "btnClose")
  }

  override registerUpdateHandler(): void {
    this.addEvent(CommonEventDefine.JUMP_TO_MAIN_VIEW_SELECT_TYPE, () => this.close())
  }

  override onAfterOpen(): void {
    this.trySetOpenType()
    super.onAfterOpen()
  }

  override checkFunctionOpen(id: OpenFunction): boolean {
    return ISN("RoleDataCache").CheckFuncOpen(id, true)
  }

  override onAfterOpenTab(): void {
    audioMgr.playSound("common_jiemian")
  }
}
