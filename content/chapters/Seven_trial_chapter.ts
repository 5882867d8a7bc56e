/*
 * Builds one row for each life of each trial boss, linked by consecutive ids. The diamonds depend
 * on the boss and not on the life: 20 for the first, 30 for the third.
 */
import { Goods } from "../../build/generated/goods"
import { modelOf } from "./beasts"
import { livesOf, trialBeasts } from "./bosses"

export default trialBeasts.flatMap((boss, n) =>
  livesOf(boss).map((id, i) => ({
    id,
    index: n + 1,
    map: boss.map,
    part: 1,
    next_part: i + 1 < boss.lives ? id + 1 : 0,
    bossId: id,
    time: 60,
    bossModel: modelOf(boss.beast),
    reward: [
      [Goods.Diamond, 20 + 5 * n],
      [Goods.Scroll, 2],
    ],
    // For each stage of the boss.
    current_reward: [[Goods.Box, 2]],
  })),
)
