import { levels } from "../curve"
import { shareOf } from "../foundLooks"
import { artOf, suits } from "./cards"

const TOP = 10

export default suits.flatMap(({ attribute, value }, i) =>
  levels(TOP, level => shareOf(artOf(i + 1), level, attribute, value * level, 8 * level)),
)
