/** Kinds of bundles: `type` of `Pay_mall`. */
export enum GiftType {
  First = 1,
  Accumulate = 2,
  Gem = 3,
  Limit = 4,
  Push = 5,
  /** Cards that unlock privileges. */
  Privilege = 6,
  Activity = 7,
  /** Bundles of cash vouchers. */
  Cash = 8,
  Fund = 9,
  /** Paid levels of passes. */
  Pass = 10,
  /** Bundles that are offered one after the other, one each day. */
  Chain = 11,
  Custom = 12,
  WeeklyCard = 13,
  /** Daily gifts. They share one group and are all offered at once. */
  Daily = 15,
  /** Weddings with a party. */
  Wedding = 17,
}

/** The state of a bundle's reward: `rewardState`. */
export enum BundleReward {
  None = 0,
  Claimable = 1,
  Claimed = 2,
}

/** Ids of bundles in `Pay_mall`. `FreeBox` belongs to the pay rebate. */
export const GiftBundle = {
  NoAds: 10401,
  Daily: 10604,
  PiggyBank: 19001,
  Box: 19009,
  Chest: 19010,
  FreeBox: 303003,
} as const

/** Money and cash vouchers are counted in hundredths. */
export const HUNDREDTHS = 100
