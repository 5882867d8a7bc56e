/** Draw pools, shops and recharge events that several events share. */

import { condition, goods, goodsList, list, mixed, num, point, str, table, text, tuple } from "../columns"

/** Prizes of activities' wheels and draw pools. */
export const Mount_draw = table("id", {
  id: num,
  type: num,
  group_id: num,
  reward: goods,
  weight: num,
  /** The number of draws after which the prize is guaranteed. */
  guaranteed: num,
  limited: num,
  /** The prize's slot, from 1. */
  order: num,
  is_jackpot: num,
  num: num,
  /** 4: a grand prize that the player chooses, 5: guaranteed after a number of draws. */
  quality: num,
  show_picture: str,
  scale: num,
  /** Positions in the large display and in the slot. */
  pos: list(point),
  rotate: num,
  goods_type: num,
  /** Alternatives to the grand prize: [choice, goods]. */
  reward_replace: list(tuple(num, goods)),
  replace_unlock: num,
  /** The display of each choice: [not read, scale, positions, rotation in degrees]. */
  ext: list(tuple(mixed, num, list(point), num)),
})

/** Rewards for a total number of draws. */
export const Mount_draw_cumulative_times = table("id", {
  id: num,
  type: num,
  group_id: num,
  cumulative_times: num,
  reward: goods,
})

/** One hidden icon of a find activity's round. */
export const Moonfestival_search = table("id", {
  id: num,
  type: num,
  group_id: num,
  rank_num: num,
  clue: text,
  /** The view in which the icon is hidden. */
  system_view: str,
  picture: str,
  /** [0, x, y], [1, top margin, right margin] or [2, bottom margin, right margin] */
  coordinate: tuple(num, num, num),
  open_time: num,
  clue_reward: goodsList,
})

/** One item on sale in one shop. */
export const Mall = table(
  "id",
  {
    id: num,
    /** `MallType` */
    type: num,
    goods: goods,
    /** The price of the first unit. */
    price: goods,
    icon: str,
    name: text,
    goods_type: num,
    refresh_way: num,
    /** −1: no limit. */
    limit: num,
    condition: list(condition),
    /** Surcharges by the number of units bought. The last one applies to all further units. */
    add_price: list(num),
    sort: num,
  },
  ["type"],
)

/** Rules of the lucky cat: purchases earn spins of its wheel, which return a share of the price. */
export const Lucky_cat = table(["type", "group_id"], {
  type: num,
  group_id: num,
  get_lucky_cat_cost: list(tuple(num, num)),
  get_lucky_cat_limit: list(tuple(num, num)),
  get_lucky_cat_count: num,
  show_per_condition: num,
})

/** Slots of the lucky cat's wheel. `time` is the number of the spin for which a slot is on the wheel. */
export const Lucky_cat_reward = table("id", {
  id: num,
  act_type: num,
  activity_group: num,
  time: num,
  per: num,
  weight: num,
  icon_picture: str,
  per_picture: str,
})

/** One step of the pay-rebate box. */
export const Pay_rebate_reward = table("id", {
  id: num,
  act_group: num,
  order: num,
  limit: num,
  reward: goodsList,
})

/** One group-buy offer. */
export const Halloween_group_buy = table(
  "id",
  {
    id: num,
    type: num,
    name: text,
    reward: goodsList,
    expend: goods,
    times: num,
    members: num,
    open_day: list(num),
    number: num,
    check_time: num,
  },
  ["type"],
)

/** One card entry. */
export const Douyin_card = table(
  "id",
  {
    id: num,
    reward_index: num,
    card_id: num,
    douyin_card_show: list(num),
  },
  ["reward_index"],
)
