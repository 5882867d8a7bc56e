import type { Pairs } from "../../../../config/pairs"
import type { Row } from "../../../../config/Tables"
import { Label } from "../../../../engine/components/Label"
import type { Node } from "../../../../engine/Node"
import { ListItem } from "../../../../ui/list/ListItem"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { RankTitle } from "../../../../ui/widgets/RankTitle"
import { ItemSlots } from "../../../shared/widgets/ItemSlots"
import { showMedal } from "../../../shared/widgets/medals"

/** The rewards for a range of ranks. */
export interface Prize {
  /** The first and the last rank. */
  rank: readonly number[]
  /** A text to show instead of the ranks. */
  show?: string
  goods: Pairs
}

/** The `type` of goods that bring a title. */
const TITLE = 17
/** The width that a title takes from the goods, in pixels. */
const TITLE_WIDTH = 152
/** The number of ranks that are shown as medals. */
export const MEDALS = 3

/** Fills a `PrizeSlots`. A title is shown as players wear it. */
export class Prizes {
  readonly #slots: ItemSlots
  readonly #title: RankTitle
  /** The id of the goods that bring the title. */
  #titleGoods = 0

  constructor(
    view: BaseView,
    readonly node: Node,
  ) {
    this.#slots = new ItemSlots(view, need(node, "rewards"))
    this.#title = new RankTitle(view, need(node, "imgTitle"), () =>
      ISN("BagModel").OpenItemTips(this.#titleGoods, this.#title.node),
    )
  }

  show(goods: Prize["goods"]): void {
    const title = goods.map(([gtid = 0]) => configGoods.getDataByKey(gtid)).find(isTitle)
    const rewards = need(this.node, "rewards")
    const titleWidth = title ? TITLE_WIDTH : 0
    rewards.width = this.node.width - titleWidth
    rewards.x = titleWidth / 2
    this.#slots.show(goods.filter(([gtid]) => gtid !== title?.id))
    this.#title.node.active = !!title
    if (!title) return
    this.#titleGoods = title.id
    this.#title.SetRankTitle(Number(title.effect[0]))
  }
}

export function isTitle(goods: Row<"Goods"> | undefined): boolean {
  return goods?.type === TITLE
}

/** A row of a list of prizes. It highlights the view's `own` prize. */
export class PrizeRow extends ListItem<Prize, BaseView & { own?: Prize }> {
  #prizes!: Prizes

  override onInit(): void {
    this.#prizes = new Prizes(this.view, this.need("prizes"))
  }

  override onRender(prize: Prize): void {
    const [from = 0, to = from] = prize.rank
    const hasMedal = from === to && from <= MEDALS
    showMedal(this.need("range/place"), from === to ? from : 0)
    if (!hasMedal) this.need("range/place/txtPlace", Label).text = prize.show || `${from}-${to}`
    this.need("range/own").active = prize === this.view.own
    this.#prizes.show(prize.goods)
  }
}

/** Returns the prize for a rank. */
export function prizeOf(prizes: readonly Prize[], rank: number): Prize | undefined {
  return prizes.find(({ rank: [from = 0, to = from] }) => from <= rank && rank <= to)
}
