/*
 * Defines the bundles of the frog festival: four for the lily pads, three for the eggs and two
 * passes. Each call makes one row with its own id, names in both languages and a list of goods.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { eventBundle, passBundle } from "../payment/bundle"

/**
 * The lily pad draws, whose bundles all contain fat flies.
 */
const pads = ActivityType.FrogTurn
/**
 * The egg game, whose bundles all contain silver spoons.
 */
const eggs = ActivityType.FrogEgg

/**
 * Larger bundles give slightly more for their fourth argument: 30 flies at 5, but 65 rather than
 * 60 at 10. Passes take no activity type, and their ids 111005 and 111006 continue those of the
 * lily pads although they stand last.
 */
export default [
  eventBundle(pads, 1, 111001, 0, "Caught by chance", "Zufällig gefangen", [[Goods.FatFly, 1]]),
  eventBundle(pads, 3, 111002, 1, "A jar of flies", "Ein Glas Fliegen", [
    [Goods.FatFly, 5],
    [Goods.Dewdrop, 2],
  ]),
  eventBundle(pads, 3, 111003, 5, "A humming basket", "Ein summender Korb", [
    [Goods.FatFly, 30],
    [Goods.WaterLily, 30],
    [Goods.Box, 50],
  ]),
  eventBundle(pads, 0, 111004, 10, "The whole swarm", "Der ganze Schwarm", [
    [Goods.FatFly, 65],
    [Goods.WaterLily, 60],
    [Goods.Diamond, 600],
  ]),
  eventBundle(eggs, 1, 111011, 0, "A borrowed spoon", "Ein geliehener Löffel", [[Goods.SilverSpoon, 2]]),
  eventBundle(eggs, 3, 111012, 1, "A drawer of spoons", "Eine Schublade Löffel", [
    [Goods.SilverSpoon, 8],
    [Goods.Dewdrop, 2],
  ]),
  eventBundle(eggs, 0, 111013, 5, "Silver for a banquet", "Silber für ein Bankett", [
    [Goods.SilverSpoon, 40],
    [Goods.Eggshell, 40],
  ]),
  passBundle(111005, 5, "Pond pass", "Teichpass", [[Goods.Diamond, 300]]),
  passBundle(111006, 10, "Pond pass in gold", "Teichpass in Gold", [[Goods.Diamond, 600]]),
]
