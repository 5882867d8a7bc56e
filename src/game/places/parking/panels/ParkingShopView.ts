import { Texts } from "../../../../../build/generated/texts"
import { format } from "../../../../base/format"
import { BaseView } from "../../../../ui/view/BaseView"
import { MallType } from "../../../trade/mall/MallDefine"
import { MallStore, rowsOf, soldOutLast, withRenewal } from "../../../trade/mall/public/MallStore"
import { COIN } from "../ParkingDefine"

/** The groups of goods. Their `goods_type` is `FIRST_GROUP` plus this value. */
export enum EOpenType {
  Guide = 0,
  Buff = 1,
  Skin = 2,
}
const FIRST_GROUP = 6
const titles: Readonly<Record<EOpenType, number>> = {
  [EOpenType.Guide]: Texts.ForYourMounts,
  [EOpenType.Buff]: Texts.ParkingShopMounts,
  [EOpenType.Skin]: Texts.ForYourYard,
}

/** The shop for the coins that parked mounts earn. */
export class ParkingShopView extends BaseView {
  override poolTime = 20000
  #store!: MallStore

  override onInit(): void {
    this.#store = new MallStore(this, {
      types: [MallType.Parking],
      coins: [COIN],
      groups: () =>
        [EOpenType.Guide, EOpenType.Buff, EOpenType.Skin].map(group => ({
          title: GetLanguage(titles[group]),
          rows: rowsOf(MallType.Parking)
            .filter(({ goods_type }) => goods_type === FIRST_GROUP + group)
            .sort(soldOutLast),
        })),
      showsNextPrice: true,
      timed: true,
      limitText: (row, left) =>
        row.refresh_way ? withRenewal(row, left) : format(GetLanguage(Texts.LeftOfLimit), left, row.limit),
      step: 5,
    })
  }

  override onAfterOpen(): void {
    this.#store.open()
  }
}
