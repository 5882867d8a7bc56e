import { BY_CHANCE, groupOf, main, others, qualities, SLOTS, worth } from "./gems"

/** Random values of an attribute lie between those of the plainest and the best gem. */
const span = (attribute: number) => [4 * worth(attribute), 8 * worth(attribute) * qualities.at(-1)!]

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
  color: span(attribute),
})

export default qualities.flatMap(quality => [
  ...SLOTS.flatMap(slot =>
    main[slot - 1]!.map(attribute => {
      const value = worth(attribute) * quality
      return row(quality, slot, attribute, [value, value], [value, value])
    }),
  ),
  ...others.map(attribute => {
    const value = worth(attribute) * quality
    return row(quality, BY_CHANCE, attribute, [4 * value, 6 * value], [value, 2 * value])
  }),
])
