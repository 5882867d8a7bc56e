import { levels } from "../curve"

const MOST = 20
/** What each talent strengthens, of 10000 for each level. */
const talents = [
  { id: 1, attribute: 3001, each: 60 },
  { id: 2, attribute: 3002, each: 90 },
  { id: 3, attribute: 1005, each: 80 },
]

export default talents.flatMap(({ id, attribute, each }) =>
  levels(MOST + 1, number => ({
    id,
    level: number - 1,
    value_plus: [[attribute, each * (number - 1)]],
    power: 8 * (number - 1),
  })),
)

/** All talents together. */
export const MOST_TALENTS = talents.length * MOST
