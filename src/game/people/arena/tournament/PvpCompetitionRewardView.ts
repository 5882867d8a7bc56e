/*
 * Shows what each grade of the tournament earns and, above that, what the player's current grade
 * earns. The list comes from the configuration and is filled at each opening. The player's grade
 * comes from the cached tournament info, which is shown at once and again when the info is
 * updated.
 */
import type { Row } from "../../../../config/Tables"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { Prizes } from "../../rank/public/Prizes"
import { PvpEventDefine } from "../PvpDefine"
import { showGrade } from "./showGrade"

type Grade = Row<"Cross_pvp_grade">

/**
 * Makes its `Prizes` once in `onInit` and fills them again for each grade it renders.
 */
class GradeRow extends ListItem<Grade> {
  #prizes!: Prizes

  override onInit(): void {
    this.#prizes = new Prizes(this.view, this.need("prizes"))
  }

  override onRender({ id, show_reward }: Grade): void {
    showGrade(this.view, this.need("rank/imgTitle"), id)
    this.#prizes.show(show_reward)
  }
}

/** The rewards of the tournament's grades at the end of the week. */
export class PvpCompetitionRewardView extends BaseView {
  #list!: UIList<GradeRow>
  #prizes!: Prizes

  override onInit(): void {
    this.closesOn("content/btnClose")
    this.#list = this.addList("content/scroll", GradeRow)
    this.#prizes = new Prizes(this, this.need("content/own/prizes"))
  }

  override registerUpdateHandler(): void {
    this.addEvent(PvpEventDefine.CROSS_PVP_INFO_UPDATE, this.#show)
  }

  override onAfterOpen(): void {
    // Copies the rows before sorting, so that the shared configuration keeps its order. The
    // highest id comes first.
    this.#list.datas = [...configCross_pvp_grade.rows].sort((a, b) => b.id - a.id)
    this.#show()
    ISN("PvpControl").reqCrossPvpInfo()
  }

  #show(): void {
    // Without info the grade is 0. If the table has no row for a grade, the prizes get an empty
    // list.
    const grade = ISN("PvpDataCache").CrossPvpInfo?.dan ?? 0
    showGrade(this, this.need("content/own/rank/imgTitle"), grade)
    this.#prizes.show(configCross_pvp_grade.getDataByKey(grade)?.show_reward ?? [])
  }
}
