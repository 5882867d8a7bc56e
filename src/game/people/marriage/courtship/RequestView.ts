import { MarryAnswer } from "../../../../config/contract/marriage"
import { Label } from "../../../../engine/components/Label"
import { BaseView } from "../../../../ui/view/BaseView"

/** Shows a request or an invitation with a yes and a no button. Closing it without an answer keeps it open. */
abstract class RequestView extends BaseView {
  declare openArgs: [from: number, text: string]

  protected abstract answer(from: number, answer: MarryAnswer): void

  override onInit(): void {
    for (const [button, answer] of [
      ["btnEnsure", MarryAnswer.Yes],
      ["btnCancel", MarryAnswer.No],
    ] as const)
      this.onClick(button, () => {
        this.answer(this.openArgs[0], answer)
        this.close()
      })
  }

  override onAfterOpen(): void {
    this.need("txtContent", Label).text = this.openArgs[1]
  }
}

/** A request for a date, or a marriage proposal. */
export class MarryAcceptView extends RequestView {
  protected override answer(from: number, answer: MarryAnswer): void {
    ISN("MarryControl").send_marry_resp_c2s(from, answer)
  }
}

/** An invitation to a wedding. */
export class MarryWeddingAcceptView extends RequestView {
  protected override answer(from: number, answer: MarryAnswer): void {
    ISN("MarryControl").send_marry_party_resp_invite_c2s(from, answer)
  }
}
