import { Texts } from "../../../../build/generated/texts"
import { BaseView } from "../../../ui/view/BaseView"
import { TabRow } from "../../../ui/widgets/TabRow"
import { ItemIdDefine } from "../../hero/bag/BagDefine"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { showRules } from "../../shared/message/showRules"
import { showPurse } from "../../shared/prices"
import { Shelves } from "../mall/public/Shelves"
import { type Bundle, GiftType, PayEventDefine } from "../payment/PayDefine"
import { CASH_PICTURES, diamondPack, voucherPack } from "./packs"

const tabs = {
  1: { coin: ItemIdDefine.Diamond, type: GiftType.Gem, pack: ({ id }: Bundle) => diamondPack(id, CASH_PICTURES) },
  2: { coin: ItemIdDefine.FakeRechare, type: GiftType.Cash, pack: voucherPack },
}

/** Diamonds and vouchers for money, in a window that any screen may open. */
export class PayCashView extends BaseView {
  declare openArgs: [tab?: keyof typeof tabs]
  override poolTime = 3000
  #shelves!: Shelves
  #tabs!: TabRow<keyof typeof tabs>

  override onInit(): void {
    this.#shelves = new Shelves(this, "scroll")
    this.#tabs = new TabRow(this, "tabs/btn", [1, 2], tab => this.#turnTo(tab))
    this.onClick("about/btnHelp", () => showRules(Texts.VoucherRules))
  }

  override registerUpdateHandler(): void {
    this.addEvent(PayEventDefine.PAY_INFO_UPDATE, () => this.#show())
    this.addEvent(RoleEventDefine.ROLE_RES_UPDATE, () => this.#showPurse())
  }

  override onAfterOpen(): void {
    this.#shelves.open()
    this.#turnTo(this.openArgs[0] ?? 1)
  }

  #turnTo(tab: keyof typeof tabs): void {
    this.#tabs.choose(tab)
    this.need("about/btnHelp").active = tab === 2
    this.#showPurse()
    this.#show()
  }

  #show(): void {
    const { type, pack } = tabs[this.#tabs.current]
    this.#shelves.show([{ offers: (configPay_mall.getDataByList("type", type) ?? []).map(pack) }])
  }

  #showPurse(): void {
    showPurse(this, this.need("about/purse"), tabs[this.#tabs.current].coin)
  }
}
