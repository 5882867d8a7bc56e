/*
 * Hands the goods of the guild war's mall to a `MallStore`, which is created once and opened with
 * each opening of the view.
 */
import { Texts } from "../../../../../build/generated/texts"
import { GvGRed, GvGStep } from "../../../../config/contract/guildWar"
import { MallType } from "../../../../config/contract/malls"
import { textWith } from "../../../../core/util/textWith"
import { BaseView } from "../../../../ui/view/BaseView"
import { bySort, MallStore, rowsOf } from "../../../trade/mall/public/MallStore"

const RIBBON = 7003

/** The store for war ribbons. */
export class GvGStoreView extends BaseView {
  #store!: MallStore

  override onInit(): void {
    this.#store = new MallStore(this, {
      types: [MallType.GvG],
      // All goods form one group without a title, in the order that `bySort` gives.
      groups: () => [{ rows: rowsOf(MallType.GvG).sort(bySort) }],
      coins: [RIBBON],
      // With 2 of 5 purchases left, the text gets 2 and 5. With 0 left, the other text is chosen.
      limitText: ({ limit }, left) => textWith(left ? Texts.PurchasesLeft : Texts.NoPurchasesLeft, left, limit),
    })
  }

  override onAfterOpen(): void {
    this.#store.open()
    // Once the war is over, a visit to the store asks for its red dot to be cancelled.
    if (ISN("GvGDataCache").step === GvGStep.Showing) ISN("GvGControl").reqGvGCancelRedPoint(GvGRed.Store)
  }
}
