/*
 * Lists what the shop of the war sells and turns it into shop rows. Six goods are paid for with
 * war medals and two with holy shards. `rows` holds what differs between the goods, and the
 * mapping adds the shop type and the sort number.
 */
import { Goods } from "../../build/generated/goods"
import { MallType, Renewal } from "../../src/config/contract/malls"
import { type Both, both } from "../both"

const WAR = MallType.CrossWar

/** The goods in the shop of the war. */
const rows: { id: number; goods: number[]; price: number[]; name: Both; renewal?: Renewal; limit?: number }[] = [
  {
    id: 10001,
    goods: [Goods.Box, 10],
    price: [Goods.WarMedal, 30],
    name: ["Ten treasure boxes", "Zehn Schatzkisten"],
    renewal: Renewal.Daily,
    limit: 5,
  },
  {
    id: 10002,
    goods: [Goods.Hourglass, 3],
    price: [Goods.WarMedal, 25],
    name: ["Pocket hourglasses", "Taschensanduhren"],
    renewal: Renewal.Daily,
    limit: 5,
  },
  {
    id: 10003,
    goods: [Goods.Scroll, 2],
    price: [Goods.WarMedal, 60],
    name: ["Blank scrolls", "Leere Schriftrollen"],
    renewal: Renewal.Weekly,
    limit: 10,
  },
  {
    id: 10004,
    goods: [Goods.Whistle, 2],
    price: [Goods.WarMedal, 60],
    name: ["Friendly whistles", "Freundliche Pfeifen"],
    renewal: Renewal.Weekly,
    limit: 10,
  },
  {
    id: 10005,
    goods: [Goods.RelicShard, 50],
    price: [Goods.WarMedal, 80],
    name: ["Relic shards", "Reliktscherben"],
    renewal: Renewal.Weekly,
    limit: 10,
  },
  {
    id: 10006,
    goods: [Goods.WishRibbon, 1],
    price: [Goods.HolyShard, 12],
    name: ["Wish ribbon", "Wunschband"],
    renewal: Renewal.Weekly,
    limit: 3,
  },
  {
    id: 10007,
    goods: [Goods.Horseshoe, 1],
    price: [Goods.HolyShard, 20],
    name: ["Golden horseshoe", "Goldenes Hufeisen"],
    renewal: Renewal.Weekly,
    limit: 2,
  },
  { id: 10008, goods: [Goods.Gold, 200_000], price: [Goods.WarMedal, 20], name: ["Heap of gold", "Ein Haufen Gold"] },
]

/**
 * Goods without `renewal` and `limit` get `Renewal.Never` and -1, which here applies only to the
 * heap of gold. Defaults replace only undefined, so a limit of 0 would stay 0. `sort` follows the
 * position in `rows`, from 1 to 8, so moving an entry changes its place but not its id.
 */
export default rows.map(({ id, goods, price, name, renewal = Renewal.Never, limit = -1 }, i) => ({
  id,
  type: WAR,
  goods,
  price,
  name: both(name),
  refresh_way: renewal,
  limit,
  sort: i + 1,
}))
