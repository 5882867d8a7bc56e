/*
 * Lists four balloon bundles and a pass for the Childhood event, all built by shared payment
 * helpers.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { eventBundle, passBundle } from "../payment/bundle"

/**
 * Only the four bundles are tied to this activity; `passBundle` is not given one.
 */
const wheel = ActivityType.ChildhoodTurn

/**
 * In the last row `ratio` comes after the spread, so 5 wins over a ratio that the helper might
 * set. In the opposite order the helper's value would win.
 */
export default [
  eventBundle(wheel, 1, 45001, 0, "A balloon for you", "Ein Ballon für dich", [[Goods.BalloonTicket, 1]]),
  eventBundle(wheel, 3, 45002, 1, "A bunch of balloons", "Ein Bund Ballons", [
    [Goods.BalloonTicket, 5],
    [Goods.PaperStar, 2],
  ]),
  eventBundle(wheel, 3, 45003, 5, "A sky full of balloons", "Ein Himmel voll Ballons", [
    [Goods.BalloonTicket, 30],
    [Goods.Marble, 30],
    [Goods.Box, 50],
  ]),
  eventBundle(wheel, 0, 45004, 10, "The whole toy shop", "Der ganze Spielzeugladen", [
    [Goods.BalloonTicket, 65],
    [Goods.Marble, 60],
    [Goods.Diamond, 600],
  ]),
  { ...passBundle(45005, 5, "Toy pass", "Spielzeugpass", [[Goods.Diamond, 300]]), ratio: 5 },
]
