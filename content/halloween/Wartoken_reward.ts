import { passLevels } from "../passes/passLevels"

const [diamond, box, scroll, whistle, whetstone] = [2, 1001, 1012, 1013, 1017]
const [candle, sweet] = [1058, 1059]

export default passLevels(11, 10, 50, {
  free: [sweet, whetstone, candle, box, scroll],
  paid: [candle, sweet, whistle, candle, diamond],
})
