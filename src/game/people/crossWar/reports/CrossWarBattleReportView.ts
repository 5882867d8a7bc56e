/*
 * Turns the message passed on opening into three lines of text, with the list bound once in
 * `onInit` and refilled on each opening.
 */
import type { Messages } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { textWith } from "../../../../core/util/textWith"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { showWarrior } from "../hud/showWarrior"
import { LineRow } from "../LineRow"

/** Shows the results of an invasion after its end. */
export class CrossWarBattleReportView extends BaseView {
  declare openArgs: [report: Messages["cross_war.cross_war_battle_report_s2c"]]
  override poolTime = 3000
  #list!: UIList<LineRow>

  override onInit(): void {
    this.#list = this.addList("listReport", LineRow)
  }

  override onAfterOpen(): void {
    showWarrior(this)
    const [{ point, kill_role, kill_monster }] = this.openArgs
    // The order here is the order of the rows: for point 186, kill_role 11 and kill_monster 14,
    // the rows carry 186, 11 and 14.
    const lines: [text: Texts, value: number][] = [
      [Texts.WarPoints, point],
      [Texts.HeroesDefeated, kill_role],
      [Texts.MonstersDefeated, kill_monster],
    ]
    this.#list.datas = lines.map(([text, value]) => textWith(text, value))
  }
}
