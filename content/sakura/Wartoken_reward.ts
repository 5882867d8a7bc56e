import { passLevels } from "../passes/passLevels"

const [diamond, box, scroll, whetstone, oats] = [2, 1001, 1012, 1017, 1008]
const [wish, blossom, chest] = [1911, 1912, 20211]

export default passLevels(15, 10, 50, {
  free: [blossom, box, wish, scroll, oats],
  paid: [wish, blossom, whetstone, wish, diamond],
  second: [blossom, wish, chest, whetstone, chest],
})
