/*
 * Runs the shop page that sells vouchers. `onInit` builds the shelves and the currency display;
 * `onAfterOpen` registers the events and then draws everything itself, since the events only bring
 * later changes. Offers, currencies and the button to the publisher's shop each have their own
 * event and are redrawn separately.
 */
import { GiftType } from "../../../config/contract/bundles"
import { HiddenPart } from "../../../config/contract/functions"
import { ItemIdDefine } from "../../../config/contract/goods"
import { StorageUtil } from "../../../core/util/StorageUtil"
import { BaseSubView } from "../../../ui/view/BaseSubView"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { heroKey } from "../../shared/heroKey"
import { ResItems } from "../../shared/widgets/ResItems"
import { Shelves } from "../mall/public/Shelves"
import { PayEventDefine } from "../payment/PayDefine"
import { bundlesOf, voucherPack } from "./packs"

/** The shop's page for vouchers, with a button to the publisher's own shop. */
export class PayCashTabSubView extends BaseSubView {
  override poolTime = 3000
  #shelves!: Shelves
  #currencies!: ResItems

  override onInit(): void {
    this.#shelves = new Shelves(this, "page/scroll")
    this.#currencies = new ResItems(this, "page/resRoot")
    this.#currencies.init([ItemIdDefine.FakeRechare])
    this.onClick("page/btnOfficial", () => uiMgr.openView("PayOfficialRewardView"))
  }

  override onAfterOpen(): void {
    this.addEvent(PayEventDefine.PAY_INFO_UPDATE, this.#showOffers)
    this.addEvent(PayEventDefine.PAY_OFFICIAL_REWARD_UPDATE, this.#showOfficialButton)
    this.addEvent(RoleEventDefine.ROLE_RES_UPDATE, () => this.#currencies.update())
    this.#currencies.update()
    // The shelves are opened before `#showOffers` fills them, in the same order as in
    // `PayCashView` and `PayGemView`.
    this.#shelves.open(this.need("page/resRoot"))
    this.#showOffers()
    this.#showOfficialButton()
  }

  #showOffers(): void {
    // The arrow function keeps the index of `map` away from `voucherPack`, whose second argument
    // is the bonus text in `PayCashView`.
    this.#shelves.show([{ offers: bundlesOf(GiftType.Cash).map(bundle => voucherPack(bundle)) }])
  }

  #showOfficialButton(): void {
    const role = ISN("RoleDataCache")
    // The key exists once the server has reported whether the publisher's shop has a reward.
    const isReported = StorageUtil.isOn(heroKey("officalreward"))
    const isShown = isReported && !role.isHaveHideByType(HiddenPart.OfficialShop) && !NativeToJs.IsPreviewServer()
    this.need("page/btnOfficial").active = isShown
    // The dot is a child of the button, so it stays out of sight while the button is hidden, even
    // if the flag is 1.
    this.need("page/btnOfficial/red").active = ISN("PayDataCache").cashRedPoint === 1
  }
}
