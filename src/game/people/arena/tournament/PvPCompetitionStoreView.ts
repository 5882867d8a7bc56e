/*
 * Runs the tournament's store by configuring a shared `MallStore` with two mall types and one
 * currency. The store object is made once in `onInit`, and `onAfterOpen` then opens it each time.
 */
import { Texts } from "../../../../../build/generated/texts"
import { MallType } from "../../../../config/contract/malls"
import { textWith } from "../../../../core/util/textWith"
import { BaseView } from "../../../../ui/view/BaseView"
import { bySort, MallStore, rowsOf } from "../../../trade/mall/public/MallStore"

/** Goods id of the tournament's currency. */
const LAURELS = 12

/** The store for the currency that players earn in the tournament. */
export class PvPCompetitionStoreView extends BaseView {
  #store!: MallStore

  override onInit(): void {
    this.#store = new MallStore(this, {
      types: [MallType.PvpCompetitionDay, MallType.PvpCompetitionWeek],
      coins: [LAURELS],
      // A function, so the rows are collected when the store asks for them. A group without rows
      // is dropped together with its title.
      groups: () =>
        [
          { title: GetLanguage(Texts.DailyGoods), rows: rowsOf(MallType.PvpCompetitionDay).sort(bySort) },
          { title: GetLanguage(Texts.WeeklyGoods), rows: rowsOf(MallType.PvpCompetitionWeek).sort(bySort) },
        ].filter(({ rows }) => rows.length),
      limitText: ({ limit }, left) => textWith(left ? Texts.PurchasesLeft : Texts.NoPurchasesLeft, left, limit),
    })
  }

  override onAfterOpen(): void {
    this.#store.open()
  }
}
