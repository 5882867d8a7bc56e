import type { ActivityType } from "../../src/config/contract/activities"
import { type Both, both } from "../both"

interface Offer {
  id: number
  name: Both
  /** Vouchers count in hundredths. */
  price: readonly [gtid: number, count: number]
  /** The number of members in a full group. */
  members: number
  /** How often a player can buy it. */
  times: number
  goods: readonly (readonly [gtid: number, count: number])[]
}

/** The rows of `Halloween_group_buy` for an event's group purchases. */
export const groupOffers = (type: ActivityType, offers: readonly Offer[]) =>
  offers.map(({ id, name, price, members, times, goods }) => ({
    id,
    type,
    name: both(name),
    reward: goods,
    expend: price,
    times,
    members,
  }))
