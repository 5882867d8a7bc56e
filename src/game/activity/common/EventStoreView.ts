import type { ActivityState, ActivityType } from "../../../config/contract/activities"
import { ItemIdDefine } from "../../../config/contract/goods"
import { MallType } from "../../../config/contract/malls"
import type { Row } from "../../../config/Tables"
import { BaseView } from "../../../ui/view/BaseView"
import { MallStore, rowsOf } from "../../trade/mall/public/MallStore"
import { ActivityEventDefine } from "../framework/ActivityDefine"
import { runClock, timeLeftText, WINDOW_CLOCK } from "./clock"
import { sellerOf } from "./eventStore"
import { coinsOf } from "./goShopping"
import { markRound } from "./marks"

export interface EventStore {
  /** The activity whose goods are sold. Default: the argument of `openView`. */
  type?: ActivityType
  /** Further activities whose goods are sold while they are in one of these states. */
  also?: readonly (readonly [type: ActivityType, ...states: ActivityState[]])[]
  /** The currencies at the top. */
  coins: readonly number[]
  /** Whether the currencies at the top react to taps. Default: true. */
  tapsOnCoins?: boolean
  /** Marks goods that are sold for diamonds. Default: true. */
  marksDiamondGoods?: boolean
  /** Storage key that records that the player has seen this round's store, which hides its red dot. */
  seen?: string
  /** Lists only goods that are sold for this currency. */
  only?: number
  /** The text with the remaining purchases of limited goods. */
  limitText?(row: Row<"Mall">, left: number): string
}

/** Sells goods for an event's currencies. Its prefab is a `StoreWindow`. */
export abstract class EventStoreView extends BaseView {
  declare openArgs: [type?: ActivityType]
  abstract readonly rules: EventStore
  #store!: MallStore

  override onInit(): void {
    const { coins, tapsOnCoins = true, marksDiamondGoods = true, limitText } = this.rules
    const rows = () => rowsOf(MallType.Activity).filter(row => this.#sells(row))
    this.#store = new MallStore(this, {
      types: [MallType.Activity],
      groups: () => [{ rows: rows().sort((a, b) => a.id - b.id) }],
      coins: tapsOnCoins ? coinsOf(coins) : coins.map(id => ({ id, jump() {} })),
      marked: marksDiamondGoods ? ItemIdDefine.Diamond : undefined,
      limitText,
    })
  }

  /** Some goods are sold only until their event ends. */
  override registerUpdateHandler(): void {
    this.addEvent(ActivityEventDefine.OnActivityInfoUpdate, () => this.#store.show())
  }

  override onAfterOpen(): void {
    const { type } = this
    const { seen } = this.rules
    if (seen) markRound(seen, type)
    runClock(this, () => timeLeftText(type), WINDOW_CLOCK)
    this.#store.open()
  }

  get type(): number {
    return this.rules.type ?? this.openArgs[0] ?? 0
  }

  #sells(row: Row<"Mall">): boolean {
    const { also = [], only } = this.rules
    if (only && row.price[0] !== only) return false
    const of = sellerOf(row)
    return (
      !!of && (of.type === this.type || also.some(([type, ...states]) => type === of.type && states.includes(of.state)))
    )
  }
}
