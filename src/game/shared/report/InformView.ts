/*
 * Collects a reason and a description for a report and sends them to the server. The chosen reason
 * lives in the view, not in the rows: a tap on a row calls `choose`, which changes `reason` and
 * redraws the list, and each row then compares itself with it. Sending checks the input first and
 * doesn't close the view.
 */
import { Texts } from "../../../../build/generated/texts"
import type { Row } from "../../../config/Tables"
import { EditBox } from "../../../engine/components/EditBox"
import { Label } from "../../../engine/components/Label"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"

type Reason = Row<"Complaint">

interface Reported {
  id: number
  name: string
  evidence?: string
}

const MAX_LENGTH = 100

class ReasonRow extends ListItem<Reason, InformView> {
  override onRender(reason: Reason): void {
    this.need("txtDesc", Label).text = reason.desc
    // Compares objects, not ids. This works because the rows and the choice both come from
    // `configComplaint.rows`.
    this.need("checkmark").active = this.view.reason === reason
  }

  override onTap(): void {
    this.view.choose(this.data)
  }
}

/** The form that reports another player. It stays open until the server confirms the report. */
export class InformView extends BaseView {
  declare openArgs: [reported: Reported]
  reason: Reason | null = null
  #list!: UIList<ReasonRow>

  override onInit(): void {
    this.onClick("btnCommit", () => this.#commit())
    this.need("editBox", EditBox).placeholder = GetLanguage_UI(Texts.ReportHint)
    this.#list = this.addList("scroll", ReasonRow)
  }

  override onAfterOpen(): void {
    const [reported] = this.openArgs
    // Cleared before the list gets its rows, so that no row shows the choice of an earlier
    // opening.
    this.reason = null
    this.need("player/txtName", Label).text = reported.name
    this.need("editBox", EditBox).text = ""
    this.need("evidence", EditBox).text = reported.evidence ?? ""
    this.#list.datas = configComplaint.rows
  }

  /** Selects a reason. A second tap deselects it. */
  choose(reason: Reason): void {
    this.reason = this.reason === reason ? null : reason
    // The row that was chosen before has to lose its mark, so redrawing the tapped one wouldn't be
    // enough.
    this.#list.updateAll()
  }

  #commit(): void {
    const text = this.need("editBox", EditBox).text
    // The first problem found is the one that is shown; 0 means that there is none. A description
    // of 100 characters passes, one of 101 is refused.
    const refusal = !this.reason
      ? Texts.ChooseAReasonFirst
      : !text
        ? Texts.DescribeWhatHappened
        : text.length > MAX_LENGTH
          ? Texts.AtMost100Characters
          : 0
    if (refusal) {
      tip(refusal)
      return
    }
    const [{ id }] = this.openArgs
    const content = `${text}EVI：${this.need("evidence", EditBox).text}`
    roleControl.send_role_complaint_c2s(id, [this.reason!.complaint_type], content)
  }
}
