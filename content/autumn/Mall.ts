/*
 * Lists what can be exchanged during the autumn event. Each row has an id, the goods received, the
 * goods given for them and, in some rows, a further number.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { eventGoods } from "../activities/eventGoods"

/** The item that unlocks and upgrades the moon hare. */
const hare = 22503

/**
 * Both lists are spread into one flat array, so the ids must differ across them, as 3400 to 3414
 * and 3800 do. Lantern tickets are in both: for 20 mooncakes under one activity type, and for 80
 * diamonds under the other.
 */
export default [
  ...eventGoods(ActivityType.Autumn, 1, [
    [3400, [Goods.LanternTicket, 1], [Goods.Mooncake, 20], 10],
    [3401, [Goods.Whetstone, 50], [Goods.Mooncake, 15], 20],
    [3402, [Goods.Scroll, 10], [Goods.Mooncake, 10], 10],
    [3403, [Goods.Whistle, 10], [Goods.Mooncake, 10], 10],
    [3404, [Goods.Oats, 20], [Goods.Mooncake, 8], 20],
    [3405, [Goods.Box, 10], [Goods.Mooncake, 5]],
    [3406, [Goods.LuckySprig, 5], [Goods.Diamond, 100], 10],
    [3407, [Goods.MoonPebble, 5], [Goods.Mooncake, 5], 10],
    [3408, [Goods.MoonCracker, 1], [Goods.Mooncake, 8], 10],
    // The value of the cards.
    [3409, [Goods.Mooncake, 15], [Goods.BlossomCard, 1]],
    [3410, [Goods.LuckySprig, 5], [Goods.JoyCard, 1]],
    [3411, [Goods.LanternTicket, 2], [Goods.MoonCard, 1]],
    [3412, [Goods.LanternTicket, 3], [Goods.CircleCard, 1]],
    [3413, [Goods.MoonHareChest, 1], [Goods.NightCard, 3]],
    [3414, [hare, 1], [Goods.Mooncake, 30], 40],
  ]),
  ...eventGoods(ActivityType.AutumnTurn, 1, [[3800, [Goods.LanternTicket, 1], [Goods.Diamond, 80], 20]]),
]
