/*
 * Shows the current wedding question with its answers, and sends the tapped one to the server. On
 * opening it reads the cached answer info and closes again if nothing is left to answer. A tap
 * only sends the answer; the view closes when the answer event arrives or the stage is no longer
 * the question.
 */
import type { Texts } from "../../../../../build/generated/texts"
import { WeddingStage } from "../../../../config/contract/marriage"
import { Label } from "../../../../engine/components/Label"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { MarryEventDefine } from "../MarryDefine"

/** Asks the player the dog's question, if the player is a partner and must answer it. */
export class MarrySceneQAView extends BaseView {
  #list!: UIList<Answer>

  override onInit(): void {
    this.#list = this.addList("content/answers", Answer)
  }

  override registerUpdateHandler(): void {
    this.addEvent(MarryEventDefine.MARRY_MAIN_QUESTION_ANSWER, () => this.close())
    this.addEvent(MarryEventDefine.MARRY_STAGE_STATE, () => {
      // Missing stage info closes the view too, because `undefined` differs from `Question`.
      if (ISN("MarryDataCache").GetMarryStageInfo()?.stage !== WeddingStage.Question) this.close()
    })
  }

  override onAfterOpen(): void {
    const cache = ISN("MarryDataCache")
    const { question = 0, answer_id, answer } = cache.GetAnswerInfo() ?? {}
    const talk = cache.GetWeddingTalk(question)
    // A missing or zero `answer_id` means nothing to answer here, and a non-zero `answer` means
    // that it is already done.
    if (!talk || !answer_id || answer) {
      this.close()
      return
    }
    this.need("content/txtQuestion", Label).text = GetLanguage(talk.question)
    this.#list.datas = [...talk.answerList]
  }
}

class Answer extends ListItem<number> {
  override onRender(text: Texts): void {
    this.need("Label", Label).text = GetLanguage(text)
  }

  override onTap(): void {
    // The request takes the row's index plus one, so index 0 is sent as 1.
    ISN("MarryControl").send_marry_party_main_answer_c2s(this.index + 1)
  }
}
