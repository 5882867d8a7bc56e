/** Purchases: bundles, prices, privileges and funds. */

import {
  bundleCondition,
  goodsList,
  list,
  mixed,
  num,
  ref,
  str,
  table,
  text,
  textId,
  tuple,
  uiTextId,
} from "../columns"

/** One purchasable bundle. */
export const Pay_mall = table(
  "id",
  {
    id: num,
    name: text,
    /** `GiftType` */
    type: num,
    /** 1: the first bundle of a chain. */
    pre_id: num,
    next_id: ref("Pay_mall"),
    bundle_group: num,
    mutually_exclusive: list(ref("Pay_mall")),
    rmb_price: num,
    /** In vouchers. 0: free. */
    price: num,
    cost_level: ref("Cost_level"),
    /** Product ids, one column per store. */
    pid: str,
    ios_pid: str,
    h5_pid: str,
    hw_pid: str,
    amazon_pid: str,
    galaxy_pid: str,
    cata_pid: str,
    reward: goodsList,
    /** When the purchases are reset. 1: daily, 2: weekly, 3: when the chain restarts. */
    reset: num,
    buy_times: num,
    buy_condition: bundleCondition,
    /** The condition for offering it. */
    conditon: bundleCondition,
    push_number: num,
    /** How long a pushed offer lasts, in seconds. */
    push_continue: num,
    /** Days until it can be pushed again. */
    push_reset: num,
    get: num,
    ratio: num,
    pic_back: str,
    gem_value: num,
    show: num,
    /** 0: not offered in shops and pop-ups. */
    online: num,
    tab_id: num,
    /** The label in its corner. 1: hot, 2: new. */
    icon_name: num,
    /** What opens the offer: [1, a level of the hero], [2, a main task] or [3, a chapter]. */
    pop_up: list(num),
    push_level: num,
    txt: text,
    desc: text,
    inlet_icon: str,
    language_id: textId,
    extra_reward: goodsList,
  },
  ["type"],
)

/** One price level, its amount in each currency. */
export const Cost_level = table("id", {
  id: num,
  USD: num,
  HKD: num,
  IDR: num,
  SGD: num,
  THB: num,
  PHP: num,
  VND: num,
  MYR: num,
  EUR: num,
  RUB: num,
  GBP: num,
  star: num,
})

/** The diamonds of one diamond bundle. */
export const Diamond_mall = table("id", {
  id: ref("Pay_mall"),
  recharge: num,
  first_gift: num,
  gift: num,
})

/** The contents of one cash-voucher bundle. */
export const Star_diamond_mall = table("id", {
  id: ref("Pay_mall"),
  reward: goodsList,
  first_reward: goodsList,
})

/** Contents of bundles in which the player chooses some of the goods. */
export const Custom_mall = table("id", {
  id: ref("Pay_mall"),
  regular_reward: goodsList,
  /** [slot from 1, choices] */
  custom_reward: list(tuple(num, goodsList)),
})

/** Offers that `RechargeGiftView` lists while their function is unlocked or their activity is running. */
export const Acticity_sheet = table(
  "id",
  {
    id: num,
    language_ui_id: uiTextId,
    banner: str,
    /** [1, function id] or [2, activity type] */
    open: tuple(num, num),
    view_rank: num,
    gradientColor1: str,
    gradientColor2: str,
    outlineColor: str,
    view: str,
  },
  ["language_ui_id"],
)

/** One privilege and its bundle. */
export const Privilege = table("id", {
  id: num,
  serv_macro: str,
  bundle_id: ref("Pay_mall"),
})

/** One privilege of a card kind. */
export const Privilege_card = table("id", {
  id: num,
  privilege_type: num,
  desc: text,
  value: list(num),
})

/** One line of card text. */
export const Privilege_carditem = table("id", {
  id: num,
  serv_macro: str,
  desc: text,
  value: text,
})

/** One privilege card kind. */
export const Privilege_cardtype = table("id", {
  id: num,
  serv_macro: str,
  privilege_type: text,
  gift_id: ref("Pay_mall"),
  open_condition: ref("NewFuncOpen"),
  card_bg: str,
  card_poster: str,
  poster_pages: str,
  /** A number or a text, which is shown unchanged. */
  rebate: mixed,
  time: num,
  name_language_id: textId,
  desc_language_id: textId,
  gradientColor1: str,
  gradientColor2: str,
  outlineColor: str,
})

/** One fund with two paid tiers. */
export const Fund = table("id", {
  id: num,
  serv_macro: str,
  name: text,
  gift_id: ref("Pay_mall"),
  mid_gift_id: ref("Pay_mall"),
  open_condition: ref("NewFuncOpen"),
  privilege_poster: str,
  poster_pages: str,
  rebate: num,
  language_id: textId,
})

/** One level of a fund. */
export const Fund_reward = table(
  ["id", "level"],
  {
    id: num,
    level: num,
    /** The third element is the progress that unlocks the level. */
    condition: list(num),
    reward: goodsList,
    high_reward: goodsList,
    mid_reward: goodsList,
  },
  ["condition"],
)
