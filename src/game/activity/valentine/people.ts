import type { RoleFigure, TanabataPerson } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { StringUtil } from "../../../core/util/StringUtil"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import type { ListItem } from "../../../ui/list/ListItem"
import type { BaseView } from "../../../ui/view/BaseView"
import { confirm } from "../../shared/message/confirm"
import { showHead } from "../../shared/widgets/heads"

/** Fills a `PersonRow` with a possible partner: name, combat power, and how long ago the player was online. */
export function showCandidate(row: ListItem<TanabataPerson>): void {
  const { name, power, offline_time, head } = row.data
  showHead(row.view, row.need("head"), head)
  row.need("head/level").active = false
  row.need("txtName", Label).text = name
  row.need("txtPower", Label).text = `${GetLanguage(Texts.Power)} ${StringUtil.GetNumString(power)}`
  row.need("txtTime", Label).text = offline_time === 1 ? GetLanguage(Texts.HereNow) : TimeUtil.getDateDiff(offline_time)
}

/** Adds a character model and returns its id. Riders are drawn smaller, so that the mount fits. */
export function addCharacter(view: BaseView, figure: RoleFigure, place: Node, scale = 1.3): number {
  const isRiding = figure.mount_figure > 0
  return ISN("CommonModel").AddRoleModel(view, figure, place, undefined, isRiding ? scale * 0.65 : scale)
}

/** Asks a question with the answers "Yes" and "Cancel", and calls `then` after "Yes". */
export function confirmWithYes(text: Texts, then: () => void): void {
  confirm(GetLanguage(text), then, { ensure: GetLanguage(Texts.Yes) })
}
