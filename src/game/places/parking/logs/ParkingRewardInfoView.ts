/*
 * Shows the goods that the opener passes in. It neither requests nor filters anything: the log row
 * has already removed coins and lore, and the list gets the rest as pairs.
 */
import type { Reward } from "../../../../../build/generated/messages"
import { goodsPairs } from "../../../../config/pairs"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { GoodsCell } from "../../../shared/widgets/GoodsCell"

/** The goods of a log entry. */
export class ParkingRewardInfoView extends BaseView {
  declare openArgs: [goods: readonly Reward[]]
  override poolTime = 3000
  #list!: UIList<GoodsCell>

  override onInit(): void {
    this.#list = this.addList("scroll", GoodsCell)
    this.#list.lackCenter = true
  }

  override onAfterOpen(): void {
    this.#list.datas = goodsPairs(this.openArgs[0])
  }
}
