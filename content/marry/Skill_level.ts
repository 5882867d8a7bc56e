import { levels } from "../curve"
import { shareOf } from "../foundLooks"

export default levels(6, level => shareOf(7790, level, 1039, 80 + 40 * level, 60 * level))
