import { passLevels } from "../passes/passLevels"

const [diamond, box, whistle, oats] = [2, 1001, 1013, 1008]
const [ticket, marble] = [1055, 1056]

export default passLevels(8, 10, 50, {
  free: [marble, whistle, ticket, box, oats],
  paid: [ticket, marble, oats, ticket, diamond],
})
