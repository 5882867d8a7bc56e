import { printLogErr } from "../../../base/log"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { GoodsType } from "../../../config/contract/goods"
import { Button } from "../../../engine/components/Button"
import { Sprite } from "../../../engine/components/Sprite"
import { type Node, NodeEvent } from "../../../engine/Node"
import { UILabel } from "../../../ui/text/UILabel"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { IconAseetType } from "../../../ui/widgets/ItemIcon"
import { frameOf } from "./frameOf"

/** As a slot's count: shows how many the player owns. */
export const ItemGridAutoNum = -1

/** A slot for goods: a frame in the colour of their quality, an icon and a count. A tap explains the goods. */
export class ItemGrid {
  itemId = 0
  readonly #frame: Sprite
  readonly #icon: Sprite
  readonly #num: UILabel
  readonly #name: UILabel | null

  constructor(
    readonly view: BaseView,
    readonly node: Node,
    onClick?: () => void,
  ) {
    this.#frame = need(node, "imgFrame", Sprite)
    this.#icon = need(node, "imgIcon", Sprite)
    this.#num = need(node, "num", UILabel)
    this.#name = node.find("txtName")?.get(UILabel) ?? null
    // A slot without a button leaves taps to the row or button around it.
    if (onClick || node.get(Button))
      view.addComponentCallbackListener(
        node,
        NodeEvent.Click,
        onClick ?? (() => ISN("BagModel").OpenItemTips(this.itemId, node)),
      )
  }

  SetItemId(goodsId: number, count = 0): void {
    this.itemId = goodsId
    if (!(goodsId > 0)) {
      printLogErr("道具id错误 = ", goodsId)
      return
    }
    const goods = configGoods.getDataByKey(goodsId)
    if (!goods) printLogErr("there are no goods", goodsId)
    if (goods?.type === GoodsType.Fate) this.#showFate(Number(goods.effect[0]))
    else {
      this.view.loadIcon(this.#frame, ...frameOf(goods?.quality))
      this.view.loadGoodsIcon(this.#icon, goodsId)
    }
    if (this.#name) this.#name.text = goods?.name
    this.SetItemNum(goods ? Math.max(count, 0) : 0)
  }

  /** Shows a count and returns it. 0 is hidden unless `showZero` is set. */
  SetItemNum(count = ItemGridAutoNum, showZero = false): number {
    const shown = count === ItemGridAutoNum ? ISN("BagModel").getGoodsCountByGoodsGtid(this.itemId) : count
    this.#num.text = showZero || shown > 0 ? shown : ""
    return shown
  }

  /** Shows a text in place of the count. */
  SetNumText(text: string): void {
    this.#num.text = text
  }

  SetGrey(on: boolean): void {
    this.#frame.grey = on
    this.#icon.grey = on
  }

  #showFate(fateId: number): void {
    const fate = configFate.getDataByKey(fateId)
    if (!fate) printLogErr("there is no fate card", fateId)
    const frameName = fate && ConfigGlobal.fate_quality_pos[fate.quality - 1]?.[1]
    this.view.loadIcon(this.#frame, "fate", String(frameName ?? ""))
    this.view.loadIcon(this.#icon, "icon_fate", fate?.icon ?? "", undefined, IconAseetType.ICON_SPRITE)
  }
}
