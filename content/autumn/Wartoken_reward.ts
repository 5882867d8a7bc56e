import { passLevels } from "../passes/passLevels"

const [diamond, box, scroll, whistle, whetstone] = [2, 1001, 1012, 1013, 1017]
const [ticket, cake] = [1040, 1041]

export default passLevels(6, 10, 50, {
  free: [cake, box, ticket, scroll, whistle],
  paid: [ticket, cake, whetstone, ticket, diamond],
})
