import { Goods } from "../../build/generated/goods"
import type { ActivityType } from "../../src/config/contract/activities"
import { rankPrizes } from "../activities/rankPrizes"
import { races } from "./races"

/** The first and the last rank, and the number of medals and diamonds. */
const places = [
  [1, 1, 300, 1000],
  [2, 2, 220, 700],
  [3, 3, 180, 500],
  [4, 10, 120, 300],
  [11, 50, 60, 150],
  [51, 100, 30, 50],
] as const

const prizes = (type: ActivityType, share: number, goods: number) =>
  rankPrizes(
    type,
    1,
    places.map(([from, to, medals, diamonds]) => [
      from,
      to,
      [
        [Goods.RaceMedal, medals * share],
        [Goods.Diamond, diamonds * share],
        [goods, (medals * share) / 10],
      ],
    ]),
  )

/** Leaders of guilds get twice the rewards of members. */
export default races.flatMap(({ type, goods, isOfGuilds }) => {
  const rows = prizes(type, 1, goods)
  if (!isOfGuilds) return rows
  const leaders = prizes(type, 2, goods)
  return rows.map((row, i) => ({ ...row, rank_reward_spec: leaders[i]!.rank_reward }))
})
