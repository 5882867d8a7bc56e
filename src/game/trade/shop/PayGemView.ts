import { Texts } from "../../../../build/generated/texts"
import { ItemIdDefine } from "../../../config/contract/goods"
import { MallType } from "../../../config/contract/malls"
import type { Row } from "../../../config/Tables"
import { ScrollView } from "../../../engine/components/ScrollView"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { CommonEventDefine } from "../../shared/CommonDefine"
import { TabPanelView } from "../../shared/TabPanelView"
import { ResItems } from "../../shared/widgets/ResItems"
import { MallEventDefine } from "../mall/MallDefine"
import { isSoldOut, offerOf, rowsOf } from "../mall/public/MallStore"
import type { Offer } from "../mall/public/Offer"
import { Shelves } from "../mall/public/Shelves"
import { PayEventDefine } from "../payment/PayDefine"
import { diamondPack } from "./packs"

/** The groups of goods that are sold for diamonds: `goods_type` and title. */
const groups = [
  [2, Texts.BoxesAndSummons],
  [5, Texts.Keys],
  [1, Texts.GoldAndGrowth],
] as const
/** The atlas with the pictures of the offers. */
const PICTURES = "pay1"

/** The shop's page for diamonds, and for goods that are sold for them. */
export class PayGemView extends TabPanelView {
  /** The selected tab, and the index of the group to scroll to. */
  declare openArgs: [tab?: PanelTabType, group?: number] | undefined
  override poolTime = 3000
  #shelves!: Shelves
  #currencies!: ResItems

  override onInit(): void {
    this.#shelves = new Shelves(this, "page/scroll")
    this.#currencies = new ResItems(this, "page/resRoot")
    this.#currencies.init([ItemIdDefine.Diamond])
  }

  override onAfterOpen(): void {
    this.addEvent(PayEventDefine.PAY_INFO_UPDATE, this.#show)
    this.addEvent(MallEventDefine.MAll_INFO_UPDATE, type => type === MallType.Gem && this.#show())
    this.addEvent(RoleEventDefine.ROLE_RES_UPDATE, () => this.#currencies.update())
    this.addEvent(CommonEventDefine.JUMP_TO_MAIN_VIEW_SELECT_TYPE, () => {
      // The main screen handles this event first, and has passed the new arguments to the shop.
      this.openArgs = this.parentView!.openArgs as typeof this.openArgs
      this.#scrollToRequested()
    })
    this.#currencies.update()
    this.#shelves.open(this.need("page/resRoot"))
    this.need("page/scroll", ScrollView).scrollToTop()
    this.#show()
    ISN("MallControl").send_27_1(MallType.Gem)
    this.#scrollToRequested()
  }

  #scrollToRequested(): void {
    const [tab, group] = this.openArgs ?? []
    if (tab !== PanelTabType.Shop_Gem || group === undefined) return
    this.#shelves.scrollTo(group)
    // Only scroll once.
    this.openArgs?.splice(1, 1)
  }

  #show(): void {
    const packs = [...configDiamond_mall.rows]
      .sort((a, b) => a.id - b.id)
      .map(({ id }) => diamondPack(id, PICTURES))
      .map(pack => ({ ...pack, countText: `x${pack.count}` }))
    const rows = rowsOf(MallType.Gem).sort((a, b) => a.id - b.id)
    const goods = groups.map(([type, title]) => ({
      title: GetLanguage(title),
      offers: rows.filter(row => row.goods_type === type).map(goodsOffer),
    }))
    const all = [{ title: GetLanguage(Texts.Diamonds), offers: packs }, ...goods]
    this.#shelves.show(all.map(({ title, offers }) => ({ title, offers: offers.map(withStripe) })))
  }
}

/** Gives every second card of a group another background, like on a chessboard with two columns. */
function withStripe(offer: Offer, index: number): Offer {
  return { ...offer, isStriped: index % 4 === 0 || index % 4 === 3 }
}

/** Returns the offer for a row. If the row requires an unlocked feature, a tap on the button checks that first. */
function goodsOffer(row: Row<"Mall">): Offer {
  const shown = offerOf(row, { hidesLimits: true, showsNextPrice: true, atlas: PICTURES })
  const offer = { ...shown, isSoldOut: isSoldOut(row) }
  const [kind, id] = (row.condition[0] ?? []) as readonly (string | number)[]
  if (kind !== "openfunc") return offer
  return { ...offer, buy: () => ISN("RoleDataCache").CheckFuncOpen(Number(id), true) && offer.buy() }
}
