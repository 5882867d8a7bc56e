/*
 * Sells diamonds and vouchers in one window with two tabs. The table `tabs` holds what differs
 * between them: the currency in the purse, the type of the bundles and the way to turn a bundle
 * into an offer. `#selectTab` hands the choice to the `TabRow`, and offers and purse are then
 * drawn from its `current` value, whether a tap, the opening or an event asks for it.
 */
import { Texts } from "../../../../build/generated/texts"
import { GiftType } from "../../../config/contract/bundles"
import { ItemIdDefine } from "../../../config/contract/goods"
import { textWith } from "../../../core/util/textWith"
import { ScrollView } from "../../../engine/components/ScrollView"
import { BaseView } from "../../../ui/view/BaseView"
import { TabRow } from "../../../ui/widgets/TabRow"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { showRules } from "../../shared/message/showRules"
import { showPurse } from "../../shared/prices"
import { Shelves } from "../mall/public/Shelves"
import { type Bundle, PayEventDefine } from "../payment/PayDefine"
import { bundlesOf, CASH_PICTURES, diamondPack, voucherPack } from "./packs"

const bonusText = (count: number) => textWith(Texts.FirstTimeBonusOf, count)

/**
 * The keys are also the numbers in `btn1` and `btn2` and the values allowed in `openArgs`. Another
 * tab needs an entry here, a number in the list given to `TabRow` and a button in the prefab.
 */
const tabs = {
  1: {
    currency: ItemIdDefine.Diamond,
    type: GiftType.Gem,
    offerOf: ({ id }: Bundle) => diamondPack(id, CASH_PICTURES),
  },
  2: {
    currency: ItemIdDefine.FakeRechare,
    type: GiftType.Cash,
    offerOf: (bundle: Bundle) => voucherPack(bundle, bonusText),
  },
}

/** A window that sells diamonds and vouchers. */
export class PayCashView extends BaseView {
  declare openArgs: [tab?: keyof typeof tabs]
  override poolTime = 3000
  #shelves!: Shelves
  #tabs!: TabRow<keyof typeof tabs>

  override onInit(): void {
    this.#shelves = new Shelves(this, "scroll")
    this.#tabs = new TabRow(this, "tabs/btn", [1, 2], tab => this.#selectTab(tab))
    this.onClick("about/btnHelp", () => showRules(Texts.VoucherRules))
  }

  override registerUpdateHandler(): void {
    this.addEvent(PayEventDefine.PAY_INFO_UPDATE, this.#showOffers)
    this.addEvent(RoleEventDefine.ROLE_RES_UPDATE, this.#showPurse)
  }

  override onAfterOpen(): void {
    this.#shelves.open()
    this.#selectTab(this.openArgs[0] ?? 1)
  }

  #selectTab(tab: keyof typeof tabs): void {
    // Has to come first, because `#showPurse` and `#showOffers` read `#tabs.current` and would
    // otherwise draw the previous tab.
    this.#tabs.choose(tab)
    this.need("about/btnHelp").active = tab === 2
    this.#showPurse()
    this.#showOffers()
    // Only opening or choosing a tab scrolls to the top. `PAY_INFO_UPDATE` calls `#showOffers`
    // directly, so an update does not ask for a scroll.
    this.need("scroll", ScrollView).scrollToTop()
  }

  #showOffers(): void {
    const { type, offerOf } = tabs[this.#tabs.current]
    this.#shelves.show([{ offers: bundlesOf(type).map(bundle => offerOf(bundle)) }])
  }

  #showPurse(): void {
    showPurse(this, this.need("about/purse"), tabs[this.#tabs.current].currency)
  }
}
