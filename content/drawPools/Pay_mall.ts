/*
 * Builds four bundles per pool, each with more tickets than the one before: 1, 5, 30 and 65.
 */
import { Goods } from "../../build/generated/goods"
import { eventBundle } from "../payment/bundle"
import { pools } from "./pools"

export default pools.flatMap(({ type, food }) => {
  // Leaves room for the bundle numbers: a type of 12 would give the ids 12001 to 12004.
  const id = type * 1000
  return [
    eventBundle(type, 1, id + 1, 0, "One on the house", "Eine aufs Haus", [[Goods.CarnivalTicket, 1]]),
    eventBundle(type, 5, id + 2, 1, "A handful of tickets", "Eine Handvoll Karten", [
      [Goods.CarnivalTicket, 5],
      [Goods.Box, 10],
    ]),
    eventBundle(type, 3, id + 3, 5, "A roll of tickets", "Eine Rolle Karten", [
      [Goods.CarnivalTicket, 30],
      [food, 50],
    ]),
    eventBundle(type, 0, id + 4, 10, "The whole ticket booth", "Die ganze Kartenbude", [
      [Goods.CarnivalTicket, 65],
      [food, 100],
      [Goods.Diamond, 600],
    ]),
  ]
})
