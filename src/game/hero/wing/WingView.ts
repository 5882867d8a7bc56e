import { BaseTabView } from "../../../ui/view/BaseTabView"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { CommonEventDefine } from "../../shared/CommonDefine"
import { WingDataCache } from "./WingDataCache"
import { WingEvent } from "./WingDefine"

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
    this.addEvent(WingEvent.TYPE_WING_FEATURE_RED_CHANGE, () => this.#showDots())
    this.addEvent(WingEvent.TYPE_WING_TALENT_RED_CHANGE, () => this.#showDots())
    this.addEvent(WingEvent.TYPE_WING_SKIN_RED_CHANGE, () => this.#showDots())
  }

  override onAfterOpen(): void {
    this.trySetOpenType()
    super.onAfterOpen()
  }

  override onAfterOpenTab(): void {
    audioMgr.playSound("common_jiemian")
    this.#showDots()
  }

  #showDots(): void {
    const cache = IS(WingDataCache)
    this.setRedPoint(Wing_Upgrade, cache.GetWingUpgradRed())
    this.setRedPoint(Wing_Talent, cache.GetWingTalentRed())
    this.setRedPoint(Wing_Skin, cache.GetSkinRed())
  }
}
