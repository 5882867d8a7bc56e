/*
 * Defines the two weddings that are sold as bundles, with their goods and the fields the shop
 * needs. The prices and rewards are written by hand, while the product ids are derived from the
 * bundle id.
 */
import { Goods } from "../../build/generated/goods"
import { GiftType } from "../../src/config/contract/bundles"

/**
 * Each reward entry is a pair of goods and amount.
 */
const weddings = [
  {
    id: 20302,
    price: 5,
    name: { en: "Garden wedding", de: "Hochzeit im Garten" },
    reward: [
      [Goods.RingSilver, 60],
      [Goods.PaperRose, 30],
      [Goods.TitleHappilyFolded, 1],
      [Goods.WeddingRocket, 10],
    ],
  },
  {
    id: 20303,
    price: 15,
    name: { en: "Lantern wedding", de: "Hochzeit der Laternen" },
    reward: [
      [Goods.RingSilver, 160],
      [Goods.PaperRose, 60],
      [Goods.TitleHappilyFolded, 1],
      [Goods.WeddingRocket, 30],
      [Goods.Diamond, 900],
      [Goods.Scroll, 30],
      [Goods.Whistle, 30],
      [Goods.WishRibbon, 5],
    ],
  },
]

/**
 * `cost_level` repeats the price. Bundle 20302 gets `paper.bundle.20302` as its `pid`, and the
 * other stores add a suffix to it.
 */
export default weddings.map(row => ({
  ...row,
  type: GiftType.Wedding,
  cost_level: row.price,
  pid: `paper.bundle.${row.id}`,
  ios_pid: `paper.bundle.${row.id}.ios`,
  hw_pid: `paper.bundle.${row.id}.hw`,
  galaxy_pid: `paper.bundle.${row.id}.galaxy`,
  cata_pid: `paper.bundle.${row.id}.cata`,
  online: 1,
}))
