/*
 * Sets up five houses to visit on Halloween, each with a name in two languages and three
 * opponents, and lets `denRows` turn them into rows.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { denRows } from "../activities/denRows"

/**
 * Opponents recur in several houses, such as 1518 in the first and third, but no house lists one
 * twice.
 */
export default denRows({
  type: ActivityType.HalloweenPvp,
  sweet: Goods.MidnightSweet,
  ticket: Goods.CandleStub,
  opponents: [
    [
      ["The garden gate", "Die Gartenpforte"],
      [1511, 1514, 1518],
    ],
    [
      ["The crooked house", "Das schiefe Haus"],
      [1512, 1515, 1517],
    ],
    [
      ["The old mill", "Die alte Mühle"],
      [1513, 1515, 1518],
    ],
    [
      ["The witch's hut", "Das Hexenhaus"],
      [1512, 1514, 1516],
    ],
    [
      ["The castle that isn't there", "Das Schloss, das es nicht gibt"],
      [1513, 1516, 1517],
    ],
  ],
})
