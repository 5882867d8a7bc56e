import { Goods } from "../../build/generated/goods"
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
    reward_enroll: [[Goods.GuildToken, 50]],
    reward_participate: [[Goods.GuildToken, 100 + 10 * paid]],
    reward_defeat: [[Goods.GuildToken, 200 + 20 * paid]],
    family_exp_basic: [[Goods.GuildExperience, 150 + 10 * paid]],
    family_exp_defeat: [[Goods.GuildExperience, 250 + 25 * paid]],
  }
})
