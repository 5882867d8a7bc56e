import { event } from "../../../base/event"
import type { BundleReward } from "../../../config/contract/bundles"
import type { Row } from "../../../config/Tables"

export { BundleReward, GiftType } from "../../../config/contract/bundles"

/** What makes a bundle pop up, by the first element of `pop_up`. */
export enum PopUp {
  Level = 1,
  MainTask = 2,
  Chapter = 3,
}

export type Bundle = Row<"Pay_mall">

/** What the server said of one bundle. */
export interface PayGiftInfo {
  readonly id: number
  readonly type: number
  readonly payCfg: Bundle
  bought_times: number
  /** Server seconds; 0: never. */
  end_time: number
  rewardState: BundleReward
}

/** What was chosen for a bundle: goods by slot, 0 for none yet. */
export type Choices = readonly { readonly k: number; readonly v: number }[]

/** On `normalEvent`. */
export const PayEventDefine = {
  /** With the bundles that have changed or are gone. */
  PAY_INFO_UPDATE: event<[changed: Readonly<Partial<Record<number, true>>>]>("PAY_INFO_UPDATE"),
  /** With the bundle whose contents were claimed. */
  PAY_REWARD_UPDATE: event<[bundle: number]>("PAY_REWARD_UPDATE"),
  PAY_RECHARGE_SUCCESS: event("PAY_RECHARGE_SUCCESS"),
  PAY_RECHARGE_INFO_UPDATE: event("PAY_RECHARGE_INFO_UPDATE"),
  PAY_CUSTOM_INFO_UPDATE: event("PAY_CUSTOM_INFO_UPDATE"),
  PAY_CUSTOM_INFO_SET: event("PAY_CUSTOM_INFO_SET"),
  /** Whether the official site holds a reward. */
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

/** How prices read where the store takes this currency. */
export function shownCurrency(code: string): Shown {
  return shownAs[code] ?? dollar
}

/** In `Cost_level` an empty cell has no amount of its own. */
export const FALLBACK = dollar
