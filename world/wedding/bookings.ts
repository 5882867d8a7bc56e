import { DAY, MINUTE, sinceMidnight, WEEK } from "../../src/base/seconds"
import type { Invitation } from "../../src/config/contract/marriage"
import type { Player } from "../Player"
import type { World } from "../World"

/** A booked wedding party. It is kept until the party is over. */
export interface Booking {
  /** Id in `Wedding_time`. */
  slot: number
  /** Start of the party in server seconds. */
  at: number
  /** Id in `Marry`. */
  type: number
  /** Role ids. */
  couple: number[]
  /** By role id. */
  guests: Record<number, Invitation>
  /**
   * The last start of the world, or end of the computer's sleep, in server seconds. It is only set if the party couldn't
   * start or finish because of such a pause.
   */
  resumedAt?: number
}

/** Seconds after its date in which a booked party can still start. Parties that run at that time take less. */
const LATEST_START = 30 * MINUTE

/** Returns all bookings of a realm. No two have the same time. */
export function bookingsIn(world: World): Booking[] {
  return world.store.shared<{ list: Booking[] }>("weddings", () => ({ list: [] })).list
}

export function bookingOf(player: Player): Booking | undefined {
  return bookingsIn(player.world).find(({ couple }) => couple.includes(player.id))
}

/** Whether a party can still start. If the world was off at its date, it can until the end of the next day. */
export function canStillStart(world: World, { at, resumedAt }: Booking): boolean {
  return world.seconds() <= at + LATEST_START || (!!resumedAt && world.day() <= world.day(at) + 1)
}

/** Notes which parties couldn't start because the world was off. It last ran at `stoppedAt`, in server seconds. */
export function noteMissedDates(world: World, stoppedAt: number): void {
  const now = world.seconds()
  for (const booking of bookingsIn(world))
    if (booking.resumedAt || (booking.at <= now && stoppedAt < booking.at + LATEST_START)) booking.resumedAt = now
}

/** Returns the taken rows of `Wedding_time`. A couple that missed its date keeps the time for one more day. */
export function bookedSlots(world: World): number[] {
  return bookingsIn(world).flatMap(({ slot, at }) => (world.seconds() < at + DAY ? slot : []))
}

/** Books the next date of a row of `Wedding_time`. Returns false if it is taken or the couple has a booking. */
export function book(couple: readonly Player[], type: number, slot: number): boolean {
  const { world } = couple[0]!
  const row = world.tables.Wedding_time.getDataByKey(slot)
  if (!row || bookedSlots(world).includes(slot) || bookingOf(couple[0]!)) return false
  // Monday is 1 in the table and 0 in `World.weekday`.
  const days = (row.week - 1 - world.weekday() + 7) % 7
  const today = world.midnight() + days * DAY + sinceMidnight(row.time)
  const at = today > world.seconds() ? today : today + WEEK
  bookingsIn(world).push({ slot, at, type, couple: couple.map(({ id }) => id), guests: {} })
  return true
}

export function cancelBooking(player: Player): void {
  const bookings = bookingsIn(player.world)
  const at = bookings.findIndex(({ couple }) => couple.includes(player.id))
  if (at >= 0) bookings.splice(at, 1)
}
