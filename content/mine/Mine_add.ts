import { Goods } from "../../build/generated/goods"

/** The amount of ore per block by depth. */
export default [0, 50, 150, 400, 1000, 2500, 6000, 12000].map((from, i, starts) => ({
  id: i + 1,
  range: [from, starts[i + 1] ?? from],
  template: [[Goods.Ore, 2 + i * 2]],
}))
