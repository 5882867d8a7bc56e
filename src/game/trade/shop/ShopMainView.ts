import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { SdkDataCache } from "../../../net/sdk/SdkDataCache"
import { countRed } from "../../../ui/red/countRed"
import { ItemTabBtn } from "../../../ui/view/ItemTabBtn"
import { need } from "../../../ui/view/need"
import type { PanelTab } from "../../../ui/view/PanelTabData"
import { PanelTabType, paidTabs } from "../../../ui/view/PanelTabType"
import { TabPageView } from "../../shared/TabPageView"
import { CASH_TAB } from "../payment/PayDefine"

const { Shop_Limit, Shop_Gem, Shop_Gift, Shop_Cash, Shop_Draw } = PanelTabType

/** Tabs that can have free bundles, followed by their `tab_id` in `Pay_mall`. */
const freeTabs = [
  [Shop_Gift, 1],
  [Shop_Limit, 2, 3],
] as const
for (const [type, ...tabs] of freeTabs) countRed(`ShopMainView/tab-${type}`, () => redOf(tabs))

/** The background of the first and the last tab while they are selected, in the atlas "common". It is used if it exists. */
const END_TAB = "common_ICON_yeqianweixuanzhong02"

/** A tab with a picture. Its title is a screen text. */
class ShopTabBtn extends ItemTabBtn {
  override setData(type: PanelTabType, index: number): void {
    super.setData(type, index)
    for (const look of ["normal", "selected"])
      this.view.loadIcon(need(this.node, `${look}/imgIcon`, Sprite), "main", this.data.imgNormal ?? "")
    if ((type !== Shop_Limit && type !== Shop_Draw) || !resourceMgr.hasFile(`ui/atlas/common/${END_TAB}`)) return
    this.refreshIcon(1, "common", END_TAB)
    if (type === Shop_Draw) return
    // The picture is drawn for the last tab. Mirror it, but not the title and the icon.
    const selected = need(this.node, "selected")
    for (const node of [selected, ...selected.children]) node.scaleX *= -1
  }

  override setText({ name }: PanelTab): void {
    for (const look of ["normal", "selected"]) need(this.node, `${look}/txtName`, Label).text = GetLanguage_UI(name)
  }
}

/** The shop, a page of the main screen. */
export class ShopMainView extends TabPageView {
  protected override readonly pageType = PanelTabType.Main_Shop
  override tabTypes = [Shop_Limit, Shop_Gem, Shop_Gift, Shop_Cash, Shop_Draw]
  protected override defaultMaker = ShopTabBtn

  override canShowType(tab: PanelTabType): boolean {
    return IS(SdkDataCache).showrechage || !paidTabs.includes(tab)
  }

  /** Selects the first tab with a free bundle; during a tutorial always the summons. */
  override trySetDefaultOpenTab(): void {
    const free = uiMgr.isOpenGuide ? undefined : freeTabs.find(([, ...tabs]) => redOf(tabs))
    this.openType = free?.[0] ?? Shop_Draw
  }

  override onAfterOpenTab(): void {
    NativeToJs.hwLogEventApi("click_store")
    // This dot is only updated when the shop opens.
    this.setRedPoint(Shop_Cash, redOf([CASH_TAB]))
  }
}

function redOf(tabs: readonly number[]): number {
  return tabs.reduce((sum, tab) => sum + ISN("PayDataCache").GetRedByTabType(tab), 0)
}
