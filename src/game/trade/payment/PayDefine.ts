import { event } from "../../../base/event"
import type { BundleReward } from "../../../config/contract/bundles"
import type { Row } from "../../../config/Tables"

/** The event that opens a bundle's window: the first element of `pop_up`. */
export enum PopUp {
  Level = 1,
  MainTask = 2,
  Chapter = 3,
}

/** The tag on a bundle: a value of `icon_name`. */
export enum BundleTag {
  Hot = 1,
  New = 2,
}

export type Bundle = Row<"Pay_mall">

/** The state of a bundle. */
export interface PayGiftInfo {
  readonly id: number
  readonly type: number
  readonly payCfg: Bundle
  bought_times: number
  /** Server time in seconds; 0 if the bundle doesn't end. */
  end_time: number
  rewardState: BundleReward
}

/** The chosen goods of a bundle: `k` is the slot from 1, `v` the goods or 0. */
export type Choices = readonly { readonly k: number; readonly v: number }[]

/** On `normalEvent`. */
export const PayEventDefine = {
  /** The argument has the ids of the bundles that have changed or were removed. */
  PAY_INFO_UPDATE: event<[changed: Readonly<Partial<Record<number, true>>>]>("PAY_INFO_UPDATE"),
  /** The argument is the claimed bundle. */
  PAY_REWARD_UPDATE: event<[bundle: number]>("PAY_REWARD_UPDATE"),
  /** A purchase was paid and delivered. */
  PAY_RECHARGE_SUCCESS: event("PAY_RECHARGE_SUCCESS"),
  /** The amounts that the player has spent have arrived. */
  PAY_RECHARGE_INFO_UPDATE: event("PAY_RECHARGE_INFO_UPDATE"),
  /** The player's choices for bundles have arrived. */
  PAY_CUSTOM_INFO_UPDATE: event("PAY_CUSTOM_INFO_UPDATE"),
  /** The server has confirmed a choice for a bundle. */
  PAY_CUSTOM_INFO_SET: event("PAY_CUSTOM_INFO_SET"),
  /** `red` is 1 if the publisher's own shop has a reward. */
  PAY_OFFICIAL_REWARD_UPDATE: event<[red: number]>("PAY_OFFICIAL_REWARD_UPDATE"),
}

type Currency = Exclude<keyof Row<"Cost_level">, "id" | "star">
type Shown = readonly [column: Currency, sign: string]

const euro: Shown = ["EUR", "€"]
const dollar: Shown = ["USD", "US$"]
const shownAs: Readonly<Record<string, Shown>> = {
  EUR: euro,
  PLN: euro,
  FRF: euro,
  DEM: euro,
  ESP: euro,
  PTE: euro,
  ITL: euro,
  CHF: euro,
  ATS: euro,
  RUB: ["RUB", "₽"],
  GBP: ["GBP", "£"],
}

/** Returns the price column and the sign for a currency of the store. Unknown currencies are shown in dollars. */
export function shownCurrency(code: string): Shown {
  return shownAs[code] ?? dollar
}

/** Used if `Cost_level` has no amount in the store's currency. */
export const FALLBACK = dollar

/** The `tab_id` in `Pay_mall` of the shop's tab with cash vouchers. */
export const CASH_TAB = 4
