import { levels } from "../curve"

const [diamond, box, hourglass, scroll, whistle] = [2, 1001, 1002, 1012, 1013]
const extras = [box, scroll, hourglass, whistle, box, scroll, whistle]

export default levels(7, day => ({
  id: day,
  act_group: 1,
  day,
  reward: [
    [diamond, day === 7 ? 500 : 120],
    [extras[day - 1]!, 15],
  ],
}))
