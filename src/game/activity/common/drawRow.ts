import type { Texts } from "../../../../build/generated/texts"
import type { ActivityType } from "../../../config/contract/activities"
import { textWith } from "../../../core/util/textWith"
import { goodsName } from "../../shared/goodsName"
import type { LeadRow } from "./EventTasksView"

/**
 * A row that opens a draw, and shows the goods that each draw gives in addition to its prize. `text` has places for their
 * count and name.
 */
export const drawRow = (type: ActivityType, text: Texts, go: () => void): LeadRow => ({
  text() {
    const [gtid, count] = this.goods
    return textWith(text, count, goodsName(gtid))
  },
  get goods() {
    return ISN("HorseCarnivalDataCache").GetDrawReward(type) ?? [0, 0]
  },
  go,
})
