import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { percent } from "../../../base/numbers"
import type { Row } from "../../../config/Tables"
import { Label } from "../../../engine/components/Label"
import { ScrollView } from "../../../engine/components/ScrollView"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { goodsName } from "../../shared/goodsName"
import { shareOf } from "../../shared/ladder/lineOf"
import { ItemGrid } from "../../shared/widgets/ItemGrid"
import { goodsOf, type HorseCarnivalInfo, isReplaced, prizesOf } from "../draw/DrawDefine"

/** Labels of prizes, by quality. */
const marks: Readonly<Record<number, Texts>> = { 1: Texts.GreatPrize, 4: Texts.FinePrize }
/** The quality of the grand prize whose goods players may choose. */
const CHOSEN = 5

export interface EventRates {
  /** The qualities in each tier. Without the third entry, the last tier holds all other qualities. */
  tiers: readonly [grand: readonly number[], fine: readonly number[], plain?: readonly number[]]
  choice?: Choice
  /** Shows the chance of each tier, but not of each prize. */
  tiersOnly?: boolean
}

/** Texts for the choosable prize: its title after and before the choice, and its description. */
interface Choice {
  chosen: Texts
  open: Texts
  about: Texts
}

/** A heading, a prize or a description. */
interface Line {
  tier?: number
  title?: string
  about?: string
  gtid?: number
  count?: number
  mark?: string
  share?: string
}

type Prize = Row<"Mount_draw">

/** The chance of each prize of a draw activity, by tier. Its prefab is a `RatesWindow`. */
export abstract class EventRatesView extends BaseView {
  declare openArgs: [type: number]
  abstract readonly rules: EventRates
  list!: UIList<RateRow>

  override onInit(): void {
    this.list = this.addUIList(this.need("scroll", ScrollView), RateRow)
  }

  override onAfterOpen(): void {
    const { tiers, choice, tiersOnly } = this.rules
    const [grand, fine, plain] = tiers
    const named = [...grand, ...fine, ...(choice ? [CHOSEN] : [])]
    const [type] = this.openArgs
    const info = ISN("HorseCarnivalDataCache").getInfo(type)
    const prizes = prizesOf(type)
    const weigh = (rows: readonly Prize[]) => rows.reduce((sum, { weight }) => sum + weight, 0)
    const all = weigh(prizes)
    const share = (rows: readonly Prize[]) => percent((shareOf(weigh(rows), all) * 100).toFixed(2))
    const markOf = ({ id, num, quality }: Prize) => {
      if (choice) return marks[quality] ? GetLanguage(marks[quality]) : ""
      return num ? `${GetLanguage(Texts.Limited)} ${num - (info.get_drop.get(id) ?? 0)}/${num}` : ""
    }
    const under = (heading: Line, rows: readonly Prize[], about?: string): Line[] => {
      const lines = rows.map(row => {
        const [gtid, count] = goodsOf(row, info)
        return { gtid, count, mark: markOf(row), share: tiersOnly ? "" : share([row]) }
      })
      return [{ ...heading, share: share(rows) }, ...(about ? [{ about }] : []), ...lines]
    }
    const of = (qualities: readonly number[]) => prizes.filter(({ quality }) => qualities.includes(quality))
    const choosable = of([CHOSEN])
    this.list.datas = [
      ...(choice && choosable.length ? under(...chosenOf(choice, choosable, info)) : []),
      ...under({ tier: 1 }, of(grand)),
      ...under({ tier: 2 }, of(fine)),
      ...under({ tier: 3 }, plain ? of(plain) : prizes.filter(({ quality }) => !named.includes(quality))),
    ]
  }
}

/** The heading, the rows and the description of the choosable prize. */
function chosenOf(
  { chosen, open, about }: Choice,
  rows: readonly Prize[],
  info: HorseCarnivalInfo,
): [heading: Line, rows: readonly Prize[], about?: string] {
  const prize = rows.find(({ reward_replace }) => reward_replace.length)
  if (!prize) return [{ title: GetLanguage(open) }, rows]
  const isChosen = isReplaced(prize, info)
  const [gtid = 0] = isChosen ? goodsOf(prize, info) : prize.reward_replace[0]![1]
  return [{ title: GetLanguage(isChosen ? chosen : open) }, rows, format(GetLanguage(about), goodsName(gtid))]
}

/** Fills a row of a `RatesWindow`. */
export class RateRow extends ListItem<Line> {
  #item!: ItemGrid

  override onInit(): void {
    this.#item = new ItemGrid(this.view, this.need("itemGrid"))
  }

  override onRender({ tier, title = "", about = "", gtid = 0, count, mark = "", share = "" }: Line): void {
    for (const i of [1, 2, 3]) this.need(`tier${i}`).active = i === tier
    this.need("txtTitle", Label).text = title
    this.need("txtAbout", Label).text = about
    this.#item.node.active = gtid > 0
    if (gtid) this.#item.SetItemId(gtid, count)
    this.need("prize/txtName", Label).text = goodsName(gtid)
    this.need("prize/txtMark").active = !!mark
    this.need("prize/txtMark", Label).text = mark
    this.need("txtShare", Label).text = share
  }
}
