/*
 * Fills list rows with possible partners and asks for confirmation before a couple is formed.
 */
import type { TanabataPerson } from "../../../../build/generated/messages"
import { StringUtil } from "../../../core/util/StringUtil"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { Label } from "../../../engine/components/Label"
import type { ListItem } from "../../../ui/list/ListItem"
import { confirm } from "../../shared/message/confirm"
import { showHead } from "../../shared/widgets/heads"

const YES = 200053
const HERE = 200057

/** Fills a `PersonRow` with somebody who may become the partner. */
export function showSuitor(row: ListItem<TanabataPerson>): void {
  const { name, power, offline_time, head } = row.data
  showHead(row.view, row.need("head"), head)
  // A head can show a level, but this row has none to give, so that part is hidden.
  row.need("head/level").active = false
  row.need("txtName", Label).text = name
  row.need("txtPower", Label).text = StringUtil.GetNumString(power)
  // An `offline_time` of exactly 1 is a mark for being online and not a time, so it must not reach
  // `getDateDiff`.
  row.need("txtTime", Label).text = offline_time === 1 ? GetLanguage(HERE) : TimeUtil.getDateDiff(offline_time)
}

/** Asks before two become a couple. */
export function askFirst(text: number, then: () => void): void {
  // Returns at once. `then` is handed on as the callback for the answer.
  confirm(GetLanguage(text), then, { ensure: GetLanguage(YES) })
}
