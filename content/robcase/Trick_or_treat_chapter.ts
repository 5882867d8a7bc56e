/*
 * Sets up the opponents of the RobCasePvp activity, with the goods that serve as its sweet and its
 * ticket.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { denRows } from "../activities/denRows"

/**
 * Each opponent has a pair of names, English first, and three numbers. No two opponents have the
 * same three, though single numbers recur: 1517 belongs to three of them.
 */
export default denRows({
  type: ActivityType.RobCasePvp,
  sweet: Goods.WrappedSweet,
  ticket: Goods.Flashlight,
  opponents: [
    [
      ["The one on guard", "Wer Wache hält"],
      [1511, 1515, 1518],
    ],
    [
      ["The one who carries", "Wer alles trägt"],
      [1512, 1514, 1515],
    ],
    [
      ["The one with the key", "Wer den Schlüssel hat"],
      [1512, 1517, 1518],
    ],
    [
      ["The one who planned it", "Wer alles geplant hat"],
      [1513, 1514, 1517],
    ],
    [
      ["The sweetest tooth of all", "Das größte Leckermaul"],
      [1513, 1516, 1517],
    ],
  ],
})
