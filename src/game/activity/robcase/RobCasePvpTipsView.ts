/*
 * Lists the tricks whose ids stand in choose_buff of the cached den info, sends the chosen id to
 * the server and closes.
 */
import { ScrollView } from "../../../engine/components/ScrollView"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { TrickRow, trickOf } from "./TrickRow"

/** One of several tricks may be learnt. It stays until one is chosen. */
export class RobCasePvpTipsView extends BaseView {
  #list!: UIList<TrickRow>

  override onInit(): void {
    this.#list = this.addUIList(this.need("scroll", ScrollView), TrickRow)
  }

  override onAfterOpen(): void {
    const { choose_buff } = ISN("RobCaseDataCache").pvpInfo
    this.#list.datas = choose_buff.map(trickOf)
    // This class binds no close button, so with nothing to choose from the window has to close
    // itself.
    if (!choose_buff.length) this.close()
  }

  choose(skill: number): void {
    ISN("RobCaseControl").send_24_71(skill)
    this.close()
  }
}
