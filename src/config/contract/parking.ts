import { MINUTE } from "../../base/seconds"

/** Kinds of car parks. The spaces of the public one are numbered across all floors. */
export enum ParkKind {
  Private = 0,
  Public = 1,
}

/** Lists of car parks that a search returns. */
export enum ParkingListName {
  friendSpaceList = 0,
  searchSpaceList = 1,
  publicSpaceList = 2,
}

/** The players whom the owner protects in return for tax: `protect_type`. */
export enum Payers {
  All = 0,
  Guild = 1,
  Friends = 2,
  Both = 3,
}

/** Keys in the list `ext` of a car park. Times are in server seconds. */
export const ParkExt = { favourite: 1, fights: 2, fightsUntil: 3, wornOutUntil: 4, waitUntil: 5 } as const
/** Keys in the list `ext` of a space. Times are in server seconds. */
export const SpaceExt = {
  health: 1,
  maxHealth: 2,
  canSendHome: 3,
  coinRate: 5,
  beaten: 8,
  beatenUntil: 9,
  coins: 10,
  safeUntil: 11,
} as const
/** Keys in the list `ext` of a car. Times are in server seconds. */
export const CarExt = {
  health: 1,
  maxHealth: 2,
  coinRate: 3,
  loreRate: 4,
  beaten: 5,
  beatenUntil: 6,
  safeUntil: 7,
} as const

// Goods ids
export const COIN = 201
export const LORE = 202
export const BOOK = 203

/** The `type` of a row of `Park_pvp_debuff`: it weakens the defender of a parked mount, or the robber. */
export enum DebuffType {
  Guard = 1,
  Robber = 2,
}

/** The number of car parks that a search offers. */
export const OFFERED_PARKS = 3

/** Seconds after the start of parking in which a mount can't be robbed. */
export const GRACE_PERIOD = 30 * MINUTE
