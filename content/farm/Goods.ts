/*
 * Builds the item rows for the farm: timber, seeds, fertilizers and crops. Each entry in things
 * holds what is particular to one item, and the export adds the fields that all rows share. The
 * crops tie in with Farm_greens.ts, which rewards a harvest with items of the same ids: the 60
 * fruits of 6011 come to 60 SunOil, as the effect here gives 1 for each.
 */
import { Goods } from "../../build/generated/goods"
import { FarmGoods } from "../../src/config/contract/farm"
import { type Both, both } from "../both"

interface Thing {
  /**
   * Supplies take it from FarmGoods. The numbers of the crops have to equal those in
   * Farm_greens.ts.
   */
  id: number
  quality: number
  icon: string
  name: Both
  desc: Both
  /** Fertilizer: the seconds that a unit saves. Crops: the item that a fruit gives, and its amount. */
  effect?: number[]
}

/**
 * The seconds in a minute. 60 * minutes is 3600, the hour that the text of the rich fertilizer
 * promises, so the text and the number have to change together.
 */
const minutes = 60

/**
 * Timber and seeds leave out effect, so their rows lack that key. In the fertilizers, the seconds
 * come second, after a 0.
 */
const things: Thing[] = [
  {
    id: FarmGoods.Timber,
    quality: 3,
    icon: "planks",
    name: ["Timber", "Bauholz"],
    desc: [
      "Neighbours pay for vegetables with it. Farm houses are built of it.",
      "Damit bezahlen Nachbarn Gemüse. Aus ihm wird auf dem Bauernhof gebaut.",
    ],
  },
  {
    id: FarmGoods.Seed,
    quality: 2,
    icon: "plant-seed",
    name: ["Found seeds", "Fundsamen"],
    desc: ["The wind brings new ones every while.", "Der Wind bringt immer wieder neue."],
  },
  {
    id: FarmGoods.BoughtSeed,
    quality: 3,
    icon: "seedling",
    name: ["Fine seeds", "Feine Samen"],
    desc: ["From the shop. Better things grow from them.", "Aus dem Laden. Aus ihnen wächst Besseres."],
  },
  {
    id: FarmGoods.RareSeed,
    quality: 5,
    icon: "sprout",
    name: ["Golden seeds", "Goldsamen"],
    desc: ["Nobody knows who first folded them.", "Niemand weiß, wer sie zuerst gefaltet hat."],
  },
  {
    id: FarmGoods.BoughtFertilizer,
    quality: 4,
    icon: "honey-jar",
    name: ["Rich fertilizer", "Guter Dünger"],
    desc: ["Plants grow an hour in a moment.", "Pflanzen wachsen in einem Augenblick eine Stunde."],
    effect: [0, 60 * minutes],
  },
  {
    id: FarmGoods.Fertilizer,
    quality: 2,
    icon: "fertilizer-bag",
    name: ["Fertilizer", "Dünger"],
    desc: [
      "Plants grow ten minutes in a moment. More of it ripens on the heap.",
      "Pflanzen wachsen in einem Augenblick zehn Minuten. Auf dem Haufen reift neuer.",
    ],
    effect: [0, 10 * minutes],
  },
  {
    id: FarmGoods.HelpFertilizer,
    quality: 3,
    icon: "watering-can",
    name: ["Watering can", "Gießkanne"],
    desc: [
      "For the fields of friends. It fills up again by itself.",
      "Für die Felder von Freunden. Sie füllt sich von selbst wieder.",
    ],
    effect: [0, 15 * minutes],
  },
  {
    id: 6011,
    quality: 2,
    icon: "cabbage",
    name: ["Paper cabbage", "Papierkohl"],
    desc: ["Leaf upon leaf, and every leaf is blank.", "Blatt um Blatt, und jedes ist unbeschrieben."],
    effect: [Goods.SunOil, 1],
  },
  {
    id: 6012,
    quality: 4,
    icon: "aubergine",
    name: ["Ink aubergine", "Tintenaubergine"],
    desc: ["Stains the fingers, and is worth it.", "Färbt die Finger, und das ist sie wert."],
    effect: [Goods.SunOil, 1],
  },
  {
    id: 6013,
    quality: 5,
    icon: "pumpkin-lantern",
    name: ["Lantern gourd", "Laternenkürbis"],
    desc: ["Glows from inside when it is ripe.", "Leuchtet von innen, wenn er reif ist."],
    effect: [Goods.SunOil, 1],
  },
]

/**
 * name and desc are taken out because they are still pairs. The rest passes through as it is, so a
 * new field in Thing reaches the rows without a change here.
 */
export default things.map(({ name, desc, ...thing }) => ({
  ...thing,
  type: 1,
  icon_group: "icon_item",
  name: both(name),
  desc: both(desc),
}))
