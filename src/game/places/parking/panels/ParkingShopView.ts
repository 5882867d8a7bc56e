import { Texts } from "../../../../../build/generated/texts"
import { MallType } from "../../../../config/contract/malls"
import { COIN } from "../../../../config/contract/parking"
import type { Row } from "../../../../config/Tables"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { BagEventDefine } from "../../../hero/bag/BagDefine"
import { RoleEventDefine } from "../../../hero/role/RoleDefine"
import { ResItems } from "../../../shared/widgets/ResItems"
import { MallEventDefine } from "../../../trade/mall/MallDefine"
import { rowsOf, soldOutLast } from "../../../trade/mall/public/MallStore"
import { ShopGroup } from "./ShopGroup"

/** The groups of goods. Their `goods_type` is `FIRST_GROUP` plus this value. */
export enum EOpenType {
  Guide = 0,
  Buff = 1,
  Skin = 2,
}
const FIRST_GROUP = 6
const groups = [
  { type: EOpenType.Guide, title: Texts.ForYourMounts },
  { type: EOpenType.Buff, title: Texts.ForYourHeroes, about: Texts.ParkingShopMounts },
  { type: EOpenType.Skin, title: Texts.ForYourYard },
]
/** If an offer ends within this many seconds, the remaining times are updated every second. */
const FINAL_SECONDS = 60

/** The shop for the coins that parked mounts earn. It is empty until the purchase counts are known. */
export class ParkingShopView extends BaseView {
  override poolTime = 20000
  #coins!: ResItems
  #groups!: UIList<ShopGroup>
  /** The id of the timer that updates the remaining times. */
  #countdown = 0

  override onInit(): void {
    this.#coins = new ResItems(this)
    this.#coins.init([{ id: COIN }])
    this.#groups = this.addList("scroll", ShopGroup)
  }

  override registerUpdateHandler(): void {
    this.addEvent(MallEventDefine.MAll_INFO_UPDATE, type => type === MallType.Parking && this.#show())
    this.addEvent(MallEventDefine.MAll_LIMIT_INFO_UPDATE, type => type === MallType.Parking && this.#onSalePeriods())
    this.addEvent(BagEventDefine.GOODS_INFO_UPDATE, () => this.#coins.update())
    this.addEvent(RoleEventDefine.ROLE_RES_UPDATE, () => this.#coins.update())
  }

  override onAfterOpen(): void {
    this.#coins.update()
    if (ISN("MallDataCache").buyInfo.has(MallType.Parking)) this.#show()
    ISN("MallControl").send_27_1(MallType.Parking)
    ISN("MallControl").send_27_3(MallType.Parking)
  }

  #onSalePeriods(): void {
    this.removeTimer(this.#countdown)
    const now = TimeUtil.serverTime
    const periods = [...ISN("MallDataCache").GetLimitInfoByType(MallType.Parking).values()]
    if (periods.some(({ st, et }) => st < now && et > now && et - now < FINAL_SECONDS))
      this.#countdown = this.every(1, () => this.#show())
    this.#show()
  }

  #show(): void {
    const rows = rowsOf(MallType.Parking).filter(isOnSale)
    this.#groups.datas = groups.map(({ type, title, about }) => ({
      title: GetLanguage(title),
      about: about ? GetLanguage(about) : "",
      rows: rows.filter(({ goods_type }) => goods_type === FIRST_GROUP + type).sort(soldOutLast),
    }))
  }
}

/** Whether a row is on sale. Rows without a sale period always are. */
function isOnSale({ type, id }: Row<"Mall">): boolean {
  const { st = 0, et = Number.POSITIVE_INFINITY } = ISN("MallDataCache").getLimitInfoById(type, id) ?? {}
  return st <= TimeUtil.serverTime && TimeUtil.serverTime <= et
}
