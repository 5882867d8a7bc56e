/*
 * Builds the table of ads that players watch for rewards, one row for each entry of `ads`. The
 * entries state only what differs from the defaults, and the export at the end fills in the rest
 * and derives the ad ids for each shop from the entry's key. Amounts made with `MINUTE` are times
 * in seconds, not goods.
 */
import { Goods } from "../../build/generated/goods"
import { MINUTE } from "../../src/base/seconds"
import { type Both, both } from "../both"

/**
 * In `amount` the increase comes first, then the first reward, then the maximum: [1, 20, 60]
 * starts at 20 and ends at 60. Ads without `goods` get 0 as their goods id in the row, so their
 * feature has to give the reward.
 */
interface Ad {
  /** The name in lists of bundles. */
  name?: Both
  /** The reward, if the feature of the ad gives no reward of its own. */
  goods?: number
  /** The amount of the first reward, the increase with each watched ad, and the maximum. */
  amount: [step: number, first: number, most: number]
  /** The daily limit. */
  times?: number
  /** Seconds between two ads. */
  cd?: number
  /**
   * Goes into `desc` as it is: `%s` stays in the row as the place for the amount. Texts without
   * it, as for ads 20, 22 and 25, name no amount. Both languages need the same choice.
   */
  text: Both
  /** Picture, title, description and button of the question before the ad. */
  banner?: [picture: string, title: Both, about: Both, watch: Both]
}

/**
 * The button text that all banners share. It has to stand above `draws` and `ads`, which read it
 * while the module loads.
 */
const watch: Both = ["Watch", "Ansehen"]
/**
 * Shared by ads 7 and 8, which both give free draws with the same growth. A change here shows in
 * both questions.
 */
const draws: Ad["banner"] = [
  "robot-grab",
  ["A video for a few draws", "Ziehungen für ein Video"],
  [
    "The more videos you watch, the more draws each brings.",
    "Je mehr Videos du ansiehst, desto mehr Ziehungen bringt jedes.",
  ],
  watch,
]
/**
 * No increase, and the first amount equals the maximum, so each video gives exactly one.
 */
const once: Ad["amount"] = [0, 1, 1]

/** By the ids of `ADS_TYPE`. */
const ads: Record<number, Ad> = {
  1: {
    goods: Goods.Pickaxe,
    amount: [0.5, 5, 15],
    text: ["%s pickaxes", "%s Spitzhacken"],
    times: 5,
    banner: [
      "war-pick",
      ["A video for pickaxes", "Spitzhacken für ein Video"],
      [
        "The more videos you watch, the more pickaxes each brings.",
        "Je mehr Videos du ansiehst, desto mehr Spitzhacken bringt jedes.",
      ],
      watch,
    ],
  },
  2: {
    goods: Goods.Drill,
    amount: once,
    text: ["%s drill", "%s Bohrer"],
    banner: [
      "ancient-screw",
      ["A video for a drill", "Ein Bohrer für ein Video"],
      ["It digs straight down through everything.", "Er gräbt sich geradewegs durch alles nach unten."],
      watch,
    ],
  },
  3: {
    goods: Goods.PaperBomb,
    amount: once,
    text: ["%s paper bomb", "%s Papierbombe"],
    banner: [
      "paper-bomb",
      ["A video for a bomb", "Eine Bombe für ein Video"],
      ["It breaks a block and everything around it.", "Sie zerstört einen Block und alles ringsum."],
      watch,
    ],
  },
  4: { amount: [0, 120 * MINUTE, 120 * MINUTE], text: ["%s minutes of rest", "%s Minuten Rast"] },
  5: { amount: [0, 30 * MINUTE, 30 * MINUTE], text: ["%s min. faster", "%s Min. schneller"], times: 5 },
  6: { amount: [0, 30 * MINUTE, 30 * MINUTE], text: ["%s min. faster", "%s Min. schneller"], times: 5 },
  7: { amount: [0.2, 5, 15], text: ["Draw %s for free", "%s Ziehungen gratis"], banner: draws },
  8: { amount: [0.2, 5, 15], text: ["Draw %s for free", "%s Ziehungen gratis"], banner: draws },
  9: { goods: Goods.QuarryKey, amount: once, text: ["%s key", "%s Schlüssel"] },
  10: { goods: Goods.MintKey, amount: once, text: ["%s key", "%s Schlüssel"] },
  11: { goods: Goods.Knot, amount: once, text: ["%s knot", "%s Knoten"] },
  12: { goods: Goods.Diamond, amount: [0, 20, 20], text: ["%s diamonds", "%s Diamanten"] },
  13: { amount: once, text: ["%s spin", "%s Drehung"], times: 5 },
  14: { goods: Goods.Diamond, amount: [1, 20, 60], text: ["%s diamonds", "%s Diamanten"], times: 5, cd: 8 * MINUTE },
  15: { goods: 101, amount: [0, 10, 10], text: ["%s seeds", "%s Samen"] },
  16: { goods: 112, amount: [0, 10, 10], text: ["%s fertilizer", "%s Dünger"] },
  17: { amount: [0, 30 * MINUTE, 30 * MINUTE], text: ["%s min. faster", "%s Min. schneller"], times: 5 },
  18: { goods: Goods.DenKey, amount: once, text: ["%s key", "%s Schlüssel"] },
  19: { goods: Goods.Rope, amount: once, text: ["%s rope", "%s Seil"] },
  20: { amount: [0, 30 * MINUTE, 30 * MINUTE], text: ["Double speed", "Doppeltes Tempo"], times: 5 },
  22: { amount: once, text: ["The next milestone", "Der nächste Meilenstein"] },
  23: {
    name: ["A gift for a thinker", "Ein Geschenk zum Nachdenken"],
    goods: Goods.Idea,
    amount: [0, 10, 10],
    text: ["%s ideas", "%s Geistesblitze"],
  },
  24: { goods: Goods.Box, amount: [0, 20, 20], text: ["%s boxes", "%s Kisten"] },
  25: {
    amount: once,
    text: ["Digs by itself", "Gräbt von selbst"],
    banner: [
      "mining",
      ["Let the mine dig by itself", "Lass die Mine von selbst graben"],
      ["Straight down, until the pickaxes are gone.", "Geradewegs nach unten, bis die Spitzhacken weg sind."],
      watch,
    ],
  },
  27: {
    name: ["A gift for the hungry", "Ein Geschenk für Hungrige"],
    goods: Goods.Bone,
    amount: [0, 20, 20],
    text: ["%s bones", "%s Knochen"],
  },
  28: { goods: Goods.Box, amount: [0, 20, 20], text: ["%s boxes", "%s Kisten"] },
}

/**
 * The keys of `ads` arrive as strings, so `id` is turned back into a number, while the ad ids use
 * the string: key 2 gives `ad-2` and `ad-2-ios`. Defaults apply only to absent fields, so ad 2
 * gets three views a day and no pause. The banner is split: its first item, the picture, goes to
 * `ad_banner`, and title, description and button follow in that order in `ad_banner_desc`. The
 * cast is needed because `slice` forgets which items of the tuple are pairs. Without a banner the
 * list is empty.
 */
export default Object.entries(ads).map(
  ([
    id,
    {
      name = ["", ""] as Both,
      goods = 0,
      amount,
      text: [en, de],
      times = 3,
      cd = 0,
      banner,
    },
  ]) => ({
    id: Number(id),
    name: both(name),
    reward: [0, goods, amount],
    times,
    cd,
    desc: { en, de },
    ad_id: `ad-${id}`,
    ios_ad_id: `ad-${id}-ios`,
    hw_ad_id: `ad-${id}-hw`,
    sa_ad_id: `ad-${id}-galaxy`,
    ad_banner: banner?.[0] ?? "",
    ad_banner_desc: banner?.slice(1).map(text => both(text as Both)) ?? [],
  }),
)
