import { Goods } from "../../build/generated/goods"
import { levels } from "../curve"

/** By number of members on the grounds. More members find more boxes. */
export default levels(30, members => ({
  member_num: members,
  turn: 3,
  chest_num: Math.min(4 + Math.floor(members / 3), 12),
  chest_pick_num: 2 + Math.floor(members / 5),
  pick_limit: 6,
  reward: [
    [Goods.GuildToken, 40],
    [Goods.Box, 3],
  ],
}))
