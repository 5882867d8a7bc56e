/*
 * Shows the cached questionnaires as a list, refilled after opening and on each
 * `SURVEY_INFO_UPDATE`. A tap on a row opens the questionnaire or requests its reward. Neither
 * changes the row itself, which follows the cache.
 */
import type { QuestionnaireInfo } from "../../../../build/generated/messages"
import { SurveyStep } from "../../../config/contract/tasks"
import { Label } from "../../../engine/components/Label"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { SurveyDefine } from "./SurveyDefine"

class SurveyListItem extends ListItem<QuestionnaireInfo> {
  override onInit(): void {
    this.onClick("btnClaim", () => ISN("SurveyControl").reqReward(this.data.ques_id, SurveyStep.Claim))
    this.onClick("btnGo", () => uiMgr.openView("SurveyInfoView", this.data))
  }

  override onRender({ title, is_can_take }: QuestionnaireInfo): void {
    this.need("txtTitle", Label).text = title
    // Both buttons are set on each render because they overlap: exactly one may be active, and a
    // row that receives other data must not keep its earlier state.
    this.need("btnClaim").active = is_can_take
    this.need("btnGo").active = !is_can_take
  }
}

/** Lists the questionnaires offered to the player. */
export class SurveyView extends BaseView {
  override poolTime = 3000
  #list!: UIList<SurveyListItem>

  override onInit(): void {
    this.#list = this.addList("scroll", SurveyListItem, { atOnce: true })
  }

  override registerUpdateHandler(): void {
    this.addEvent(SurveyDefine.SURVEY_INFO_UPDATE, this.#show)
  }

  override onAfterOpen(): void {
    this.#show()
  }

  #show(): void {
    this.#list.datas = ISN("SurveyDataCache").surveyList
  }
}
