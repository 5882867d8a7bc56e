/*
 * Turns paid requests and ad rewards into random skills and pets. Both routes meet in `drawFrom`,
 * which picks the prizes, raises the pool's count, reports and then gives the goods. That count is
 * the sole stored state: `poolOf` works out a pool's level from it whenever it is needed, so the
 * level can't drift from the count.
 */
import type { PoolInfo } from "../../build/generated/messages"
import { TaskKind } from "../../content/tasks/kinds"
import { ADS_TYPE } from "../../src/config/contract/ads"
import { DrawPool } from "../../src/config/contract/draws"
import { GoodsType } from "../../src/config/contract/goods"
import { pickBy, pickOne } from "../chance"
import { type GoodsPair, give, payOrBuy, rewardsOf } from "../economy"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { Refusal, refuse } from "../refuse"
import { isSummonable } from "../summonable"

declare module "../Feature" {
  interface PlayerData {
    /** The number of draws by pool id. */
    draw: { counts: Record<number, number> }
  }
}

/** The goods type of the prizes by pool id. */
const typeOfPool: Readonly<Record<number, GoodsType>> = {
  [DrawPool.Skills]: GoodsType.Skill,
  [DrawPool.Pets]: GoodsType.Pet,
}

/** Drawing skills and pets. Pools level up with the number of draws. */
export default feature({
  name: "draw",
  fresh: () => ({ counts: {} }),

  counts: {
    [TaskKind.Summon]: player => Object.values(player.data("draw").counts).reduce((sum, count) => sum + count, 0),
  },

  adRewards: {
    // Ad draws go straight to `drawFrom`, without a price, but they raise the pool's count like
    // paid ones.
    [ADS_TYPE.AD_DRAW_PET]: (player, num) => drawFrom(player, DrawPool.Pets, num),
    [ADS_TYPE.AD_DRAW_SKILL]: (player, num) => drawFrom(player, DrawPool.Skills, num),
  },

  onEnter: sendPools,

  requests: {
    "draw.draw_info_c2s": sendPools,

    "draw.draw_card_c2s"(player, { pool_id, num }) {
      const { Card_pool_type } = player.world.tables
      // The number must match one of the pool's offers exactly, since the offer also holds the
      // price. An unknown pool ends in the same refusal.
      const option = Card_pool_type.getDataByKey(pool_id)?.treasure.find(([count]) => count === num)
      if (!option) refuse(player, Refusal.Invalid)
      else if (!payOrBuy(player, option[1])) refuse(player, Refusal.NotEnough)
      else drawFrom(player, pool_id, num)
    },
  },
})

/** Sends the result before the prizes, because the client compares it with what the player owns to mark new ones. */
function drawFrom(player: Player, pool: DrawPool, num: number): void {
  const { counts } = player.data("draw")
  // The whole batch is drawn before the count rises, so it uses one pool level. Ten draws from
  // count 95 all use the level for 95, even if the next one starts at 100.
  const prizes: GoodsPair[] = Array.from({ length: num }, () => [prizeOf(player, pool), 1])
  counts[pool] = (counts[pool] ?? 0) + num
  player.send("draw.draw_card_s2c", {
    pool_list: poolOf(player, pool),
    reward_list: rewardsOf(prizes),
  })
  give(player, prizes)
}

function prizeOf(player: Player, pool: DrawPool): number {
  const { world } = player
  const { Card_pool, Goods } = world.tables
  const { pool_lv } = poolOf(player, pool)
  // The weights of the pool's level decide the quality first. The number of goods of a quality
  // therefore doesn't change its chance.
  const [quality] = pickBy(Card_pool.getDataByKeys("type", pool, "level", pool_lv)!.group, ([, weight]) => weight)
  const choice = Goods.rows.filter(
    goods => goods.type === typeOfPool[pool] && goods.quality === quality && isSummonable(world, goods),
  )
  return pickOne(choice).id
}

function poolOf(player: Player, pool_id: number): PoolInfo {
  const count = player.data("draw").counts[pool_id] ?? 0
  const levels = player.world.tables.Card_pool.getDataListByKey(pool_id) ?? []
  // `num` is the count at which a level ends, and 0 means that it has no end. With ends 50, 200
  // and 0, count 49 is in the first row and count 50 in the second. This needs rows in rising
  // order. Beyond the last end the last row stays in force, and a pool without rows has level 1.
  const pool_lv = (levels.find(({ num }) => !num || num > count) ?? levels.at(-1))?.level ?? 1
  return { pool_id, pool_lv, count }
}

function sendPools(player: Player): void {
  const pools = player.world.tables.Card_pool_type.rows.map(({ id }) => poolOf(player, id))
  player.send("draw.draw_info_s2c", { pool_list: pools })
}
