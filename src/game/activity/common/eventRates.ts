/*
 * Lists the chances of an activity's prizes under a heading for each tier. On opening, the prizes
 * are split by quality, and each tier becomes a heading with its total share, followed by one line
 * per prize. Both kinds of line go into one flat list, and `RateRow` tells them apart by `title`.
 */
import { percent } from "../../../base/numbers"
import { Label } from "../../../engine/components/Label"
import { ScrollView } from "../../../engine/components/ScrollView"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { shareOf } from "../../shared/ladder/lineOf"
import { ItemGrid } from "../../shared/widgets/ItemGrid"
import { goodsOf, prizesOf } from "../draw/DrawDefine"

/** By the quality of the prizes: which of them belong together, and what they are called. */
export type Tiers = readonly { name: number; qualities?: readonly number[] }[]

/**
 * Either a heading, with a `title` and `gtid` 0, or a prize, without a `title`.
 */
interface Line {
  title?: string
  gtid: number
  count: number
  /** "3/10" are left of a limited prize. */
  left?: string
  share: string
}

/** How likely each prize of an activity is, tier by tier. A tier without qualities has all that is left. */
export function eventRates(tiers: Tiers) {
  // The qualities that some tier claims. With tiers for 5 and 4, a prize of quality 3 falls to the
  // tier without qualities.
  const named = tiers.flatMap(({ qualities = [] }) => qualities)
  return class extends BaseView {
    declare openArgs: [type: number]
    list!: UIList<RateRow>

    override onInit(): void {
      this.closesOn("btnClose", "imgMask")
      this.list = this.addUIList(this.need("scroll", ScrollView), RateRow)
    }

    override onAfterOpen(): void {
      const [type] = this.openArgs
      const info = ISN("HorseCarnivalDataCache").getInfo(type)
      const prizes = prizesOf(type)
      const weigh = (rows: typeof prizes) => rows.reduce((sum, { weight }) => sum + weight, 0)
      // Shares are measured against the weight of all prizes, not of their tier, so a heading
      // shows the sum for its prizes apart from rounding.
      const all = weigh(prizes)
      const share = (rows: typeof prizes) => percent((shareOf(weigh(rows), all) * 100).toFixed(2))
      this.list.datas = tiers.flatMap(({ name, qualities }): Line[] => {
        const rows = prizes.filter(({ quality }) => (qualities ?? [quality]).includes(quality))
        const own = qualities ? rows : rows.filter(({ quality }) => !named.includes(quality))
        // A tier without prizes gets no heading either.
        if (!own.length) return []
        const lines = own.map(row => {
          const [gtid = 0, count = 0] = goodsOf(row, info)
          // A `num` of 10 with 7 already dropped gives "3/10". A `num` of 0 means no limit to
          // show, and a prize missing from `get_drop` counts as not dropped yet.
          const left = row.num ? `${row.num - (info.get_drop.get(row.id) ?? 0)}/${row.num}` : ""
          return { gtid, count, left, share: share([row]) }
        })
        return [{ title: GetLanguage(name), gtid: 0, count: 0, share: share(own) }, ...lines]
      })
    }
  }
}

export class RateRow extends ListItem<Line> {
  #item!: ItemGrid

  override onInit(): void {
    this.#item = new ItemGrid(this.view, this.need("itemGrid"))
  }

  override onRender({ title, gtid, count, left, share }: Line): void {
    // Headings have no goods, so their grid is hidden. The texts below are written for both kinds,
    // with empty strings clearing what the row showed before.
    this.#item.node.active = !title
    if (gtid) this.#item.SetItemId(gtid, count)
    this.need("txtTitle", Label).text = title ?? ""
    const name = configGoods.getDataByKey(gtid)?.name ?? ""
    this.need("txtName", Label).text = title ? "" : left ? `${name} (${left})` : name
    this.need("txtShare", Label).text = share
  }
}
