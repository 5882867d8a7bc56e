import { Texts } from "../../../../../build/generated/texts"
import type { Row } from "../../../../config/Tables"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { textWith } from "../../../../core/util/textWith"
import { Button } from "../../../../engine/components/Button"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import type { Node } from "../../../../engine/Node"
import { cloneNode } from "../../../../engine/Prefab"
import { ListItem } from "../../../../ui/list/ListItem"
import { tip } from "../../../../ui/text/tip"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { ItemGrid } from "../../../shared/widgets/ItemGrid"
import { isSoldOut, leftOf, withRenewal } from "../../../trade/mall/public/MallStore"
import { CARD_HEIGHT, GROUP_WIDTH } from "./shopLayout"

type MallRow = Row<"Mall">

interface Group {
  title: string
  /** A description above the goods. */
  about: string
  rows: readonly MallRow[]
}

const COLUMNS = 2
const GAP = 20
/** The height of a description. */
const ABOUT_HEIGHT = 30
/** Height of a group's box above its cards. */
const HEAD = 72
/** Height of a group's box above and below its cards together. */
const MARGINS = 88
/** The space below the box. */
const SPACE = 40
/** The amount that the large buttons of the purchase window add. */
const STEP = 5

/** A group of goods with its title. Its box is as high as its cards. */
export class ShopGroup extends ListItem<Group> {
  override adaptiveSize = true
  #template!: Node
  readonly #cards: GoodsCard[] = []

  override onInit(): void {
    this.#template = this.need("cards").children[0]!
    this.#template.removeFromParent()
  }

  override onRender({ title, about, rows }: Group): void {
    this.need("txtTitle", Label).text = title
    this.need("txtDesc", Label).text = about
    const lines = Math.ceil(rows.length / COLUMNS)
    const top = about ? ABOUT_HEIGHT : 0
    const height = CARD_HEIGHT * lines + GAP * (lines - 1) + MARGINS + top
    this.need("box").height = height
    this.node.height = height + SPACE
    while (this.#cards.length < rows.length) this.#addCard()
    for (const [i, card] of this.#cards.entries()) {
      const row = rows[i]
      card.node.active = !!row
      if (!row) continue
      const column = (i % COLUMNS) - (COLUMNS - 1) / 2
      const line = Math.floor(i / COLUMNS)
      card.node.setPosition(
        column * (GROUP_WIDTH / COLUMNS),
        -HEAD - top - line * (CARD_HEIGHT + GAP) - CARD_HEIGHT / 2,
      )
      card.show(row)
    }
  }

  override cacheDestroy(): void {
    this.#template.destroy()
    super.cacheDestroy()
  }

  #addCard(): void {
    const node = cloneNode(this.#template)
    node.name = `card${this.#cards.length}`
    this.need("cards").addChild(node)
    this.#cards.push(new GoodsCard(this.view, node))
  }
}

/** Shows goods with their price, and opens the purchase window. */
class GoodsCard {
  readonly #item: ItemGrid
  #row!: MallRow

  constructor(
    readonly view: BaseView,
    readonly node: Node,
  ) {
    this.#item = new ItemGrid(view, need(node, "item"))
    view.onClick(need(node, "btnBuy"), () => {
      if (isSoldOut(this.#row)) tip(Texts.SoldOut)
      else uiMgr.openView("MallTipsView", this.#row, STEP)
    })
  }

  show(row: MallRow): void {
    const { node, view } = this
    const [gtid = 0, count = 0] = row.goods
    this.#row = row
    this.#item.SetItemId(gtid, count)
    need(node, "txtName", Label).text = row.name
    need(node, "txtNote", Label).text = noteOf(row)
    need(node, "soldOut").active = isSoldOut(row)
    need(node, "btnBuy", Button).grey = isSoldOut(row)
    view.loadGoodsIcon(need(node, "btnBuy/imgIcon", Sprite), row.price[0])
    need(node, "btnBuy/Label", Label).text = String(ISN("MallDataCache").getFactPrice(row.id))
  }
}

/** Returns the remaining time of an offer and the remaining count, each on its own line. */
function noteOf(row: MallRow): string {
  const { type, id, limit, refresh_way } = row
  const period = ISN("MallDataCache").getLimitInfoById(type, id)
  const time = period && TimeUtil.getTimeLeft(period.et - TimeUtil.serverTime)
  const left = leftOf(row)
  const stock = refresh_way ? withRenewal(row, left) : textWith(Texts.LeftOfLimit, left, limit)
  return [time && textWith(Texts.DurationLeft, time), limit !== -1 && stock].filter(Boolean).join("\n")
}
