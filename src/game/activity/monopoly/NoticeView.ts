import type { Reward } from "../../../../build/generated/messages"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { BaseView } from "../../../ui/view/BaseView"

/** Describes the event that a cell has caused, with the won or lost goods. Its prefab is a `Notice`. */
export class NoticeView extends BaseView {
  declare openArgs: [event: number, goods?: Reward]

  override onAfterOpen(): void {
    const [event, goods] = this.openArgs
    this.need("card/txtDesc", Label).text = configMonopoly_random.getDataByKey(event)?.desc ?? ""
    if (!goods) return
    this.need("card/goods").active = goods.num > 0
    this.loadGoodsIcon(this.need("card/goods/imgIcon", Sprite), goods.gtid)
    this.need("card/goods/txtCount", Label).text = `x${goods.num}`
  }
}
