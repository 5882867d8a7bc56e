/*
 * Turns a compact price list into shop rows whose prices are in parking coins. The name of each
 * row is looked up by item id in three goods tables that are merged into one list, and `sort`
 * follows the order of the array.
 */
import { Goods } from "../../build/generated/goods"
import { MallType, Renewal } from "../../src/config/contract/malls"
import things from "../goods/Goods.json"
import mounts from "../mounts/Goods"
import materials from "./Goods.json"

/**
 * `find` takes the first match, so an id that occurs in two tables gets its name from the earlier
 * one.
 */
const goods = [...things, ...mounts, ...materials]
const STORE = MallType.Parking
const daily = Renewal.Daily
const weekly = Renewal.Weekly
// Values of `goods_type`, which selects the group in the shop
const mount = 6
const hero = 7
const yard = 8

/** Goods for the coins that parked mounts earn. */
const rows: {
  id: number
  group: number
  goods: [gtid: number, count: number]
  /**
   * Passed on as it is, without multiplying by `count`.
   */
  price: number
  limit: number
  renewal: Renewal
}[] = [
  { id: 11001, group: mount, goods: [Goods.MountBook, 1], price: 500, limit: 100, renewal: daily },
  { id: 11002, group: mount, goods: [Goods.Horseshoe, 2], price: 800, limit: 5, renewal: daily },
  { id: 11003, group: mount, goods: [Goods.Oats, 5], price: 600, limit: 5, renewal: daily },
  { id: 11004, group: mount, goods: [27101, 1], price: 9000, limit: 1, renewal: weekly },
  { id: 11005, group: hero, goods: [Goods.StableLantern, 1], price: 900, limit: 3, renewal: daily },
  { id: 11006, group: hero, goods: [Goods.Feather, 5], price: 700, limit: 5, renewal: daily },
  { id: 11007, group: hero, goods: [Goods.Box, 10], price: 400, limit: 5, renewal: daily },
  { id: 11008, group: yard, goods: [Goods.Brick, 1], price: 700, limit: 10, renewal: weekly },
  { id: 11009, group: yard, goods: [Goods.Straw, 1], price: 700, limit: 10, renewal: weekly },
  { id: 11010, group: yard, goods: [Goods.FenceBoard, 1], price: 700, limit: 10, renewal: weekly },
  { id: 11011, group: yard, goods: [Goods.LampFlame, 1], price: 700, limit: 10, renewal: weekly },
]

/**
 * An item id that is in none of the merged tables makes `find` return undefined, and reading
 * `name` then throws while the module loads. Row 11002 becomes 2 horseshoes for 800 coins with
 * `sort` 2.
 */
export default rows.map(({ id, group, goods: [gtid, count], price, limit, renewal }, i) => ({
  id,
  type: STORE,
  goods_type: group,
  goods: [gtid, count],
  price: [Goods.ParkingCoin, price],
  refresh_way: renewal,
  limit,
  sort: i + 1,
  name: goods.find(({ id }) => id === gtid)!.name,
}))
