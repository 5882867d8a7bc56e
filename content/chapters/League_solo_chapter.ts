/*
 * Builds one row for each life of each den boss. The link to the next life is `id + 1`, so
 * `livesOf` must return consecutive ids.
 */
import { Goods } from "../../build/generated/goods"
import { modelOf } from "./beasts"
import { denBeasts, livesOf } from "./bosses"

export default denBeasts.flatMap((boss, n) =>
  livesOf(boss).map((id, i) => ({
    id,
    index: n + 1,
    map: boss.map,
    part: 1,
    next_part: i + 1 < boss.lives ? id + 1 : 0,
    bossId: id,
    time: 60,
    bossModel: modelOf(boss.beast),
    reward: [[Goods.GuildToken, 50 * (n + 1)]],
    current_reward: [[Goods.GuildToken, 10]],
  })),
)
