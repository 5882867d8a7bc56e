/*
 * Fills a list with the rewards given as the opening argument. onInit creates the list and lets
 * btnOk close the view, and onAfterOpen then converts the rewards with goodsPairs and hands them
 * to that list.
 */
import type { Reward } from "../../../../build/generated/messages"
import { goodsPairs } from "../../../config/pairs"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { GoodsCell } from "../../shared/widgets/GoodsCell"

/** Shows the rewards of a sweep in the mount dungeon. */
export class MountDungeonRewardView extends BaseView {
  declare openArgs: [rewards: readonly Reward[]]
  #list!: UIList<GoodsCell>

  override onInit(): void {
    this.#list = this.addList("scroll", GoodsCell, { atOnce: true })
    this.#list.lackCenter = true
    this.closesOn("btnOk")
  }

  override onAfterOpen(): void {
    const [rewards] = this.openArgs
    this.#list.datas = goodsPairs(rewards)
  }
}
