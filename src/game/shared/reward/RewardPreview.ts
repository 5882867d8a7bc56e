/*
 * Fills a window with a title and the goods of one reward. `onInit` binds the list to `GoodsCell`,
 * so that `onAfterOpen` only has to hand over the title and the pairs of the current opening.
 */
import type { Pairs } from "../../../config/pairs"
import { Label } from "../../../engine/components/Label"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { GoodsCell } from "../widgets/GoodsCell"

interface Preview {
  title: string
  /** Pairs of goods id and count. */
  rewardList: Pairs
}

/** Lists the goods of a reward. */
export class RewardPreview extends BaseView {
  declare openArgs: [preview: Preview]
  #list!: UIList<GoodsCell>

  override onInit(): void {
    this.#list = this.addList("bg/rewardScroll", GoodsCell)
    this.#list.lackCenter = true
  }

  override onAfterOpen(): void {
    const [{ title, rewardList }] = this.openArgs
    this.need("bg/titleBg/title", Label).text = title
    this.#list.datas = rewardList
  }
}
