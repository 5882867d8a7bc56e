import { levels } from "../curve"
import { extraOf } from "../equipment/kinds"

/** Ids of the extra attributes from which the player chooses when a piece is rebuilt. */
const extras = [1004, 1016, 1017, 1023, 1008, 1012, 1037]
/** The lowest quality that has extra attributes. */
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
