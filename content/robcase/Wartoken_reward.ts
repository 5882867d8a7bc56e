import { passLevels } from "../passes/passLevels"

const [diamond, box, scroll, whistle, oats, whetstone] = [2, 1001, 1012, 1013, 1008, 1017]
const [sweet, light] = [1154, 1155]

export default passLevels(31, 10, 50, {
  free: [sweet, whistle, light, box, scroll],
  paid: [light, sweet, oats, light, diamond],
  second: [diamond, whetstone, light, sweet, scroll],
})
