import { cards } from "../privileges/cards"
import diamondPacks from "./diamondPacks"
import voucherPacks from "./voucherPacks"

const [limit, gem, push, cash, privilege, fund, pass] = [4, 3, 5, 8, 6, 9, 10]
const [daily, weekly] = [1, 2]
const [diamond, box, hourglass, mintKey, quarryKey, arenaTicket, scroll, whistle] = [
  2, 1001, 1002, 1003, 1004, 1006, 1012, 1013,
]
const [gifts, thisDay, thisWeek] = [1, 2, 3]
const [level, mainTask, chapter] = [1, 2, 3]
const HOUR = 3600

type Goods = [gtid: number, count: number][]

/** What all bundles have; all else is told where it is. */
const bundle = (id: number, type: number, price: number, en: string, de: string, reward: Goods = []) => ({
  id,
  type,
  price,
  cost_level: price,
  pid: `paper.bundle.${id}`,
  ios_pid: `paper.bundle.${id}.ios`,
  hw_pid: `paper.bundle.${id}.hw`,
  galaxy_pid: `paper.bundle.${id}.galaxy`,
  cata_pid: `paper.bundle.${id}.cata`,
  name: { en, de },
  reward,
  online: 1,
})

/** What unlocks something; goods are only a thanks. */
const unlocking = [
  ...cards.map(({ bundle: id, price, name: [en, de] }) => ({
    ...bundle(id, privilege, price, en, de, [[diamond, price * 60]]),
    buy_times: 1,
  })),
  ...[
    bundle(20101, fund, 10, "Growth fund: gold", "Wachstumsfonds: Gold"),
    bundle(20102, fund, 5, "Growth fund: silver", "Wachstumsfonds: Silber"),
    bundle(20103, fund, 10, "Box fund: gold", "Kistenfonds: Gold"),
    bundle(20104, fund, 5, "Box fund: silver", "Kistenfonds: Silber"),
  ].map(row => ({ ...row, buy_times: 1 })),
  bundle(20201, pass, 5, "Road pass: silver", "Wegepass: Silber", [[diamond, 100]]),
  bundle(20202, pass, 10, "Road pass: gold", "Wegepass: Gold", [[diamond, 200]]),
]

const firstGifts = [
  bundle(10101, limit, 1, "First sword", "Erstes Schwert", [
    [diamond, 300],
    [box, 60],
    [scroll, 10],
  ]),
  bundle(10102, limit, 3, "First crown", "Erste Krone", [
    [diamond, 500],
    [box, 120],
    [whistle, 15],
  ]),
  bundle(10103, limit, 5, "First mask", "Erste Maske", [
    [diamond, 900],
    [box, 200],
    [scroll, 30],
  ]),
].map((row, i, all) => ({
  ...row,
  bundle_group: 10101,
  pre_id: i ? 0 : 1,
  next_id: all[i + 1]?.id ?? 0,
  buy_times: 1,
  conditon: ["open_day", 1, 7],
  show: i === 1 ? 2 : 1,
  ratio: 0.8,
  gem_value: [0, 2400, 0][i],
  ...(!i && { pop_up: [level, 6] }),
  desc: { en: "Three gifts wait one behind the other.", de: "Drei Geschenke warten hintereinander." },
}))

export default [
  ...diamondPacks.map(([id, price, , en, de]) => bundle(id, gem, price, en, de)),
  ...voucherPacks.map(([id, price, , en, de]) => ({ ...bundle(id, cash, price, en, de), tab_id: 0 })),
  ...firstGifts,
  ...unlocking,

  {
    ...bundle(10401, limit, 10, "No more films", "Keine Filme mehr", [[diamond, 500]]),
    ...{ tab_id: gifts, show: 4, buy_times: 1, ratio: 5, icon_name: "1" },
  },
  {
    ...bundle(10604, limit, 0, "A good morning", "Einen guten Morgen", [
      [box, 3],
      [hourglass, 1],
    ]),
    buy_times: 1,
    reset: daily,
  },

  {
    ...bundle(10201, limit, 0, "Gift of the counter", "Geschenk vom Tresen", [[box, 5]]),
    ...{ tab_id: gifts, show: 1, buy_times: 1, reset: daily },
  },
  {
    ...bundle(10202, limit, 3, "Collector's parcel", "Paket für Sammler", [
      [scroll, 20],
      [whistle, 20],
      [diamond, 200],
    ]),
    ...{ tab_id: gifts, show: 2, buy_times: 3, reset: weekly, ratio: 3, icon_name: "1" },
  },
  {
    ...bundle(10203, limit, 10, "Traveller's parcel", "Paket für Reisende", [
      [box, 300],
      [hourglass, 60],
      [diamond, 800],
    ]),
    ...{ tab_id: gifts, show: 3, ratio: 2.5, icon_name: "2" },
  },

  {
    ...bundle(10301, limit, 0, "Morning paper", "Morgenzeitung", [[hourglass, 2]]),
    ...{ tab_id: thisDay, show: 1, buy_times: 1, reset: daily },
  },
  {
    ...bundle(10302, limit, 1, "Keys of the day", "Schlüssel des Tages", [[mintKey, 5]]),
    ...{ tab_id: thisDay, show: 2, buy_times: 2, reset: daily, ratio: 2 },
  },
  {
    ...bundle(10303, limit, 2, "Boxes of the day", "Kisten des Tages", [
      [box, 50],
      [hourglass, 5],
    ]),
    ...{ tab_id: thisDay, show: 3, buy_times: 2, reset: daily, ratio: 2 },
  },
  {
    ...bundle(10311, limit, 0, "Sunday paper", "Sonntagszeitung", [[quarryKey, 2]]),
    ...{ tab_id: thisWeek, show: 1, buy_times: 1, reset: weekly },
  },
  {
    ...bundle(10312, limit, 5, "Keys of the week", "Schlüssel der Woche", [[quarryKey, 20]]),
    ...{ tab_id: thisWeek, show: 2, buy_times: 2, reset: weekly, ratio: 3 },
  },
  {
    ...bundle(10313, limit, 8, "Fights of the week", "Kämpfe der Woche", [
      [arenaTicket, 30],
      [diamond, 500],
    ]),
    ...{ tab_id: thisWeek, show: 3, buy_times: 2, reset: weekly, ratio: 3 },
  },

  ...[
    bundle(10501, push, 2, "Boxes in passing", "Kisten im Vorbeigehen", [
      [box, 80],
      [diamond, 100],
    ]),
    bundle(10502, push, 5, "Scrolls in passing", "Schriftrollen im Vorbeigehen", [
      [scroll, 40],
      [diamond, 200],
    ]),
    bundle(10503, push, 10, "Whistles in passing", "Pfeifen im Vorbeigehen", [
      [whistle, 80],
      [diamond, 400],
    ]),
  ].map((row, i) => ({
    ...row,
    buy_times: 1,
    buy_condition: [1, 8],
    push_level: i + 1,
    push_continue: [6, 12, 24][i]! * HOUR,
    push_reset: [2, 4, 7][i],
    ratio: 4,
    desc: { en: "Only while it passes by.", de: "Nur solange es vorbeikommt." },
  })),

  ...[
    {
      ...bundle(10511, limit, 2, "Ten levels", "Zehn Stufen", [
        [box, 80],
        [scroll, 10],
      ]),
      pop_up: [level, 10],
    },
    {
      ...bundle(10512, limit, 3, "Well done", "Gut gemacht", [
        [box, 100],
        [whistle, 15],
      ]),
      pop_up: [mainTask, 30],
    },
    {
      ...bundle(10513, limit, 5, "Boss beaten", "Boss besiegt", [
        [hourglass, 60],
        [diamond, 400],
      ]),
      pop_up: [chapter, 20],
    },
  ].map(row => ({ ...row, buy_times: 1, ratio: 3, icon_name: "2" })),
]
