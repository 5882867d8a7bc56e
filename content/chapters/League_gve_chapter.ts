import { levels } from "../curve"
import { modelOf } from "./beasts"
import { guildPrey, livesOf } from "./bosses"

/** The rewards grow up to this level. */
const BEST_PAID = 20

/** The ids are boss levels. The boss changes every three levels. */
export default levels(3 * guildPrey.length, id => {
  const boss = guildPrey[Math.floor((id - 1) / 3)]!
  const paid = Math.min(id, BEST_PAID)
  return {
    id,
    index: 1,
    level: id,
    map: boss.map,
    time: 180,
    bossID: livesOf(boss)[(id - 1) % 3],
    bossModel: modelOf(boss.beast),
    reward_enroll: [[7001, 50]],
    reward_participate: [[7001, 100 + 10 * paid]],
    reward_defeat: [[7001, 200 + 20 * paid]],
    family_exp_basic: [[8, 150 + 10 * paid]],
    family_exp_defeat: [[8, 250 + 25 * paid]],
  }
})
