/*
 * Defines the bundles of the autumn event and its pass. The ids run on from 34001 to 34006 across
 * both helpers.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { eventBundle, passBundle } from "../payment/bundle"

/**
 * Four bundles belong to this activity. The fifth has its own type, and the pass is given none.
 */
const wheel = ActivityType.AutumnTurn

/**
 * Measured against the fourth argument, the tickets rise from 5 to 6 to 6.5 per unit (5 for 1, 30
 * for 5, 65 for 10). Keep this order when changing amounts, or a small bundle becomes the better
 * deal.
 */
export default [
  eventBundle(wheel, 1, 34001, 0, "A lantern to begin with", "Eine Laterne zum Anfang", [[Goods.LanternTicket, 1]]),
  eventBundle(wheel, 3, 34002, 1, "A handful of tickets", "Eine Handvoll Lose", [
    [Goods.LanternTicket, 5],
    [Goods.MoonPebble, 10],
    [Goods.MoonCracker, 1],
  ]),
  eventBundle(wheel, 3, 34003, 5, "A box of tickets", "Eine Kiste Lose", [
    [Goods.LanternTicket, 30],
    [Goods.MoonPebble, 30],
    [Goods.MoonCracker, 5],
    [Goods.Mooncake, 30],
    [Goods.Box, 50],
  ]),
  eventBundle(wheel, 0, 34004, 10, "The whole stall", "Der ganze Stand", [
    [Goods.LanternTicket, 65],
    [Goods.MoonPebble, 60],
    [Goods.MoonCracker, 10],
    [Goods.Mooncake, 60],
    [Goods.Diamond, 600],
  ]),
  eventBundle(ActivityType.AutumnGift, 1, 34005, 3, "Under the full moon", "Unter dem Vollmond", [
    [Goods.LuckySprig, 20],
    [Goods.LanternTicket, 15],
    [Goods.Whetstone, 200],
    [Goods.Diamond, 300],
  ]),
  passBundle(34006, 5, "Moon pass", "Mondpass", [[Goods.Diamond, 300]]),
]
