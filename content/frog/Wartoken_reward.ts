import { passLevels } from "../passes/passLevels"

const [diamond, box, scroll, whistle, feather] = [2, 1001, 1012, 1013, 1084]
const [fly, lily] = [1145, 1149]

export default passLevels(30, 10, 50, {
  free: [lily, scroll, fly, box, whistle],
  paid: [fly, lily, feather, fly, diamond],
  second: [lily, fly, whistle, lily, fly],
})
