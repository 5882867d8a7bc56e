import { eventGoods } from "../activities/eventGoods"
import { pools, TICKET } from "./pools"

const [gold, diamond] = [1, 2]

export default pools.flatMap(({ type, food }) =>
  eventGoods(type, 1, type * 100 + 1, [
    [TICKET, 1, diamond, 80, 30],
    [food, 10, diamond, 50, 20],
    [food, 5, gold, 20_000, 10],
  ]),
)
