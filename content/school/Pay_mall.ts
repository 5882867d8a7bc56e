/*
 * Lists four event bundles of rising price and one pass bundle. There is one pass because
 * `Wartoken_reward` of this festival has only one paid list.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { eventBundle, passBundle } from "../payment/bundle"

const wheel = ActivityType.SchoolTurn

/**
 * In the last row, `ratio` comes after the spread, so 5 holds even if `passBundle` returns a ratio
 * of its own.
 */
export default [
  eventBundle(wheel, 1, 29001, 0, "Half a sandwich", "Ein halbes Pausenbrot", [[Goods.HallPass, 1]]),
  eventBundle(wheel, 3, 29002, 1, "Sandwich and apple", "Pausenbrot und Apfel", [
    [Goods.HallPass, 5],
    [Goods.PraiseStar, 2],
  ]),
  eventBundle(wheel, 3, 29003, 5, "The whole lunchbox", "Die ganze Brotdose", [
    [Goods.HallPass, 30],
    [Goods.PaperClip, 30],
    [Goods.Box, 50],
  ]),
  eventBundle(wheel, 0, 29004, 10, "Lunch for the class", "Mittagessen für die Klasse", [
    [Goods.HallPass, 65],
    [Goods.PaperClip, 60],
    [Goods.Diamond, 600],
  ]),
  { ...passBundle(29005, 5, "Report book", "Zeugnisheft", [[Goods.Diamond, 300]]), ratio: 5 },
]
