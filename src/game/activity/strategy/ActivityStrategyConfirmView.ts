import { format } from "../../../base/format"
import { RichText } from "../../../engine/components/RichText"
import { BaseView } from "../../../ui/view/BaseView"
import { goodsName } from "../../shared/goodsName"

interface Question {
  /** Describes what the player buys, above the question. */
  about?: string
  /** The question. ##1 is replaced by the name of the goods, ##2 by their number. */
  desc1: string
  goodsId: number
  num: number
  /** Called with 1 for yes and 0 for no. */
  cb(answer: 0 | 1): void
}

/** Asks the player to confirm a price. */
export class ActivityStrategyConfirmView extends BaseView {
  declare openArgs: [question: Question]
  #callback?: Question["cb"]

  override onInit(): void {
    this.onClick("btnOk", () => this.#answerWith(1))
    this.closesOn("btnCancel")
  }

  override leave(): void {
    this.#answerWith(0)
  }

  override onAfterOpen(): void {
    const [{ about, desc1, goodsId, num, cb }] = this.openArgs
    this.#callback = cb
    const question = format(desc1, goodsName(goodsId), num)
    this.need("text/txtDesc", RichText).text = about ? `${about}<br/>${question}` : question
  }

  override onBeforeClose(): void {
    this.#callback = undefined
  }

  #answerWith(answer: 0 | 1): void {
    const callback = this.#callback
    // The view closes later, and a quick second tap must not answer again.
    this.#callback = undefined
    callback?.(answer)
    this.close()
  }
}
