import { Texts } from "../../../../../build/generated/texts"
import type { MallType } from "../../../../config/contract/malls"
import type { Row } from "../../../../config/Tables"
import type { BaseView } from "../../../../ui/view/BaseView"
import { BagEventDefine } from "../../../hero/bag/BagDefine"
import { RoleEventDefine } from "../../../hero/role/RoleDefine"
import { goodsName } from "../../../shared/goodsName"
import { type ResItem, ResItems } from "../../../shared/widgets/ResItems"
import { MallEventDefine } from "../MallDefine"
import type { Offer } from "./Offer"
import { Shelves } from "./Shelves"

type MallRow = Row<"Mall">

interface MallGroup {
  title?: string
  rows: readonly MallRow[]
}

/** Options of a store that sells for game currencies. */
interface StoreRules {
  /** The stores whose rows are shown. Their purchase counts are requested at each opening. */
  types: readonly MallType[]
  /** Returns the rows in order, in groups; see `rowsOf`, `bySort` and `soldOutLast`. Default: all rows by id. */
  groups?(): readonly MallGroup[]
  /** Whether to hide limits. The purchase window then refuses rows that are sold out. */
  hidesLimits?: boolean
  /** The currencies in the `ResourceStrip`. */
  coins?: readonly ResItem[]
  /** Returns the text for the remaining count of a limited row. Default: the renewal and the count, "Today: 3/5". */
  limitText?(row: MallRow, left: number): string
  /** Returns why a row can't be bought yet, or "". */
  lockedBy?(row: MallRow): string
  /** Whether to show the price of the next purchase instead of the first, for rows with rising prices. */
  showsNextPrice?: boolean
  /** The value of the larger buttons in the purchase window. */
  step?: number
  /** Rows with this currency have a red dot. */
  marked?: number
  /** The atlas with pictures of the rows. */
  atlas?: string
}

/** The text before the count, by `refresh_way`. */
const RENEWALS = [Texts.BoughtInAll, Texts.BoughtToday, Texts.BoughtThisWeek]

/** Shows a store in a view with a `ShelfList`, and with a `ResourceStrip` if `coins` are set. */
export class MallStore {
  readonly #shelves: Shelves
  readonly #coins?: ResItems

  constructor(
    readonly view: BaseView,
    readonly rules: StoreRules,
  ) {
    this.#shelves = new Shelves(view)
    if (!rules.coins) return
    this.#coins = new ResItems(view)
    this.#coins.init(rules.coins)
  }

  /** Call this whenever the view opens. */
  open(): void {
    const { types } = this.rules
    const showCoins = () => this.#coins?.update()
    this.view.addEvent(MallEventDefine.MAll_INFO_UPDATE, type => types.includes(type) && this.show())
    this.view.addEvent(BagEventDefine.GOODS_INFO_UPDATE, showCoins)
    this.view.addEvent(RoleEventDefine.ROLE_RES_UPDATE, showCoins)
    showCoins()
    this.#shelves.open()
    this.show()
    for (const type of types) ISN("MallControl").send_27_1(type)
  }

  show(): void {
    const { types, groups } = this.rules
    const all: readonly MallGroup[] = groups?.() ?? [{ rows: types.flatMap(rowsOf).sort((a, b) => a.id - b.id) }]
    this.#shelves.show(all.map(({ title, rows }) => ({ title, offers: rows.map(row => offerOf(row, this.rules)) })))
  }
}

/** Returns the offer for a row. */
export function offerOf(row: MallRow, rules: Omit<StoreRules, "types"> = {}): Offer {
  const { name, goods, price, limit, id, icon } = row
  const { hidesLimits, limitText = withRenewal, lockedBy, showsNextPrice, step, marked, atlas } = rules
  return {
    name: name || goodsName(goods[0]),
    goods: goods[0],
    count: goods[1],
    picture: atlas ? [atlas, icon] : undefined,
    price: showsNextPrice ? ISN("MallDataCache").getFactPrice(id) : price[1],
    currency: price[0],
    note: hidesLimits || limit < 0 ? "" : limitText(row, leftOf(row)),
    dot: marked === price[0],
    isSoldOut: !hidesLimits && isSoldOut(row),
    locked: lockedBy?.(row),
    buy: () => uiMgr.openView("MallTipsView", row, step),
  }
}

/** Returns "Today: 3/5", or "3/5" if the row has no known renewal. `gap` is added before the count. */
export function withRenewal({ refresh_way, limit }: MallRow, left: number, gap = ""): string {
  const renewal = RENEWALS[refresh_way]
  return `${renewal ? GetLanguage(renewal) + gap : ""}${left}/${limit}`
}

export function rowsOf(type: MallType): MallRow[] {
  return [...(configMall.getDataByList("type", type) ?? [])]
}

export function leftOf({ type, id, limit }: MallRow): number {
  return Math.max(limit - ISN("MallDataCache").getBuyInfoById(type, id), 0)
}

export function isSoldOut(row: MallRow): boolean {
  return row.limit >= 0 && !leftOf(row)
}

export function bySort(a: MallRow, b: MallRow): number {
  return a.sort - b.sort
}

export function soldOutLast(a: MallRow, b: MallRow): number {
  return Number(isSoldOut(a)) - Number(isSoldOut(b)) || bySort(a, b)
}
