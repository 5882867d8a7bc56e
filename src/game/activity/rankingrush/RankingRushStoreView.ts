/*
 * Shows one type of mall in a `MallStore`, which does the work. The store is created once with the
 * view and opened again each time the view opens.
 */
import { Texts } from "../../../../build/generated/texts"
import { MallType } from "../../../config/contract/malls"
import { textWith } from "../../../core/util/textWith"
import { BaseView } from "../../../ui/view/BaseView"
import { MallStore } from "../../trade/mall/public/MallStore"

/**
 * The item that pays for goods here, the same id that `prepare` puts into the sample player's bag.
 */
const MEDAL = 11

/** The shop that sells goods for the medals of all races. */
export class RankingRushStoreView extends BaseView {
  #store!: MallStore

  override onInit(): void {
    this.#store = new MallStore(this, {
      types: [MallType.RankingRush],
      coins: [MEDAL],
      limitText: ({ limit }, left) => textWith(Texts.UnitsLeftOfLimit, left, limit),
    })
  }

  override onAfterOpen(): void {
    this.#store.open()
  }
}
