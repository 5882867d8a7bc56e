import { Texts } from "../../../../../build/generated/texts"
import type { Row } from "../../../../config/Tables"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import type { BaseView } from "../../../../ui/view/BaseView"
import { BagEventDefine } from "../../../hero/bag/BagDefine"
import { RoleEventDefine } from "../../../hero/role/RoleDefine"
import { goodsName } from "../../../shared/goodsName"
import { type ResItem, ResItems } from "../../../shared/widgets/ResItems"
import { MallEventDefine, type MallType } from "../MallDefine"
import type { Offer } from "./Offer"
import { Shelves } from "./Shelves"

type MallRow = Row<"Mall">

interface MallGroup {
  title?: string
  rows: readonly MallRow[]
}

/** How stores of the game's currencies differ. */
interface StoreRules {
  /** The stores whose rows it sells. How often those were bought is asked at each opening. */
  types: readonly MallType[]
  /** What is sold, in its order; `rowsOf`, `bySort` and `soldOutLast` help. All rows by id when left out. */
  groups?(): readonly MallGroup[]
  /** The currencies on top, in a `ResourceStrip`. */
  coins?: readonly ResItem[]
  /** How many are left of a limited row; the renewal and "3/5" when left out. */
  limitText?(row: MallRow, left: number): string
  /** Why a row can't be bought yet; "" when it can. */
  lockedBy?(row: MallRow): string
  /** Shows what the next one costs, where rows get dearer. */
  showsNextPrice?: boolean
  /** How many the purchase's larger buttons add. */
  step?: number
  /** Marks rows that are sold for it. */
  marked?: number
  /** Where rows have pictures of their own. */
  atlas?: string
  /** Some rows are on sale for a time only: it shows how long they still are. */
  timed?: boolean
}

/** Before the count, by `refresh_way`. */
const RENEWALS = [Texts.BoughtInAll, Texts.BoughtToday, Texts.BoughtThisWeek]

/** Seconds before its end in which an offer shows each of them. */
const HURRY = 60

/** The goods of a store on a view that has a `ShelfList`, and a `ResourceStrip` for `coins`. The view calls `open`. */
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

  /** At every opening. */
  open(): void {
    const { types, timed } = this.rules
    const showCoins = () => this.#coins?.update()
    this.view.addEvent(MallEventDefine.MAll_INFO_UPDATE, type => types.includes(type) && this.show())
    this.view.addEvent(BagEventDefine.GOODS_INFO_UPDATE, showCoins)
    this.view.addEvent(RoleEventDefine.ROLE_RES_UPDATE, showCoins)
    showCoins()
    this.#shelves.open()
    this.show()
    for (const type of types) ISN("MallControl").send_27_1(type)
    if (!timed) return
    this.view.addEvent(MallEventDefine.MAll_LIMIT_INFO_UPDATE, type => types.includes(type) && this.show())
    this.view.addTimer(1, -1, () => {
      if (types.some(isAboutToEnd)) this.show()
    })
    for (const type of types) ISN("MallControl").send_27_3(type)
  }

  show(): void {
    const { types, groups, timed } = this.rules
    const all: readonly MallGroup[] = groups?.() ?? [{ rows: types.flatMap(rowsOf).sort((a, b) => a.id - b.id) }]
    this.#shelves.show(
      all.map(({ title, rows }) => {
        const onSale = timed ? rows.filter(isOnSale) : rows
        return { title, offers: onSale.map(row => offerOf(row, this.rules)) }
      }),
    )
  }
}

/** A row as it stands on a shop's card. */
export function offerOf(row: MallRow, rules: Omit<StoreRules, "types"> = {}): Offer {
  const { name, goods, price, limit, id, icon } = row
  const { limitText = withRenewal, lockedBy, showsNextPrice, step, marked, atlas, timed } = rules
  const until = timed && ISN("MallDataCache").getLimitInfoById(row.type, id)?.et
  return {
    name: name || goodsName(goods[0]!),
    goods: goods[0]!,
    count: goods[1]!,
    picture: atlas ? [atlas, icon] : undefined,
    price: showsNextPrice ? ISN("MallDataCache").getFactPrice(id) : price[1]!,
    currency: price[0],
    note: limit < 0 ? "" : limitText(row, leftOf(row)),
    slip: until ? TimeUtil.getTimeLeft(until - TimeUtil.serverTime) : "",
    dot: marked === price[0],
    isSoldOut: isSoldOut(row),
    locked: lockedBy?.(row),
    buy: () => uiMgr.openView("MallTipsView", row, step),
  }
}

/** "Today: 3/5"; "3/5" where nothing is known of a renewal. */
function withRenewal({ refresh_way, limit }: MallRow, left: number): string {
  const renewal = RENEWALS[refresh_way]
  return `${renewal ? GetLanguage(renewal) : ""}${left}/${limit}`
}

/** Rows without a time are always on sale. */
function isOnSale({ type, id }: MallRow): boolean {
  const { st = 0, et = Number.POSITIVE_INFINITY } = ISN("MallDataCache").getLimitInfoById(type, id) ?? {}
  return st <= TimeUtil.serverTime && TimeUtil.serverTime <= et
}

/** Whether an offer ends soon, or has just ended and has to go. */
function isAboutToEnd(type: MallType): boolean {
  const now = TimeUtil.serverTime
  return [...ISN("MallDataCache").GetLimitInfoByType(type).values()].some(({ et }) => Math.abs(et - now) < HURRY)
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
