import { levels } from "../curve"
import { extraOf } from "../equipment/kinds"

/** What a piece can carry besides, as the hero for a week chooses it. */
const extras = [1004, 1016, 1017, 1023, 1008, 1012, 1037]
const FIRST = 4

export default levels(7, place => {
  const quality = FIRST + place - 1
  return extras.map((attribute, i) => ({
    id: 10 * quality + i,
    group_id: quality,
    attr_id: attribute,
    value: [extraOf(attribute, quality)],
  }))
}).flat()
