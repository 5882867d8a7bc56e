/*
 * Shows the farm's supplies through a MallStore, which is created once and then opened anew with
 * each opening of the view. The store gets its goods and the coin's jump as functions, and a
 * change to the hide list makes it show its goods again.
 */
import { ItemIdDefine } from "../../../../config/contract/goods"
import { FARM_SUPPLIES, MallType } from "../../../../config/contract/malls"
import { ScrollView } from "../../../../engine/components/ScrollView"
import { BaseView } from "../../../../ui/view/BaseView"
import { PanelTabType } from "../../../../ui/view/PanelTabType"
import { RoleEventDefine } from "../../../hero/role/RoleDefine"
import { MallStore, rowsOf } from "../../../trade/mall/public/MallStore"

/** The sections of the shop. Only the first has goods. */
export enum EOpenType {
  Seed = 0,
  Fertilizer = 1,
}

const { Main_Shop, Shop_Gem } = PanelTabType

/** Sells seeds and fertilizer. */
export class PlantShopView extends BaseView {
  declare openArgs: [section: EOpenType]
  #store!: MallStore

  override onInit(): void {
    this.#store = new MallStore(this, {
      types: [MallType.Farm],
      coins: [{ id: ItemIdDefine.Diamond, jump: () => this.#buyDiamonds(), showAdd: true }],
      // Being a function, this filters the farm mall's rows whenever the store calls it, so the
      // list isn't fixed at creation.
      groups: () => [{ rows: rowsOf(MallType.Farm).filter(({ goods_type }) => goods_type === FARM_SUPPLIES) }],
      hidesLimits: true,
      showsNextPrice: true,
      step: 5,
      atlas: "icon_farm_shop",
    })
  }

  override registerUpdateHandler(): void {
    this.addEvent(RoleEventDefine.HIDE_LIST_UPDATE, () => this.#store.show())
  }

  override onAfterOpen(): void {
    this.#store.open()
    // Resets the position left by an earlier visit, after the store has opened.
    this.need("scroll", ScrollView).scrollToTop()
  }

  #buyDiamonds(): void {
    // Jumps to the diamond shop, then closes this view and the farm behind it so that neither
    // stays open over the target.
    ISN("MainViewModel").TryJumpToMainViewPanel(Main_Shop, Shop_Gem, [0])
    for (const view of ["PlantShopView", "PlantMainView"] as const) uiMgr.close(view)
  }
}
