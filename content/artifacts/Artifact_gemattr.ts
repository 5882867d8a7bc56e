import { GEM_SLOTS } from "../../src/config/contract/gems"
import { groupOf, main, others, qualities, RANDOM, worth } from "./gems"

/** The range of a random attribute, from the lowest value of the lowest quality to a high one of the best quality. */
const range = (attribute: number) => [4 * worth(attribute), 8 * worth(attribute) * qualities.at(-1)!]

const row = (
  quality: number,
  slot: number,
  attribute: number,
  initial: readonly number[],
  upgrade: readonly number[],
) => ({
  id: 10000 * groupOf(quality, slot) + attribute,
  group_id: groupOf(quality, slot),
  attr_id: attribute,
  pro: 100,
  initial_value: initial,
  upgrade_value: upgrade,
  color: range(attribute),
})

export default qualities.flatMap(quality => [
  ...GEM_SLOTS.flatMap(slot =>
    main[slot - 1]!.map(attribute => {
      const value = worth(attribute) * quality
      return row(quality, slot, attribute, [value, value], [value, value])
    }),
  ),
  ...others.map(attribute => {
    const value = worth(attribute) * quality
    return row(quality, RANDOM, attribute, [4 * value, 6 * value], [value, 2 * value])
  }),
])
