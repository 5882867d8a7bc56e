import { Texts } from "../../../../build/generated/texts"
import type { ActivityType } from "../../../config/contract/activities"
import type { Row } from "../../../config/Tables"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BasePopupView } from "../../../ui/view/BasePopupView"
import { goodsName } from "../../shared/goodsName"
import { ItemGrid } from "../../shared/widgets/ItemGrid"
import { type HorseCarnivalInfo, isReplaced } from "../draw/DrawDefine"
import { CHOSEN, chanceOf, drawablePrizes } from "./chances"

/** Labels of prizes, by quality. */
const marks: Readonly<Record<number, Texts>> = { 1: Texts.GreatPrize, 4: Texts.FinePrize }
export interface EventRates {
  /** The qualities in each tier. */
  tiers: readonly [grand: readonly number[], fine: readonly number[], plain: readonly number[]]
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

export type Prize = Row<"Mount_draw">

/** The chance of each prize of a draw activity, by tier. Its prefab is a `RatesWindow`. */
export abstract class EventRatesView extends BasePopupView {
  abstract readonly rules: EventRates
  protected readonly listPath: string = "scroll"
  list!: UIList<RateRow>

  /** The draw activity. */
  abstract get type(): ActivityType

  override onInit(): void {
    this.list = this.addList(this.listPath, RateRow)
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    const { tiers, choice, tiersOnly } = this.rules
    const { type } = this
    const info = ISN("HorseCarnivalDataCache").getInfo(type)
    const prizes = drawablePrizes(type)
    const share = (rows: readonly Prize[]) => chanceOf(rows, prizes)
    const markOf = ({ id, num, quality }: Prize) => {
      if (choice) return marks[quality] ? GetLanguage(marks[quality]) : ""
      return num ? `${GetLanguage(Texts.Limited)}${num - (info.get_drop.get(id) ?? 0)}/${num}` : ""
    }
    const under = (heading: Line, rows: readonly Prize[], about?: string): Line[] => {
      if (!rows.length) return []
      const lines = rows.map(row => {
        // A choosable prize shows its first alternative, whichever is chosen.
        const [gtid, count] = choice && isReplaced(row, info) ? row.reward_replace[0]![1] : row.reward
        return { gtid, count, mark: markOf(row), share: tiersOnly ? "" : share([row]) }
      })
      return [{ ...heading, share: share(rows) }, ...(about ? [{ about }] : []), ...lines]
    }
    const of = (qualities: readonly number[]) => prizes.filter(({ quality }) => qualities.includes(quality))
    const choosable = of([CHOSEN])
    this.list.datas = [
      ...(choice && choosable.length ? under(...chosenOf(choice, choosable, info)) : []),
      ...tiers.flatMap((qualities, i) => under({ tier: i + 1 }, of(qualities))),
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
  const [gtid = 0] = prize.reward_replace[0]![1]
  const title = GetLanguage(isReplaced(prize, info) ? chosen : open)
  return [{ title }, rows, textWith(about, goodsName(gtid))]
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
