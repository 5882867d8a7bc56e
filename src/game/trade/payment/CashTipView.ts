import { format } from "../../../base/format"
import { Label } from "../../../engine/components/Label"
import { ScrollView } from "../../../engine/components/ScrollView"
import type { UIList } from "../../../ui/list/UIList"
import { BasePopupView } from "../../../ui/view/BasePopupView"
import { ItemIdDefine } from "../../hero/bag/BagDefine"
import { showPurse } from "../../shared/prices"
import { GoodsCell } from "../../shared/widgets/GoodsCell"
import { contentsOf } from "./bundleContents"

/** Asks whether to pay for a bundle with vouchers. */
export class CashTipView extends BasePopupView {
  declare openArgs: [bundle: number]
  override poolTime = 3000
  #list!: UIList<GoodsCell>

  override onInit(): void {
    this.#list = this.addUIList(this.need("rewardScroll", ScrollView), GoodsCell)
    this.closesOn("btnCancel")
    this.onClick("btnEnsure", () => {
      ISN("PayControl").send_19_5(this.openArgs[0])
      this.close()
    })
  }

  override onAfterOpen(): void {
    const row = configPay_mall.getDataByKey(this.openArgs[0])!
    this.need("imgTitle/txtTitle", Label).text = row.name
    this.need("txtDesc", Label).text = format(GetLanguage(200475), row.price)
    this.#list.datas = contentsOf(row)
    showPurse(this, this.need("purse"), ItemIdDefine.FakeRechare)
  }
}
