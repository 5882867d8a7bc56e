/*
 * Builds a tabbed shop page whose tab captions come from the screen texts and whose tabs for
 * purchases can be hidden. Opening runs through `setActive`, which settles the tab first and then
 * lets the base class activate the page. After that, a jump event can move the page to another tab
 * through `onTabSelected`.
 */
import { Label } from "../../engine/Label"
import { SdkDataCache } from "../../net/sdk/SdkDataCache"
import { BaseTabView } from "../../ui/view/BaseTabView"
import { ItemTabBtn } from "../../ui/view/ItemTabBtn"
import type { OpenFunction } from "../../ui/view/OpenFunction"
import type { PanelTab } from "../../ui/view/PanelTabData"
import { PanelTabType } from "../../ui/view/PanelTabType"
import { CommonEventDefine } from "../common/CommonDefine"

const { Shop_Limit, Shop_Gem, Shop_Gift, Shop_Cash, Shop_Draw } = PanelTabType
/** Hidden where nothing may be sold for money. */
const forMoney: readonly PanelTabType[] = [Shop_Gem, Shop_Gift, Shop_Limit]

/** The shop's titles stand among the texts of the screens. */
class ShopTabBtn extends ItemTabBtn {
  override setText({ name }: PanelTab): void {
    // The button has a separate label for each look, so both need the text, or the caption would
    // differ once the tab is selected.
    for (const look of ["normal", "selected"])
      this.node.find(`${look}/txtName`)!.get(Label)!.text = GetLanguage_UI(name)
  }
}

/** The shop's page of the main screen. */
export class ShopMainView extends BaseTabView {
  override tabTypes = [Shop_Limit, Shop_Gem, Shop_Gift, Shop_Cash, Shop_Draw]
  protected override defaultMaker = ShopTabBtn

  override setActive(on: boolean, ...args: unknown[]): void {
    // A repeated call with the same state must not replay the sound or choose the tab again.
    if (on === this.isActive) return
    if (on) {
      audioMgr.playSound("common_jiemian")
      this.openArgs = args[0]
      if (!this.trySetOpenType()) this.trySetDefaultOpenTab()
    }
    super.setActive(on, ...args)
  }

  override registerUpdateHandler(): void {
    this.addEvent(CommonEventDefine.JUMP_TO_SUB_VIEW_SUB_TYPE, this.#onJump)
  }

  override canShowType(tab: PanelTabType): boolean {
    // With `showrechage` off, Shop_Cash and Shop_Draw remain, so the default tab chosen below
    // stays available.
    return IS(SdkDataCache).showrechage || !forMoney.includes(tab)
  }

  override checkFunctionOpen(id: OpenFunction): boolean {
    return ISN("RoleDataCache").CheckFuncOpen(id, true)
  }

  override trySetDefaultOpenTab(): void {
    this.openType = Shop_Draw
  }

  override onAfterOpenTab(): void {
    NativeToJs.hwLogEventApi("click_store")
  }

  #onJump(panel: PanelTabType, tab?: PanelTabType): void {
    // A jump without a tab, or to the tab already shown, changes nothing.
    if (panel === PanelTabType.Main_Shop && tab && tab !== this.curType) this.onTabSelected(tab, 0)
  }
}
