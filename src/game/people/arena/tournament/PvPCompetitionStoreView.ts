import { format } from "../../../../base/format"
import { BaseView } from "../../../../ui/view/BaseView"
import { MallType } from "../../../trade/mall/MallDefine"
import { bySort, MallStore, rowsOf } from "../../../trade/mall/public/MallStore"

const LAURELS = 12
const [DAILY, WEEKLY] = [200369, 200370]
const [SOLD_OUT, LEFT] = [200373, 200374]

/** Sells for the laurels that fights in the tournament bring. */
export class PvPCompetitionStoreView extends BaseView {
  #store!: MallStore

  override onInit(): void {
    this.#store = new MallStore(this, {
      types: [MallType.PvpCompetitionDay, MallType.PvpCompetitionWeek],
      coins: [LAURELS],
      groups: () =>
        [
          { title: GetLanguage(DAILY), rows: rowsOf(MallType.PvpCompetitionDay).sort(bySort) },
          { title: GetLanguage(WEEKLY), rows: rowsOf(MallType.PvpCompetitionWeek).sort(bySort) },
        ].filter(({ rows }) => rows.length),
      limitText: ({ limit }, left) => format(GetLanguage(left ? LEFT : SOLD_OUT), left, limit),
    })
  }

  override onAfterOpen(): void {
    this.#store.open()
  }
}
