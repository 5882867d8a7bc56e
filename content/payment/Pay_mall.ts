/*
 * Collects the shop's bundles as table rows, from diamond packs and daily gifts to pushed offers.
 * `bundle` fills the columns that all rows share, and each group spreads its result and adds
 * limits, resets or conditions. Two helpers weigh the goods: `worthOf` sums their value in
 * diamonds, and `ratioOf` compares this sum with `diamondsFor` the price. The groups are joined in
 * `bundles`, and the export adds a ratio to the rows that don't bring their own. All of this runs
 * once, when the module loads.
 */
import { Goods } from "../../build/generated/goods"
import { HOUR } from "../../src/base/seconds"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { ActivityType } from "../../src/config/contract/activities"
import { GiftType } from "../../src/config/contract/bundles"
import { OpenFunction } from "../../src/config/contract/functions"
import { Renewal } from "../../src/config/contract/malls"
import { cards, diamondsFor } from "../privileges/cards"
import shop from "../shop/Mall"
import { type Amounts, bundle } from "./bundle"
import diamondPacks from "./diamondPacks"
import voucherPacks from "./voucherPacks"

// Tabs of the shop
const gifts = 1
/**
 * The tab doesn't set the renewal. Rows in this tab also carry `Renewal.Daily` and those in
 * `thisWeek` carry `Renewal.Weekly`, so a bundle that moves from one to the other needs both
 * values changed.
 */
const thisDay = 2
const thisWeek = 3
// Events that open a bundle's window. Levels aren't used, because the player reaches them while opening boxes.
const mainTask = 2
/**
 * The first part of `pop_up`, with the number to reach as the second, as in `[chapter, 150]`.
 * These numbers overlap with those of the tabs but belong to another column.
 */
const chapter = 3
/** Functions that start pushed offers. */
const pushing = [OpenFunction.FUNC_BUNDLE_PUSH, OpenFunction.FUNC_MOUNT, OpenFunction.FUNC_FARM]

/** The values in diamonds of goods that the shop doesn't sell for diamonds. */
const values: Readonly<Record<number, number>> = {
  [Goods.Diamond]: 1,
  [Goods.ArenaTicket]: Math.min(...ConfigGlobal.pvp_ticket_price),
}

/** Returns the value of goods in diamonds, by the lowest prices of the shop. */
const worthOf = (reward: Amounts): number =>
  reward.reduce((sum, [gtid, count]) => {
    // Keeps only the offers priced in diamonds, as amounts of other currencies can't be added to
    // the sum. An item may have several such rows with different counts, or none.
    const rows = shop.filter(({ goods, price }) => goods[0] === gtid && price[0] === Goods.Diamond)
    // A fixed value from `values` takes precedence. Otherwise the lowest price per piece counts:
    // offers of 1 for 30 and 10 for 200 would give 20. Without any offer, `Math.min()` has no
    // arguments and returns Infinity, which marks the item as having no known value.
    const each = values[gtid] ?? Math.min(...rows.map(({ goods, price }) => price[1]! / goods[1]!))
    // An empty reward is worth 0. A single item without a known value makes the whole sum
    // Infinity. `ratioOf` catches that, but the starter packs also write the sum to `gem_value`
    // directly, so their goods need a value in diamonds.
    return sum + count * each
  }, 0)

/** Returns the value of a bundle relative to its price, or 0 if it isn't worth more. */
const ratioOf = ({ price, reward, extra_reward = [] }: { price: number; reward: Amounts; extra_reward?: Amounts }) => {
  // A price of 0 ends the expression at once, so free bundles get 0 without a division. The goods
  // of `extra_reward` count in full, as for bundle 19013 with its 10 whistles.
  const ratio = price && worthOf([...reward, ...extra_reward]) / diamondsFor(price)
  // A bundle worth exactly its price also gets 0. The comparison is false for NaN too, and
  // `Number.isFinite` sorts out the Infinity of goods without a known value. So 2.5 stays 2.5,
  // while 0.8 and Infinity become 0.
  return ratio > 1 && Number.isFinite(ratio) ? ratio : 0
}

/** Bundles that unlock something. Their goods are an extra. */
const unlocking = [
  ...cards.map(({ bundle: id, price, name: [en, de] }) => ({
    ...bundle(id, GiftType.Privilege, price, en, de, [[Goods.Diamond, diamondsFor(price)]]),
    buy_times: 1,
  })),
  ...[
    bundle(20101, GiftType.Fund, 10, "Growth fund: gold", "Wachstumsfonds: Gold"),
    bundle(20102, GiftType.Fund, 5, "Growth fund: silver", "Wachstumsfonds: Silber"),
    bundle(20103, GiftType.Fund, 10, "Box fund: gold", "Kistenfonds: Gold"),
    bundle(20104, GiftType.Fund, 5, "Box fund: silver", "Kistenfonds: Silber"),
    bundle(20201, GiftType.Pass, 5, "Silver road", "Silberner Weg", [[Goods.Diamond, 100]]),
    bundle(20202, GiftType.Pass, 10, "Golden road", "Goldener Weg", [[Goods.Diamond, 200]]),
  ].map(row => ({ ...row, buy_times: 1 })),
]

/** The client shows exactly the steps 19002 to 19008, in this order. Any other step would interrupt the chain. */
const steps: [id: number, price: number, en: string, de: string, reward: Amounts][] = [
  [
    19002,
    1,
    "First step",
    "Erster Schritt",
    [
      [Goods.Box, 60],
      [Goods.Diamond, 60],
    ],
  ],
  [19003, 2, "Second step", "Zweiter Schritt", [[Goods.Hourglass, 30]]],
  [
    19004,
    3,
    "Third step",
    "Dritter Schritt",
    [
      [Goods.Scroll, 20],
      [Goods.Diamond, 60],
    ],
  ],
  [
    19005,
    5,
    "Fourth step",
    "Vierter Schritt",
    [
      [Goods.Whistle, 30],
      [Goods.Diamond, 120],
    ],
  ],
  [
    19006,
    8,
    "Fifth step",
    "Fünfter Schritt",
    [
      [Goods.Box, 300],
      [Goods.Diamond, 300],
    ],
  ],
  [
    19007,
    10,
    "Sixth step",
    "Sechster Schritt",
    [
      [Goods.Hourglass, 120],
      [Goods.Diamond, 500],
    ],
  ],
  [
    19008,
    15,
    "The summit",
    "Der Gipfel",
    [
      [Goods.Scroll, 60],
      [Goods.Whistle, 60],
      [Goods.Diamond, 1000],
    ],
  ],
]

/** The piggy bank, the chain of seven daily bundles with a free box, and the daily gifts. */
const dailyGifts = [
  {
    ...bundle(19001, GiftType.Limit, 3, "Piggy bank", "Sparschwein", [
      [Goods.Diamond, 600],
      [Goods.Box, 60],
    ]),
    buy_times: 1,
    reset: Renewal.Daily,
    conditon: ["act_type", ActivityType.PiggyBank, [1, 9999]],
  },
  ...steps.map(([id, price, en, de, reward], i) => ({
    ...bundle(id, GiftType.Chain, price, en, de, reward),
    bundle_group: 19002,
    pre_id: i ? 0 : 1,
    next_id: steps[i + 1]?.[0] ?? 0,
    buy_times: 1,
    reset: Renewal.Chain,
  })),
  {
    ...bundle(19009, GiftType.Limit, 0, "Box on the way", "Kiste am Weg", [[Goods.Box, 5]]),
    buy_times: 1,
    reset: Renewal.Daily,
  },
  {
    ...bundle(19010, GiftType.Limit, 0, "Chest of the day", "Truhe des Tages", [[Goods.Diamond, 20]]),
    buy_times: 1,
    reset: Renewal.Daily,
  },
  ...[
    {
      ...bundle(19011, GiftType.Daily, 2, "Small pack", "Kleines Paket", [
        [Goods.Box, 80],
        [Goods.Diamond, 100],
      ]),
      mutually_exclusive: [19013],
    },
    {
      ...bundle(19012, GiftType.Daily, 3, "Larger pack", "Größeres Paket", [
        [Goods.Scroll, 15],
        [Goods.Diamond, 200],
      ]),
      mutually_exclusive: [19013],
    },
    {
      ...bundle(19013, GiftType.Daily, 4, "Both packs in one", "Beide Pakete in einem", [
        [Goods.Box, 80],
        [Goods.Scroll, 15],
        [Goods.Diamond, 300],
      ]),
      mutually_exclusive: [19011, 19012],
      extra_reward: [[Goods.Whistle, 10]] satisfies Amounts,
    },
  ].map(row => ({ ...row, bundle_group: 19011, buy_times: 1, reset: Renewal.Daily })),
]

/**
 * The order of this array is the order of the chain. Each pack points to the next by `next_id`, so
 * 10101 leads to 10102 and that to 10103, whose own `next_id` is 0 as the end. Only the first has
 * `pre_id` 1 and opens a window, at main task 37. A pack added at the end is linked without
 * further changes, but the text speaks of three packs. The `ratio` set here replaces the general
 * one of the export.
 */
const starterPacks = [
  bundle(10101, GiftType.Limit, 1, "Starter pack", "Startpaket", [
    [Goods.Diamond, 300],
    [Goods.Box, 60],
    [Goods.Scroll, 10],
  ]),
  bundle(10102, GiftType.Limit, 3, "Second starter pack", "Zweites Startpaket", [
    [Goods.Diamond, 500],
    [Goods.Box, 120],
    [Goods.Whistle, 15],
  ]),
  bundle(10103, GiftType.Limit, 5, "Third starter pack", "Drittes Startpaket", [
    [Goods.Diamond, 900],
    [Goods.Box, 200],
    [Goods.Scroll, 30],
  ]),
].map((row, i, all) => ({
  ...row,
  bundle_group: 10101,
  pre_id: i ? 0 : 1,
  next_id: all[i + 1]?.id ?? 0,
  buy_times: 1,
  conditon: ["open_day", 1, 7],
  show: i === 1 ? 2 : 1,
  // The window of these packs multiplies it by 1000.
  ratio: ratioOf(row) / 10,
  gem_value: worthOf(row.reward),
  ...(!i && { pop_up: [mainTask, 37] }),
  desc: {
    en: "Three packs at a small price, one after the other.",
    de: "Drei Pakete zum kleinen Preis, eines nach dem anderen.",
  },
}))

/**
 * Within an entry, the keys after `...bundle(...)` add to the shared columns or replace them, so
 * the spread comes first. Gifts with price 0 have `buy_times` 1 throughout; a new one needs it
 * too, as `bundle` sets no limit. The pushed offers take their function and duration by position:
 * the third starts with `FUNC_FARM` and lasts 18 hours. A fourth would need an entry in `pushing`
 * and in the list of hours, or its function would be undefined and its duration NaN.
 */
const bundles = [
  ...diamondPacks.map(([id, price, , en, de]) => bundle(id, GiftType.Gem, price, en, de)),
  ...voucherPacks.map(([id, price, , en, de]) => ({ ...bundle(id, GiftType.Cash, price, en, de), tab_id: 0 })),
  ...starterPacks,
  ...dailyGifts,
  ...unlocking,
  {
    ...bundle(303001, GiftType.WeeklyCard, 5, "Weekly card", "Wochenkarte", [[Goods.Diamond, 300]]),
    buy_times: 1,
    conditon: ["act_type", ActivityType.WeeklyCard, [1, 9999]],
  },
  {
    ...bundle(303002, GiftType.Limit, 0, "Gift beside the card", "Gabe zur Karte", [[Goods.Box, 10]]),
    buy_times: 1,
    reset: Renewal.Weekly,
    conditon: ["act_type", ActivityType.WeeklyCard, [1, 9999]],
  },

  {
    ...bundle(10401, GiftType.Limit, 10, "No more videos", "Keine Videos mehr", [[Goods.Diamond, 500]]),
    tab_id: gifts,
    show: 4,
    buy_times: 1,
    icon_name: 1,
  },
  {
    ...bundle(10604, GiftType.Limit, 0, "A good morning", "Einen guten Morgen", [
      [Goods.Box, 3],
      [Goods.Hourglass, 1],
    ]),
    buy_times: 1,
    reset: Renewal.Daily,
  },

  {
    ...bundle(10201, GiftType.Limit, 0, "Gift of the shop", "Geschenk des Ladens", [[Goods.Box, 5]]),
    tab_id: gifts,
    show: 1,
    buy_times: 1,
    reset: Renewal.Daily,
  },
  {
    ...bundle(10202, GiftType.Limit, 3, "Collector's parcel", "Paket für Sammler", [
      [Goods.Scroll, 20],
      [Goods.Whistle, 20],
      [Goods.Diamond, 200],
    ]),
    tab_id: gifts,
    show: 2,
    buy_times: 3,
    reset: Renewal.Weekly,
    icon_name: 1,
  },
  {
    ...bundle(10203, GiftType.Limit, 10, "Traveller's parcel", "Paket für Reisende", [
      [Goods.Box, 300],
      [Goods.Hourglass, 60],
      [Goods.Diamond, 800],
    ]),
    tab_id: gifts,
    show: 3,
    icon_name: 2,
  },

  {
    ...bundle(10301, GiftType.Limit, 0, "Morning paper", "Morgenzeitung", [[Goods.Hourglass, 2]]),
    tab_id: thisDay,
    show: 1,
    buy_times: 1,
    reset: Renewal.Daily,
  },
  {
    ...bundle(10302, GiftType.Limit, 1, "Keys of the day", "Tagesschlüssel", [[Goods.MintKey, 5]]),
    tab_id: thisDay,
    show: 2,
    buy_times: 2,
    reset: Renewal.Daily,
  },
  {
    ...bundle(10303, GiftType.Limit, 2, "Boxes of the day", "Kisten des Tages", [
      [Goods.Box, 50],
      [Goods.Hourglass, 5],
    ]),
    tab_id: thisDay,
    show: 3,
    buy_times: 2,
    reset: Renewal.Daily,
  },
  {
    ...bundle(10311, GiftType.Limit, 0, "Sunday paper", "Sonntagszeitung", [[Goods.QuarryKey, 2]]),
    tab_id: thisWeek,
    show: 1,
    buy_times: 1,
    reset: Renewal.Weekly,
  },
  {
    ...bundle(10312, GiftType.Limit, 5, "Keys of the week", "Wochenschlüssel", [[Goods.QuarryKey, 20]]),
    tab_id: thisWeek,
    show: 2,
    buy_times: 2,
    reset: Renewal.Weekly,
  },
  {
    ...bundle(10313, GiftType.Limit, 8, "Fights of the week", "Kämpfe der Woche", [
      [Goods.ArenaTicket, 30],
      [Goods.Diamond, 500],
    ]),
    tab_id: thisWeek,
    show: 3,
    buy_times: 2,
    reset: Renewal.Weekly,
  },

  ...[
    { ...bundle(2001, GiftType.Activity, 0, "A pinch of luck", "Eine Prise Glück", [[Goods.Box, 15]]), buy_times: 1 },
    { ...bundle(12001, GiftType.Custom, 3, "Pick one", "Such dir eins aus"), buy_times: 3 },
    { ...bundle(12002, GiftType.Custom, 8, "Pick two", "Such dir zwei aus"), buy_times: 2 },
  ].map(row => ({ ...row, conditon: ["act_type", ActivityType.OptionGift, [1, 9999]] })),

  ...[
    bundle(10501, GiftType.Push, 2, "Boxes in passing", "Kisten im Vorbeigehen", [
      [Goods.Box, 80],
      [Goods.Diamond, 100],
    ]),
    bundle(10502, GiftType.Push, 5, "Scrolls in passing", "Schriftrollen im Vorbeigehen", [
      [Goods.Scroll, 40],
      [Goods.Diamond, 200],
    ]),
    bundle(10503, GiftType.Push, 10, "Whistles in passing", "Pfeifen im Vorbeigehen", [
      [Goods.Whistle, 80],
      [Goods.Diamond, 400],
    ]),
  ].map((row, i) => ({
    ...row,
    buy_times: 1,
    // The offers start with different functions and repeat weekly, so that they fall on different days.
    buy_condition: [1, pushing[i]!],
    push_level: i + 1,
    push_continue: [6, 12, 18][i]! * HOUR,
    push_reset: 6,
    desc: { en: "Only while it passes by.", de: "Nur solange es vorbeikommt." },
  })),

  ...[
    {
      ...bundle(10511, GiftType.Limit, 2, "Boxes and scrolls", "Kisten und Rollen", [
        [Goods.Box, 80],
        [Goods.Scroll, 10],
      ]),
      pop_up: [mainTask, 61],
    },
    {
      ...bundle(10512, GiftType.Limit, 3, "Boxes and whistles", "Kisten und Pfeifen", [
        [Goods.Box, 100],
        [Goods.Whistle, 15],
      ]),
      pop_up: [chapter, 150],
    },
    {
      ...bundle(10513, GiftType.Limit, 5, "Hourglasses and diamonds", "Sanduhren und Diamanten", [
        [Goods.Hourglass, 60],
        [Goods.Diamond, 400],
      ]),
      pop_up: [chapter, 350],
    },
  ].map(row => ({
    ...row,
    buy_times: 1,
    icon_name: 2,
    desc: {
      en: "You have come far. This pack can be bought once.",
      de: "Du bist weit gekommen. Dieses Paket gibt es einmal zu kaufen.",
    },
  })),
]

/**
 * The computed ratio stands before `...row`, so a row with its own `ratio` keeps it. The starter
 * packs depend on this: in the reverse order their ratio would be ten times as large. Diamond
 * packs and funds have an empty reward and therefore get 0, like the free gifts.
 */
export default bundles.map(row => ({ ratio: ratioOf(row), ...row }))
