/*
 * Lists the login rewards of ten days. The position sets both the day and the id, from 11901 on
 * day 1 to 11910 on day 10.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"

export default [
  [Goods.Box, 10],
  [Goods.Diamond, 50],
  [Goods.Scroll, 10],
  [Goods.Oats, 50],
  [Goods.CarnivalTicket, 3],
  [Goods.Whistle, 10],
  [Goods.Hourglass, 20],
  [Goods.Diamond, 150],
  [Goods.Whetstone, 100],
  [Goods.CarnivalTicket, 10],
].map((goods, i) => ({ id: 11901 + i, act_type: ActivityType.FrogLogin, group_id: 1, day: i + 1, reward: [goods] }))
