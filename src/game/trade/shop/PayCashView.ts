import { BaseView } from "../../../ui/view/BaseView"
import { ItemIdDefine } from "../../hero/bag/BagDefine"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { showRules } from "../../shared/message/showRules"
import { showPurse } from "../../shared/prices"
import type { Offer } from "../mall/public/Offer"
import { Shelves } from "../mall/public/Shelves"
import { GiftType, PayEventDefine } from "../payment/PayDefine"
import { diamondPack, voucherPack } from "./packs"

const RULES = 103448

const tabs: Readonly<Record<number, { coin: number; packs: () => Offer[] }>> = {
  1: { coin: ItemIdDefine.Diamond, packs: () => (configDiamond_mall.getDatas() ?? []).map(diamondPack) },
  2: {
    coin: ItemIdDefine.FakeRechare,
    packs: () => (configPay_mall.getDataByList("type", GiftType.Cash) ?? []).map(voucherPack),
  },
}

/** Diamonds and vouchers for money, in a window that any screen may open. */
export class PayCashView extends BaseView {
  declare openArgs: [tab?: number]
  override poolTime = 3000
  #shelves!: Shelves
  #tab = 1

  override onInit(): void {
    this.#shelves = new Shelves(this, "scroll")
    for (const tab of [1, 2]) this.onClick(`tabs/btn${tab}`, () => this.#turnTo(tab))
    this.onClick("about/btnHelp", () => showRules(RULES))
    this.closesOn("btnClose", "imgMask")
  }

  override registerUpdateHandler(): void {
    this.addEvent(PayEventDefine.PAY_INFO_UPDATE, () => this.#show())
    this.addEvent(RoleEventDefine.ROLE_RES_UPDATE, () => this.#showPurse())
  }

  override onAfterOpen(): void {
    this.#shelves.open()
    this.#turnTo(this.openArgs[0] ?? 1)
  }

  #turnTo(tab: number): void {
    this.#tab = tab
    for (const other of [1, 2]) {
      this.need(`tabs/btn${other}/normal`).active = other !== tab
      this.need(`tabs/btn${other}/selected`).active = other === tab
    }
    this.need("about/btnHelp").active = tab === 2
    this.#showPurse()
    this.#show()
  }

  #show(): void {
    this.#shelves.show([{ offers: tabs[this.#tab]!.packs() }])
  }

  #showPurse(): void {
    showPurse(this, this.need("about/purse"), tabs[this.#tab]!.coin)
  }
}
