/** Kinds of bundles, as the column `type` of Pay_mall has them. */
export enum GiftType {
  First = 1,
  Accumulate = 2,
  Gem = 3,
  Limit = 4,
  Push = 5,
  Activity = 7,
  /** Vouchers for money. */
  Cash = 8,
  Custom = 12,
  WeeklyCard = 13,
  /** The gifts of the day share one group, and all of them are kept. */
  Daily = 15,
}

/** `rewardState` of a bundle. */
export enum BundleReward {
  None = 0,
  Claimable = 1,
  Claimed = 2,
}
