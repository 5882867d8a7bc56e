import { ActivityType } from "../../src/config/contract/activities"
import { drawPrizes } from "../activities/drawPrizes"
import { pools, prizesOf } from "./pools"

// Goods ids of the grand prizes
const DRAGON = 30505
const TOWER = 30503
const LEAF = 10703

/** The positions of the grand prize's effect in the large display and in the first slot. */
const pos = [
  [0, 0],
  [0, -24],
]

/** The same for the leaf, whose effect is centred on its origin. */
const leafPos = [
  [0, 70],
  [0, 0],
]

/** After ten draws, players can choose the grand prize of the fate pool. */
const choice = {
  reward_replace: [DRAGON, TOWER, LEAF].map((gtid, i) => [i + 1, [gtid, 1]]),
  replace_unlock: 10,
  ext: [pos, pos, leafPos].map(places => [0, 1.6, places, 0]),
}

export default pools.flatMap(pool =>
  drawPrizes(pool.type, 1, prizesOf(pool)).map((row, i) => ({
    ...row,
    // The chances of this pool are listed without tiers.
    ...(pool.type === ActivityType.Artifact && { quality: 0 }),
    ...(!i && { pos, scale: pool.scale ?? 1.6, ...(pool.type === ActivityType.Fate && choice) }),
  })),
)
