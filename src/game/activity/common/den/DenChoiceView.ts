import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import type { Den } from "./DenDefine"
import { TrickRow, trickOf } from "./TrickRow"

/** Offers several tricks, of which the player learns one. It can't be closed before. Its prefab is a `TrickChoice`. */
export abstract class DenChoiceView extends BaseView {
  abstract readonly rules: Den
  list!: UIList<TrickRow>

  override onInit(): void {
    this.list = this.addList("scroll", TrickRow)
  }

  override leave(): void {}

  override onAfterOpen(): void {
    const { choose_buff } = ISN("EventDens").stateOf(this.rules.type).pvpInfo
    this.list.datas = choose_buff.map(trickOf)
    if (!choose_buff.length) this.close()
  }

  choose(skill: number): void {
    ISN("EventDens").send_24_71(this.rules.type, skill)
    this.close()
  }
}
