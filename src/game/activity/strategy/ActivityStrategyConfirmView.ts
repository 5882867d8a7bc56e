import { StringUtil } from "../../../core/util/StringUtil"
import { RichText } from "../../../engine/components/RichText"
import { BaseView } from "../../../ui/view/BaseView"
import { goodsName } from "../../shared/goodsName"

interface Question {
  /** With ##1 for the goods and ##2 for how many. */
  desc1: string
  goodsId: number
  num: number
  /** 1: yes. */
  cb(answer: 0 | 1): void
}

/** Asks whether something is worth its price. */
export class ActivityStrategyConfirmView extends BaseView {
  declare openArgs: [question: Question]
  #answer?: Question["cb"]

  override onInit(): void {
    this.onClick("btnOk", () => this.#tell(1))
    this.closesOn("btnCancel")
  }

  override leave(): void {
    this.#tell(0)
  }

  override onAfterOpen(): void {
    const [{ desc1, goodsId, num, cb }] = this.openArgs
    this.#answer = cb
    this.need("txtDesc", RichText).text = StringUtil.formatStr(desc1, goodsName(goodsId), num)
  }

  override onBeforeClose(): void {
    this.#answer = undefined
  }

  #tell(answer: 0 | 1): void {
    const callback = this.#answer
    // The view closes later, and a quick second tap must not answer again.
    this.#answer = undefined
    callback?.(answer)
    this.close()
  }
}
