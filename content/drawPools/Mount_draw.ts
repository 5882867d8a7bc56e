import { drawPrizes } from "../activities/drawPrizes"
import { pools, prizesOf } from "./pools"

const FATE = 17
const [dragon, tower, leaf] = [30505, 30503, 10703]

/** After ten draws, players can choose the grand prize of the fate pool. */
const choice = {
  reward_replace: [dragon, tower, leaf].map((gtid, i) => [i + 1, [gtid, 1]]),
  replace_unlock: 10,
  ext: [dragon, tower, leaf].map(() => [0, 1.6, [[0, 0]], 0]),
}

export default pools.flatMap(pool =>
  drawPrizes(pool.type, 1, prizesOf(pool)).map((row, i) =>
    i ? row : { ...row, scale: pool.scale ?? 1.6, ...(pool.type === FATE && choice) },
  ),
)
