import { Goods } from "../../build/generated/goods"
import { MallType, Renewal } from "../../src/config/contract/malls"
import things from "../goods/Goods.json"
import mounts from "../mounts/Goods"
import materials from "./Goods.json"

const goods = [...things, ...mounts, ...materials]
const STORE = MallType.Parking
const daily = Renewal.Daily
const weekly = Renewal.Weekly
// Values of `goods_type`, which selects the group in the shop
const mount = 6
const hero = 7
const yard = 8

/** Goods for the coins that parked mounts earn. */
const rows: [group: number, gtid: number, count: number, price: number, limit: number, renewal: number][] = [
  [mount, Goods.MountBook, 1, 500, 100, daily],
  [mount, Goods.Horseshoe, 2, 800, 5, daily],
  [mount, Goods.Oats, 5, 600, 5, daily],
  [mount, 27101, 1, 9000, 1, weekly],
  [hero, Goods.StableLantern, 1, 900, 3, daily],
  [hero, Goods.Feather, 5, 700, 5, daily],
  [hero, Goods.Box, 10, 400, 5, daily],
  [yard, Goods.Brick, 1, 700, 10, weekly],
  [yard, Goods.Straw, 1, 700, 10, weekly],
  [yard, Goods.FenceBoard, 1, 700, 10, weekly],
  [yard, Goods.LampFlame, 1, 700, 10, weekly],
]

export default rows.map(([group, gtid, count, price, limit, renewal], i) => ({
  id: 1000 * STORE + i + 1,
  type: STORE,
  goods_type: group,
  goods: [gtid, count],
  price: [Goods.ParkingCoin, price],
  refresh_way: renewal,
  limit,
  sort: i + 1,
  name: goods.find(({ id }) => id === gtid)!.name,
}))
