import { Goods } from "../../build/generated/goods"
import { HOUR } from "../../src/base/seconds"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { cards, diamondsFor } from "../privileges/cards"
import shop from "../shop/Mall"
import { type Amounts, bundle } from "./bundle"
import diamondPacks from "./diamondPacks"
import voucherPacks from "./voucherPacks"

const [limit, gem, push, event, cash, custom, ofTheDay] = [4, 3, 5, 7, 8, 12, 15]
/** Types that only the server uses. */
const [privilege, fund, pass, step] = [6, 9, 10, 11]
const [daily, weekly, chain] = [1, 2, 3]
const [gifts, thisDay, thisWeek] = [1, 2, 3]
/** Events that open a bundle's window. Levels aren't used, because the player reaches them while opening boxes. */
const [mainTask, chapter] = [2, 3]
/** Functions that start pushed offers. */
const [offers, mounts, farm] = [8, 34, 41]

/** The values in diamonds of goods that the shop doesn't sell for diamonds. */
const values: Readonly<Record<number, number>> = {
  [Goods.Diamond]: 1,
  [Goods.ArenaTicket]: Math.min(...ConfigGlobal.pvp_ticket_price),
}

/** Returns the value of goods in diamonds, by the lowest prices of the shop. */
const worthOf = (reward: Amounts): number =>
  reward.reduce((sum, [gtid, count]) => {
    const rows = shop.filter(({ goods, price }) => goods[0] === gtid && price[0] === Goods.Diamond)
    const each = values[gtid] ?? Math.min(...rows.map(({ goods, price }) => price[1]! / goods[1]!))
    return sum + count * each
  }, 0)

/** Returns the value of a bundle relative to its price, or 0 if it isn't worth more. */
const ratioOf = ({ price, reward, extra_reward = [] }: { price: number; reward: Amounts; extra_reward?: Amounts }) => {
  const ratio = price && worthOf([...reward, ...extra_reward]) / diamondsFor(price)
  return ratio > 1 && Number.isFinite(ratio) ? ratio : 0
}

/** Bundles that unlock something. Their goods are an extra. */
const unlocking = [
  ...cards.map(({ bundle: id, price, name: [en, de] }) => ({
    ...bundle(id, privilege, price, en, de, [[Goods.Diamond, diamondsFor(price)]]),
    buy_times: 1,
  })),
  ...[
    bundle(20101, fund, 10, "Growth fund: gold", "Wachstumsfonds: Gold"),
    bundle(20102, fund, 5, "Growth fund: silver", "Wachstumsfonds: Silber"),
    bundle(20103, fund, 10, "Box fund: gold", "Kistenfonds: Gold"),
    bundle(20104, fund, 5, "Box fund: silver", "Kistenfonds: Silber"),
    bundle(20201, pass, 5, "Road pass: silver", "Wegepass: Silber", [[Goods.Diamond, 100]]),
    bundle(20202, pass, 10, "Road pass: gold", "Wegepass: Gold", [[Goods.Diamond, 200]]),
  ].map(row => ({ ...row, buy_times: 1 })),
]

const steps: [price: number, en: string, de: string, reward: Amounts][] = [
  [
    1,
    "First step",
    "Erster Schritt",
    [
      [Goods.Box, 60],
      [Goods.Diamond, 60],
    ],
  ],
  [2, "Second step", "Zweiter Schritt", [[Goods.Hourglass, 30]]],
  [
    3,
    "Third step",
    "Dritter Schritt",
    [
      [Goods.Scroll, 20],
      [Goods.Diamond, 60],
    ],
  ],
  [
    5,
    "Fourth step",
    "Vierter Schritt",
    [
      [Goods.Whistle, 30],
      [Goods.Diamond, 120],
    ],
  ],
  [
    8,
    "Fifth step",
    "Fünfter Schritt",
    [
      [Goods.Box, 300],
      [Goods.Diamond, 300],
    ],
  ],
  [
    10,
    "Sixth step",
    "Sechster Schritt",
    [
      [Goods.Hourglass, 120],
      [Goods.Diamond, 500],
    ],
  ],
  [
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
const PIGGY_BANK = 4002
/** The type and the event of a bundle. */
const [weekCard, WEEK_CARD] = [13, 2003]

/** The piggy bank, the chain of seven daily bundles with a free box, and the daily gifts. */
const dailyGifts = [
  {
    ...bundle(19001, limit, 3, "Piggy bank", "Sparschwein", [
      [Goods.Diamond, 600],
      [Goods.Box, 60],
    ]),
    buy_times: 1,
    reset: daily,
    conditon: ["act_type", PIGGY_BANK, [1, 9999]],
  },
  ...steps.map(([price, en, de, reward], i) => ({
    ...bundle(19002 + i, step, price, en, de, reward),
    bundle_group: 19002,
    pre_id: i ? 0 : 1,
    next_id: steps[i + 1] ? 19003 + i : 0,
    buy_times: 1,
    reset: chain,
  })),
  { ...bundle(19009, limit, 0, "Box on the way", "Kiste am Weg", [[Goods.Box, 5]]), buy_times: 1, reset: daily },
  {
    ...bundle(19010, limit, 0, "Chest of the day", "Truhe des Tages", [[Goods.Diamond, 20]]),
    buy_times: 1,
    reset: daily,
  },
  {
    ...bundle(19011, ofTheDay, 2, "Small pack", "Kleines Paket", [
      [Goods.Box, 80],
      [Goods.Diamond, 100],
    ]),
    buy_times: 1,
    mutually_exclusive: [19013],
  },
  {
    ...bundle(19012, ofTheDay, 3, "Larger pack", "Größeres Paket", [
      [Goods.Scroll, 15],
      [Goods.Diamond, 200],
    ]),
    buy_times: 1,
    mutually_exclusive: [19013],
  },
  {
    ...bundle(19013, ofTheDay, 4, "Both packs in one", "Beide Pakete in einem", [
      [Goods.Box, 80],
      [Goods.Scroll, 15],
      [Goods.Diamond, 300],
    ]),
    buy_times: 1,
    mutually_exclusive: [19011, 19012],
    extra_reward: [[Goods.Whistle, 10]] satisfies Amounts,
  },
].map(row => ("bundle_group" in row || row.type !== ofTheDay ? row : { ...row, bundle_group: 19011, reset: daily }))

const starterPacks = [
  bundle(10101, limit, 1, "Starter pack", "Startpaket", [
    [Goods.Diamond, 300],
    [Goods.Box, 60],
    [Goods.Scroll, 10],
  ]),
  bundle(10102, limit, 3, "Second starter pack", "Zweites Startpaket", [
    [Goods.Diamond, 500],
    [Goods.Box, 120],
    [Goods.Whistle, 15],
  ]),
  bundle(10103, limit, 5, "Third starter pack", "Drittes Startpaket", [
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

const bundles = [
  ...diamondPacks.map(([id, price, , en, de]) => bundle(id, gem, price, en, de)),
  ...voucherPacks.map(([id, price, , en, de]) => ({ ...bundle(id, cash, price, en, de), tab_id: 0 })),
  ...starterPacks,
  ...dailyGifts,
  ...unlocking,
  {
    ...bundle(303001, weekCard, 5, "Weekly card", "Wochenkarte", [[Goods.Diamond, 300]]),
    buy_times: 1,
    conditon: ["act_type", WEEK_CARD, [1, 9999]],
  },
  {
    ...bundle(303002, limit, 0, "Gift beside the card", "Gabe zur Karte", [[Goods.Box, 10]]),
    buy_times: 1,
    reset: weekly,
    conditon: ["act_type", WEEK_CARD, [1, 9999]],
  },

  {
    ...bundle(10401, limit, 10, "No more videos", "Keine Videos mehr", [[Goods.Diamond, 500]]),
    tab_id: gifts,
    show: 4,
    buy_times: 1,
    icon_name: 1,
  },
  {
    ...bundle(10604, limit, 0, "A good morning", "Einen guten Morgen", [
      [Goods.Box, 3],
      [Goods.Hourglass, 1],
    ]),
    buy_times: 1,
    reset: daily,
  },

  {
    ...bundle(10201, limit, 0, "Gift of the shop", "Geschenk des Ladens", [[Goods.Box, 5]]),
    tab_id: gifts,
    show: 1,
    buy_times: 1,
    reset: daily,
  },
  {
    ...bundle(10202, limit, 3, "Collector's parcel", "Paket für Sammler", [
      [Goods.Scroll, 20],
      [Goods.Whistle, 20],
      [Goods.Diamond, 200],
    ]),
    tab_id: gifts,
    show: 2,
    buy_times: 3,
    reset: weekly,
    icon_name: 1,
  },
  {
    ...bundle(10203, limit, 10, "Traveller's parcel", "Paket für Reisende", [
      [Goods.Box, 300],
      [Goods.Hourglass, 60],
      [Goods.Diamond, 800],
    ]),
    tab_id: gifts,
    show: 3,
    icon_name: 2,
  },

  {
    ...bundle(10301, limit, 0, "Morning paper", "Morgenzeitung", [[Goods.Hourglass, 2]]),
    tab_id: thisDay,
    show: 1,
    buy_times: 1,
    reset: daily,
  },
  {
    ...bundle(10302, limit, 1, "Keys of the day", "Schlüssel des Tages", [[Goods.MintKey, 5]]),
    tab_id: thisDay,
    show: 2,
    buy_times: 2,
    reset: daily,
  },
  {
    ...bundle(10303, limit, 2, "Boxes of the day", "Kisten des Tages", [
      [Goods.Box, 50],
      [Goods.Hourglass, 5],
    ]),
    tab_id: thisDay,
    show: 3,
    buy_times: 2,
    reset: daily,
  },
  {
    ...bundle(10311, limit, 0, "Sunday paper", "Sonntagszeitung", [[Goods.QuarryKey, 2]]),
    tab_id: thisWeek,
    show: 1,
    buy_times: 1,
    reset: weekly,
  },
  {
    ...bundle(10312, limit, 5, "Keys of the week", "Schlüssel der Woche", [[Goods.QuarryKey, 20]]),
    tab_id: thisWeek,
    show: 2,
    buy_times: 2,
    reset: weekly,
  },
  {
    ...bundle(10313, limit, 8, "Fights of the week", "Kämpfe der Woche", [
      [Goods.ArenaTicket, 30],
      [Goods.Diamond, 500],
    ]),
    tab_id: thisWeek,
    show: 3,
    buy_times: 2,
    reset: weekly,
  },

  ...[
    { ...bundle(2001, event, 0, "A pinch of luck", "Eine Prise Glück", [[Goods.Box, 15]]), buy_times: 1 },
    { ...bundle(12001, custom, 3, "Pick one", "Such dir eins aus"), buy_times: 3 },
    { ...bundle(12002, custom, 8, "Pick two", "Such dir zwei aus"), buy_times: 2 },
  ].map(row => ({ ...row, conditon: ["act_type", 2001, [1, 9999]] })),

  ...[
    bundle(10501, push, 2, "Boxes in passing", "Kisten im Vorbeigehen", [
      [Goods.Box, 80],
      [Goods.Diamond, 100],
    ]),
    bundle(10502, push, 5, "Scrolls in passing", "Schriftrollen im Vorbeigehen", [
      [Goods.Scroll, 40],
      [Goods.Diamond, 200],
    ]),
    bundle(10503, push, 10, "Whistles in passing", "Pfeifen im Vorbeigehen", [
      [Goods.Whistle, 80],
      [Goods.Diamond, 400],
    ]),
  ].map((row, i) => ({
    ...row,
    buy_times: 1,
    // The offers start with different functions and repeat weekly, so that they fall on different days.
    buy_condition: [1, [offers, mounts, farm][i]!],
    push_level: i + 1,
    push_continue: [6, 12, 18][i]! * HOUR,
    push_reset: 6,
    desc: { en: "Only while it passes by.", de: "Nur solange es vorbeikommt." },
  })),

  ...[
    {
      ...bundle(10511, limit, 2, "Boxes and scrolls", "Kisten und Rollen", [
        [Goods.Box, 80],
        [Goods.Scroll, 10],
      ]),
      pop_up: [mainTask, 61],
    },
    {
      ...bundle(10512, limit, 3, "Boxes and whistles", "Kisten und Pfeifen", [
        [Goods.Box, 100],
        [Goods.Whistle, 15],
      ]),
      pop_up: [chapter, 150],
    },
    {
      ...bundle(10513, limit, 5, "Hourglasses and diamonds", "Sanduhren und Diamanten", [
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

export default bundles.map(row => ({ ratio: ratioOf(row), ...row }))
