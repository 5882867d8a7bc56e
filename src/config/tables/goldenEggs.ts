/** The golden-egg tower. */

import { goods, list, mixed, num, point, table, tuple } from "../columns"

/** Floors of the golden-egg tower. `num` is the number of eggs. */
export const Break_gold_egg_layers = table("id", {
  id: num,
  layers: num,
  type: num,
  group_id: num,
  num: num,
})

/** One prize in the eggs of one floor. */
export const Break_gold_egg_weight = table(
  "id",
  {
    id: num,
    type: num,
    group_id: num,
    layers: num,
    reward: goods,
    weight: num,
    limited: num,
    guaranteed: num,
    order: num,
    is_jackpot: num,
    num: num,
    goods_type: num,
    reward_replace: list(tuple(num, goods)),
    replace_unlock: num,
    ext: list(tuple(mixed, num, list(point), num)),
  },
  ["layers"],
)

/** One entry of the big-prize preview row. */
export const Break_big_prize_preview = table("id", {
  id: num,
  type: num,
  good_id: goods,
  level: list(num),
})

/** Rewards for a total number of smashed eggs. */
export const Break_cumulative_times = table(
  "id",
  {
    id: num,
    type: num,
    cumulative_times: num,
    reward: goods,
  },
  ["type"],
)
