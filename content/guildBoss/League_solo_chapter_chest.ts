import { Goods } from "../../build/generated/goods"
import { levels } from "../curve"

/** By guild level: the number of chests that a member can claim in a day, and their contents. */
export default levels(15, level => ({
  guild_level: level,
  normal_chest_limit: 2 + Math.ceil(level / 2),
  rare_chest_limit: 1 + Math.floor(level / 3),
  normal_chest_reward: [
    [Goods.GuildToken, 20 + 5 * level],
    [Goods.Box, 3],
  ],
  rare_chest_reward: [
    [Goods.GuildToken, 60 + 15 * level],
    [Goods.Diamond, 20 + 2 * level],
  ],
}))
