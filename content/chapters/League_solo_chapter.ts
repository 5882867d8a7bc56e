import { modelOf } from "./beasts"
import { denBeasts, STAGES, stagesOf } from "./bosses"

export default denBeasts.flatMap((boss, n) =>
  stagesOf(boss).map((id, i) => ({
    ...{ id, index: n + 1, map: boss.map, part: 1, next_part: i + 1 < STAGES ? id + 1 : 0, bossId: id, time: 60 },
    bossModel: modelOf(boss.beast),
    reward: [[7001, 50 * (i + 1)]],
    current_reward: [[7001, 20]],
  })),
)
