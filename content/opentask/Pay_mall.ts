/*
 * Builds the shop rows of the OpenTask event, with four event bundles, the first of them free, and
 * two pass bundles. `eventBundle` adds a purchase limit and a condition with the event type, while
 * `passBundle` limits its rows to one purchase and sets no condition.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { eventBundle, passBundle } from "../payment/bundle"

const opening = ActivityType.OpenTask

/**
 * After `opening` come the purchase limit, the id and the price: 11003 costs 5 and has a limit of
 * 3.
 */
export default [
  eventBundle(opening, 1, 11001, 0, "A parcel for newcomers", "Ein Päckchen für Neue", [
    [Goods.Box, 20],
    [Goods.Hourglass, 2],
  ]),
  eventBundle(opening, 1, 11002, 1, "First steps", "Erste Schritte", [
    [Goods.Diamond, 120],
    [Goods.Box, 40],
    [Goods.Scroll, 5],
  ]),
  eventBundle(opening, 3, 11003, 5, "Travelling light", "Leichtes Gepäck", [
    [Goods.Diamond, 500],
    [Goods.Box, 100],
    [Goods.Whistle, 10],
  ]),
  eventBundle(opening, 3, 11004, 10, "Packed to the brim", "Bis oben hin voll", [
    [Goods.Diamond, 1100],
    [Goods.Box, 200],
    [Goods.Whistle, 15],
    [Goods.Scroll, 15],
  ]),
  passBundle(11005, 5, "Leaf pass in silver", "Blätterpass in Silber", [[Goods.Diamond, 300]]),
  passBundle(11006, 10, "Leaf pass in gold", "Blätterpass in Gold", [[Goods.Diamond, 600]]),
]
