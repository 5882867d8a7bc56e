/*
 * Turns the price steps into reward rows, with the goods after the price collected in `reward`.
 */
import { Goods } from "../../build/generated/goods"

const steps: readonly (readonly [id: number, price: number, ...goods: (readonly [gtid: number, count: number])[]])[] = [
  [200201, 1, [Goods.Diamond, 50], [Goods.Box, 20]],
  [200202, 5, [Goods.Diamond, 150], [Goods.Scroll, 10]],
  [200203, 15, [Goods.Diamond, 250], [Goods.Whistle, 20]],
  [200204, 30, [Goods.Diamond, 400], [Goods.Oats, 100], [Goods.CarnivalTicket, 3]],
  [200205, 60, [Goods.Diamond, 800], [Goods.Whetstone, 100], [Goods.CarnivalTicket, 5]],
  [200206, 100, [Goods.Diamond, 1500], [Goods.Whetstone, 200], [Goods.CarnivalTicket, 10]],
]

/**
 * `order` is the position in `steps`, so the rows there must stay sorted by price. The limit is in
 * hundredths: a price of 5 becomes 500.
 */
export default steps.map(([id, price, ...reward], i) => ({
  id,
  act_group: 1,
  order: i + 1,
  limit: price * 100,
  reward,
}))
