import { StorageUtil } from "../../../core/util/StorageUtil"
import { BaseSubView } from "../../../ui/view/BaseSubView"
import { ItemIdDefine } from "../../hero/bag/BagDefine"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { ResItems } from "../../shared/widgets/ResItems"
import { Shelves } from "../mall/public/Shelves"
import { GiftType, PayEventDefine } from "../payment/PayDefine"
import { voucherPack } from "./packs"

const OFFICIAL_SITE = 11

/** Vouchers for money, and the way to the makers' own shop. */
export class PayCashTabSubView extends BaseSubView {
  override poolTime = 3000
  #shelves!: Shelves
  #coins!: ResItems

  override onInit(): void {
    this.#shelves = new Shelves(this, "page/scroll")
    this.#coins = new ResItems(this, "page/resRoot")
    this.#coins.init([ItemIdDefine.FakeRechare])
    this.onClick("page/btnOfficial", () => uiMgr.openView("PayOfficialRewardView"))
  }

  override onAfterOpen(): void {
    this.addEvent(PayEventDefine.PAY_INFO_UPDATE, () => this.#show())
    this.addEvent(PayEventDefine.PAY_OFFICIAL_REWARD_UPDATE, () => this.#showSite())
    this.addEvent(RoleEventDefine.ROLE_RES_UPDATE, () => this.#coins.update())
    this.#coins.update()
    this.#shelves.open()
    this.#show()
    this.#showSite()
  }

  #show(): void {
    const packs = configPay_mall.getDataByList("type", GiftType.Cash) ?? []
    this.#shelves.show([{ offers: packs.map(voucherPack) }])
  }

  #showSite(): void {
    const role = ISN("RoleDataCache")
    const isKnown = !!StorageUtil.get(`officalreward${role.GetRoleId()}`)
    const isShown = isKnown && !role.isHaveHideByType(OFFICIAL_SITE) && !NativeToJs.IsPreviewServer()
    this.need("page/btnOfficial").active = isShown
    this.need("page/btnOfficial/red").active = ISN("PayDataCache").cashRedPoint === 1
  }
}
