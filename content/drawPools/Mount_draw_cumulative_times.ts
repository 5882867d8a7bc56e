import { drawSteps } from "../activities/drawPrizes"
import { pools, TICKET } from "./pools"

const [diamond, box] = [2, 1001]

export default pools.flatMap(({ type, food }) =>
  drawSteps(type, 1, [
    [5, box, 10],
    [10, food, 30],
    [20, diamond, 200],
    [40, TICKET, 5],
    [70, food, 150],
    [100, diamond, 1000],
  ]),
)
