/*
 * Builds ten levels for each suit's skill; the cards in Fate_level.ts reach 9 at most.
 */
import { levels } from "../curve"
import { shareOf } from "../foundLooks"
import { artOf, suits } from "./cards"

const TOP = 10

export default suits.flatMap(({ id, attribute, value }) =>
  levels(TOP, level => shareOf(artOf(id), level, attribute, value * level, 8 * level)),
)
