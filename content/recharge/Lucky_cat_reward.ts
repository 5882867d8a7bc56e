import { ActivityType } from "../../src/config/contract/activities"

const SPINS = 5

/**
 * The share of the price that a spin returns, and its chance in the first spin, both in units of 0.01 %. With each spin,
 * 1 % of the chance moves from the first slot to the last.
 */
const slots = [
  [2000, 2400],
  [10000, 900],
  [3000, 2300],
  [20000, 300],
  [5000, 2000],
  [15000, 500],
  [8000, 1500],
  [30000, 100],
] as const

export default Array.from({ length: SPINS }, (_, spin) =>
  slots.map(([per, weight], i) => ({
    id: 6900 + 10 * (spin + 1) + i,
    act_type: ActivityType.LuckyCat,
    activity_group: 1,
    time: spin + 1,
    per,
    weight: weight + (i === 0 ? -100 : i === slots.length - 1 ? 100 : 0) * spin,
    icon_picture: per >= 15000 ? "crown-coin" : per >= 8000 ? "coins-pile" : "coins",
    per_picture: `per_${per / 100}`,
  })),
).flat()
