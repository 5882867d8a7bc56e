/*
 * Lists four event bundles of rising price and two pass bundles. The price is the fourth argument
 * of an event bundle but the second of a pass bundle, so rows can't be copied from one kind to the
 * other.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { eventBundle, passBundle } from "../payment/bundle"

/**
 * Only the event bundles take this type. Their Flashlight per unit of price rises with the price:
 * 5 for 1, 30 for 5 and 65 for 10.
 */
const wheel = ActivityType.RobCaseTurn

export default [
  eventBundle(wheel, 1, 40401, 0, "A spare flashlight", "Eine Ersatzlampe", [[Goods.Flashlight, 1]]),
  eventBundle(wheel, 3, 40402, 1, "Detective's kit", "Detektivkoffer", [
    [Goods.Flashlight, 5],
    [Goods.Footprint, 2],
  ]),
  eventBundle(wheel, 3, 40403, 5, "A lamp for each hand", "Eine Lampe für jede Hand", [
    [Goods.Flashlight, 30],
    [Goods.WrappedSweet, 30],
    [Goods.Box, 50],
  ]),
  eventBundle(wheel, 0, 40404, 10, "Floodlight", "Flutlicht", [
    [Goods.Flashlight, 65],
    [Goods.WrappedSweet, 60],
    [Goods.Diamond, 600],
  ]),
  passBundle(40405, 5, "Hunters' pass", "Jägerpass", [[Goods.Diamond, 300]]),
  passBundle(40406, 10, "Chief's pass", "Chefpass", [[Goods.Diamond, 600]]),
]
