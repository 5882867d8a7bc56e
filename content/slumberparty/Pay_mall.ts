/*
 * Defines the four bundles of the slumber party. Their ids, 200411 to 200414, lie above those of
 * the party's shop goods, which end at 200406.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { eventBundle } from "../payment/bundle"

const party = ActivityType.OpenGaCha

/**
 * Each bundle contains bedtime stories, and their number rises along the list: 1, 5, 30 and 65.
 */
export default [
  eventBundle(party, 1, 200411, 0, "Warm milk", "Warme Milch", [[Goods.BedtimeStory, 1]]),
  eventBundle(party, 3, 200412, 1, "Milk and cookies", "Milch und Kekse", [
    [Goods.BedtimeStory, 5],
    [Goods.Pillow, 10],
  ]),
  eventBundle(party, 3, 200413, 5, "The whole cookie jar", "Die ganze Keksdose", [
    [Goods.BedtimeStory, 30],
    [Goods.Slipper, 30],
    [Goods.Box, 50],
  ]),
  eventBundle(party, 0, 200414, 10, "Breakfast in bed", "Frühstück im Bett", [
    [Goods.BedtimeStory, 65],
    [Goods.Pillow, 100],
    [Goods.Diamond, 600],
  ]),
]
