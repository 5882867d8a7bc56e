/*
 * Builds the rows of the farm shop, whose prices are all in diamonds.
 */
import { Goods } from "../../build/generated/goods"
import { FARM_SUPPLIES, MallType, Renewal } from "../../src/config/contract/malls"
import { type Both, both } from "../both"

/** The goods of the farm shop. The price of golden seeds rises with each purchase. */
const packs: { id: number; goods: number[]; price: number; name: Both; icon: string; dearer?: number[] }[] = [
  { id: 4001, goods: [102, 5], price: 40, name: ["Bag of fine seeds", "Beutel feiner Samen"], icon: "seedling" },
  { id: 4002, goods: [102, 20], price: 140, name: ["Sack of fine seeds", "Sack feiner Samen"], icon: "swap-bag" },
  {
    id: 4003,
    goods: [103, 1],
    price: 60,
    name: ["Golden seed", "Goldsame"],
    icon: "sprout",
    dearer: [0, 10, 20, 30, 40],
  },
  { id: 4004, goods: [111, 2], price: 50, name: ["Rich fertilizer", "Guter Dünger"], icon: "honey-jar" },
]

/**
 * Only golden seeds bring steps for add_price; the others get an empty list. sort follows the
 * position in packs, so moving a pack changes its sort but not its id. The sack is cheaper per
 * seed than the bag: 140 / 20 is 7, and 40 / 5 is 8.
 */
export default packs.map(({ id, goods, price, name, icon, dearer = [] }, i) => ({
  id,
  type: MallType.Farm,
  goods,
  price: [Goods.Diamond, price],
  icon,
  name: both(name),
  goods_type: FARM_SUPPLIES,
  refresh_way: Renewal.Daily,
  limit: -1,
  add_price: dearer,
  sort: i + 1,
}))
