/*
 * Builds one row for each pair of a quality from 4 to 10 and an extra attribute.
 */
import { levels } from "../curve"
import { extraOf, extras } from "../equipment/kinds"

/** The lowest quality that has extra attributes. */
const FIRST = 4

export default levels(7, place => {
  const quality = FIRST + place - 1
  // Ids stay unique for at most ten extras: an eleventh at quality 4 would get 10 * 4 + 10 = 50,
  // the first id of quality 5.
  return extras.map((attribute, i) => ({
    id: 10 * quality + i,
    group_id: quality,
    attr_id: attribute,
    value: [extraOf(attribute, quality)],
  }))
}).flat()
