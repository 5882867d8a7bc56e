/*
 * Lists four event bundles of rising price and two pass bundles. The price is the fourth argument
 * of an event bundle but the second of a pass bundle. The first bundle has price 0 and gives a
 * single lamp.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { eventBundle, passBundle } from "../payment/bundle"

/**
 * Only the event bundles take this type. Their WishingLamp per unit of price rises with the price:
 * 5 for 1, 30 for 5 and 65 for 10.
 */
const wheel = ActivityType.SakuraTurn

export default [
  eventBundle(wheel, 1, 50001, 0, "A wish for you", "Ein Wunsch für dich", [[Goods.WishingLamp, 1]]),
  eventBundle(wheel, 3, 50002, 1, "A handful of wishes", "Eine Handvoll Wünsche", [
    [Goods.WishingLamp, 5],
    [Goods.PondCandle, 2],
  ]),
  eventBundle(wheel, 3, 50003, 5, "A branch full of wishes", "Ein Zweig voll Wünsche", [
    [Goods.WishingLamp, 30],
    [Goods.CherryBlossom, 30],
    [Goods.Box, 50],
  ]),
  eventBundle(wheel, 0, 50004, 10, "The whole tree", "Der ganze Baum", [
    [Goods.WishingLamp, 65],
    [Goods.CherryBlossom, 60],
    [Goods.Diamond, 600],
  ]),
  passBundle(50005, 5, "Golden lamps", "Goldene Lampen", [[Goods.Diamond, 300]]),
  passBundle(50006, 10, "Blossom lamps", "Blütenlampen", [
    [Goods.BlossomBox, 3],
    [Goods.Whetstone, 300],
  ]),
]
