import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { SdkDataCache } from "../../../net/sdk/SdkDataCache"
import { countRed } from "../../../ui/red/countRed"
import { ItemTabBtn } from "../../../ui/view/ItemTabBtn"
import { need } from "../../../ui/view/need"
import type { PanelTab } from "../../../ui/view/PanelTabData"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { TabPageView } from "../../shared/TabPageView"

const { Shop_Limit, Shop_Gem, Shop_Gift, Shop_Cash, Shop_Draw } = PanelTabType
/** Hidden where nothing may be sold for money. */
const forMoney: readonly PanelTabType[] = [Shop_Gem, Shop_Gift, Shop_Limit]

/** Pages that may have something for nothing, with their tabs in `Pay_mall`. */
const freeTabs = [
  [Shop_Gift, 1],
  [Shop_Limit, 2, 3],
] as const
for (const [type, ...tabs] of [...freeTabs, [Shop_Cash, 4]] as const)
  countRed(`ShopMainView/tab-${type}`, () => redOf(tabs))

/** A tab with a picture. Its title is a text of the screens. */
class ShopTabBtn extends ItemTabBtn {
  override setData(type: PanelTabType, index: number): void {
    super.setData(type, index)
    for (const look of ["normal", "selected"])
      this.view.loadIcon(need(this.node, `${look}/imgIcon`, Sprite), "main", this.data.imgNormal ?? "")
  }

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

  /** Where there is something for nothing. */
  override trySetDefaultOpenTab(): void {
    const free = uiMgr.isOpenGuide ? undefined : freeTabs.find(([, ...tabs]) => redOf(tabs))
    this.openType = free?.[0] ?? Shop_Draw
  }

  override onAfterOpenTab(): void {
    NativeToJs.hwLogEventApi("click_store")
  }
}

function redOf(tabs: readonly number[]): number {
  return tabs.reduce((sum, tab) => sum + ISN("PayDataCache").GetRedByTabType(tab), 0)
}
