import { passLevels } from "../passes/passLevels"

const [diamond, box, scroll, oats] = [2, 1001, 1012, 1008]
const [ticket, clip, pencils] = [1034, 1035, 40004]

export default passLevels(5, 10, 50, {
  free: [clip, scroll, ticket, box, oats],
  paid: [ticket, clip, pencils, ticket, diamond],
})
