import { Label } from "../../../../engine/components/Label"
import { BaseView } from "../../../../ui/view/BaseView"

const [YES, NO] = [1, 0]

/** A letter that waits for a yes or a no. Whoever taps beside it can answer later. */
abstract class LetterView extends BaseView {
  declare openArgs: [from: number, text: string]

  protected abstract answer(from: number, answer: number): void

  override onInit(): void {
    for (const [button, answer] of [
      ["btnEnsure", YES],
      ["btnCancel", NO],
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

/** Somebody asks for a date, or for the player's hand. */
export class MarryAcceptView extends LetterView {
  protected override answer(from: number, answer: number): void {
    ISN("MarryControl").send_marry_resp_c2s(from, answer)
  }
}

/** Somebody invites to their wedding. */
export class MarryWeddingAcceptView extends LetterView {
  protected override answer(from: number, answer: number): void {
    ISN("MarryControl").send_marry_party_resp_invite_c2s(from, answer)
  }
}
