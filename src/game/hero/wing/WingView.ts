import { BaseTabView } from "../../../ui/view/BaseTabView"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { CommonEventDefine } from "../../shared/CommonDefine"

const { Wing_Upgrade, Wing_Talent, Wing_Skin } = PanelTabType

/** Everything about wings: feathers, talents and looks. */
export class WingView extends BaseTabView {
  override tabTypes = [Wing_Upgrade, Wing_Talent, Wing_Skin]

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

  override onAfterOpenTab(): void {
    audioMgr.playSound("common_jiemian")
  }
}
