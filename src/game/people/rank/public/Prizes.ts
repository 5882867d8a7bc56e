import type { Row } from "../../../../config/Tables"
import { Label } from "../../../../engine/components/Label"
import type { Node } from "../../../../engine/Node"
import { ListItem } from "../../../../ui/list/ListItem"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { RankTitle } from "../../../../ui/widgets/RankTitle"
import { ItemSlots } from "../../../shared/widgets/ItemSlots"
import { showMedal } from "../../../shared/widgets/medals"

/** What places of a list of ranks earn. */
export interface Prize {
  /** From and to. */
  rank: readonly number[]
  /** In place of the ranks. */
  show?: string
  goods: readonly (readonly number[])[]
}

/** The `type` of goods that bring a title. */
const TITLE = 17
/** What a title takes of the room, before the goods. */
const TITLE_WIDTH = 152
/** A range up to here means everybody below its first place. */
const ALL = 10_000
/** The first places have a medal in place of a text. */
export const MEDALS = 3

/** Fills `PrizeSlots`: titles are shown as players wear them. */
export class Prizes {
  readonly #slots: ItemSlots
  readonly #title: RankTitle
  /** The goods that bring the title. */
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
    const taken = title ? TITLE_WIDTH : 0
    rewards.width = this.node.width - taken
    rewards.x = taken / 2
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

/** A line of a list of prizes. Its view knows which is the player's own. */
export class PrizeRow extends ListItem<Prize, BaseView & { own?: Prize }> {
  #prizes!: Prizes

  override onInit(): void {
    this.#prizes = new Prizes(this.view, this.need("prizes"))
  }

  override onRender(prize: Prize): void {
    const [from = 0, to = from] = prize.rank
    const hasMedal = from === to && from <= MEDALS
    showMedal(this.need("range/place"), from === to ? from : 0)
    if (!hasMedal) this.need("range/place/txtPlace", Label).text = prize.show || placesOf(from, to)
    this.need("range/own").active = prize === this.view.own
    this.#prizes.show(prize.goods)
  }
}

function placesOf(from: number, to: number): string {
  if (from === to) return String(from)
  return to < ALL ? `${from}–${to}` : `${from}+`
}

export function prizeOf(prizes: readonly Prize[], rank: number): Prize | undefined {
  return prizes.find(({ rank: [from = 0, to = from] }) => from <= rank && rank <= to)
}
