import { passLevels } from "../passes/passLevels"

const [diamond, box, scroll, whistle, oats, whetstone] = [2, 1001, 1012, 1013, 1008, 1017]
const [rose, bouquet] = [1118, 1119]

export default passLevels(19, 12, 40, {
  free: [box, scroll, rose, whistle, oats],
  paid: [oats, whetstone, bouquet, scroll, diamond],
  second: [rose, box, whistle, oats, scroll],
})
