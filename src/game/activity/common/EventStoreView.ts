import { ItemIdDefine } from "../../../config/contract/goods"
import type { Row } from "../../../config/Tables"
import { BaseView } from "../../../ui/view/BaseView"
import { MallType } from "../../trade/mall/MallDefine"
import { MallStore, rowsOf } from "../../trade/mall/public/MallStore"
import { type ActivityInfo, ActivityState, type ActivityType } from "../framework/ActivityDefine"
import { runClock, timeLeftText, WINDOW_CLOCK } from "./clock"
import { coinsOf } from "./goShopping"
import { markRound } from "./marks"

export interface EventStore {
  /** Whose rows it sells; what it is opened with when left out. */
  type?: ActivityType
  /** Other activities whose rows it sells too, while they are in one of these states. */
  also?: readonly (readonly [type: ActivityType, ...states: ActivityState[]])[]
  /** The currencies on top. */
  coins: readonly number[]
  /** A pool's store: its currencies don't answer taps. */
  isStill?: boolean
  /** Marks what is sold for diamonds. */
  isMarked?: boolean
  /** Where the device remembers that the player has looked at this round's store; until then a dot shines. */
  seen?: string
  /** Sells only what is paid with this currency. */
  only?: number
  /** What a limited row says of how many are left, in place of the usual text. */
  limitText?(row: Row<"Mall">, left: number): string
}

/** Sells what an event's coins buy. Its prefab is a `StoreWindow`. */
export abstract class EventStoreView extends BaseView {
  declare openArgs: [type?: number]
  abstract readonly rules: EventStore
  store!: MallStore

  override onInit(): void {
    const { coins, isStill, isMarked = true, limitText } = this.rules
    const rows = () => rowsOf(MallType.Activity).filter(row => this.sells(row))
    this.store = new MallStore(this, {
      types: [MallType.Activity],
      groups: () => [{ rows: rows().sort((a, b) => a.id - b.id) }],
      coins: isStill ? coins.map(id => ({ id, jump() {} })) : coinsOf(coins),
      marked: isMarked ? ItemIdDefine.Diamond : undefined,
      limitText,
    })
  }

  override onAfterOpen(): void {
    const { type } = this
    const { seen } = this.rules
    if (seen) markRound(seen, type)
    runClock(this, () => timeLeftText(type), WINDOW_CLOCK)
    this.store.open()
  }

  get type(): number {
    return this.rules.type ?? this.openArgs[0] ?? 0
  }

  sells(row: Row<"Mall">): boolean {
    const { also = [], only } = this.rules
    if (only && row.price[0] !== only) return false
    const of = sellerOf(row)
    return (
      !!of && (of.type === this.type || also.some(([type, ...states]) => type === of.type && states.includes(of.state)))
    )
  }
}

/** The activity whose round sells a row now. Some goods are only of use while it is open. */
export function sellerOf({ condition: [rule, ...more] }: Row<"Mall">): ActivityInfo | undefined {
  const [kind, of, group] = Array.isArray(rule) ? rule : []
  const activity = kind === "activity_group" ? ISN("ActivityDataCache").GetActivityInfo(Number(of)) : undefined
  const isOver = activity?.state === ActivityState.EndShow
  const isPerishable = more.some(rule => Array.isArray(rule) && rule[0] === "activity_open")
  return activity?.roundCfg?.group_id === group && !(isOver && isPerishable) ? activity : undefined
}

/** Whether an activity has anything on sale. */
export function hasGoods(type: number): boolean {
  return rowsOf(MallType.Activity).some(row => sellerOf(row)?.type === type)
}
