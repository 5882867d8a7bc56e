import { Label } from "../../../engine/components/Label"
import { SdkDataCache } from "../../../net/sdk/SdkDataCache"
import { ItemTabBtn } from "../../../ui/view/ItemTabBtn"
import type { PanelTab } from "../../../ui/view/PanelTabData"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { TabPageView } from "../../shared/TabPageView"

const { Shop_Limit, Shop_Gem, Shop_Gift, Shop_Cash, Shop_Draw } = PanelTabType
/** Hidden where nothing may be sold for money. */
const forMoney: readonly PanelTabType[] = [Shop_Gem, Shop_Gift, Shop_Limit]

/** The shop's titles stand among the texts of the screens. */
class ShopTabBtn extends ItemTabBtn {
  override setText({ name }: PanelTab): void {
    for (const look of ["normal", "selected"])
      this.node.find(`${look}/txtName`)!.get(Label)!.text = GetLanguage_UI(name)
  }
}

/** The shop's page of the main screen. */
export class ShopMainView extends TabPageView {
  protected override readonly pageType = PanelTabType.Main_Shop
  override tabTypes = [Shop_Limit, Shop_Gem, Shop_Gift, Shop_Cash, Shop_Draw]
  protected override defaultMaker = ShopTabBtn

  override canShowType(tab: PanelTabType): boolean {
    return IS(SdkDataCache).showrechage || !forMoney.includes(tab)
  }

  override trySetDefaultOpenTab(): void {
    this.openType = Shop_Draw
  }

  override onAfterOpenTab(): void {
    NativeToJs.hwLogEventApi("click_store")
  }
}
