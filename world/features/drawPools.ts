/*
 * Runs event draws in which prizes can be limited, guaranteed at a certain draw or exchanged for
 * an alternative. A request pays, calls `draw` once per prize and then sends the new state. `draw`
 * reads and changes the `Pool` of the activity's edition, and the claims and choices work on that
 * same record. The prize and step rows are filtered by the group of the activity's current term,
 * so another term can bring other prizes without a change here.
 */
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import type { ActivityType } from "../../src/config/contract/activities"
import { Draws } from "../../src/config/contract/draws"
import type { Row } from "../../src/config/Tables"
import { openEdition, termOf } from "../activities"
import { pickBy, pickOne } from "../chance"
import { type GoodsPair, give, pay, reward, rewardsOf, summed, unpack } from "../economy"
import { type Editions, feature } from "../Feature"
import type { Player } from "../Player"
import { pairsOf } from "../pairs"
import { Refusal, refuse } from "../refuse"
import { refuseIfShut } from "../refuseIfShut"
import type { World } from "../World"
import { isSpareLook } from "./looks"

declare module "../Feature" {
  interface PlayerData {
    /** By activity type. */
    drawPools: Editions<Pool>
  }
}

interface Pool {
  /** The number of draws. */
  count: number
  /** The number of draws since the last of the best prizes. */
  since: number
  /** Row ids of the claimed rewards for the number of draws. */
  paid: number[]
  /** How often each limited prize was won, by row id. */
  won: Record<number, number>
  /** The chosen alternatives of prizes, by row id. */
  choices: Record<number, number>
}

/** One of the best prizes is guaranteed within this number of draws. */
const GUARANTEE = 90
/**
 * The price list decides which activities belong to this feature.
 */
const types = ConfigGlobal.mount_draw_expend.map(([type]) => type)
/** The number of winners in the ticker. */
const LUCKY = 6

/** The draw pools and wheels of events. */
export default feature({
  name: "drawPools",
  fresh: () => ({}),
  editions: {
    types,
    // Spare looks are sorted out once, when the record is created. Looks that the player gets
    // later don't change it.
    fresh: (player, type) => ({ count: 0, since: 0, paid: [], ...withoutSpareLooks(player, type) }),
    onOpen(player, type) {
      if (prizesOf(player.world, type).length) sendInfo(player, type)
    },
  },

  onEnter(player) {
    for (const type of types)
      if (openEdition(player.world, type) && prizesOf(player.world, type).length) sendInfo(player, type)
  },

  // Claims the steps that were reached but not collected, and returns their goods without giving
  // them. `claimStep` yields undefined for the other steps, which become empty lists here.
  claimRest(player, type) {
    if (!types.includes(type)) return []
    const goods = stepsOf(player.world, type).flatMap(({ id }) => claimStep(player, type, id) ?? [])
    if (goods.length) sendInfo(player, type)
    return goods
  },

  requests: {
    "act.act_mount_carnival_info_c2s": (player, { act_type }) => sendInfo(player, act_type),

    "act.act_mount_carnival_draw_c2s"(player, { act_type, type }) {
      if (refuseIfShut(player, act_type)) return
      // Any value other than `Draws.Ten` means a single draw.
      const times = type === Draws.Ten ? 10 : 1
      const cost = of(ConfigGlobal.mount_draw_expend, act_type)
      const bonus = of(ConfigGlobal.mount_draw_reward, act_type)
      if (!cost || !prizesOf(player.world, act_type).length) {
        refuse(player, Refusal.Invalid)
        return
      }
      // The price is taken before the first draw, because `draw` changes the counters at once and
      // nothing here rolls them back.
      if (!pay(player, [[cost[0], cost[1] * times]])) {
        refuse(player, Refusal.NotEnough)
        return
      }
      // The draws run one after the other on the same pool. A limited prize can thus run out
      // within a batch, and the guarantee can fall due in the middle of it.
      const prizes = Array.from({ length: times }, () => draw(player, act_type))
      // Alternatives are resolved after the last draw, with the final count. If a choice unlocks
      // at 50 and ten draws start at 45, the count is 55 by now and the choice applies to the
      // whole batch.
      const goods = unpack(player, summed(prizes.map(prize => goodsOf(player, prize))))
      // The bonus is given along with the prizes, but the `reward_list` below names the prizes
      // alone.
      give(player, bonus ? [...goods, [bonus[0], bonus[1] * times]] : goods)
      const drop_id_list = prizes.map(({ id }) => id)
      player.send("act.act_mount_carnival_draw_s2c", { act_type, type, drop_id_list, reward_list: rewardsOf(goods) })
      sendInfo(player, act_type)
    },

    "act.act_mount_carnival_count_reward_c2s"(player, { act_type, id }) {
      const goods = claimStep(player, act_type, id)
      if (!goods) {
        refuse(player, Refusal.Invalid)
        return
      }
      player.send("act.act_mount_carnival_count_reward_s2c", { act_type, id })
      reward(player, goods)
    },

    "act.act_mount_carnival_choose_c2s"(player, { act_type, drop_id, choose }) {
      const prize = prizesOf(player.world, act_type).find(({ id }) => id === drop_id)
      // `choiceOf` returns 0 while the choice is locked, so this also refuses a choice that comes
      // too early.
      if (prize?.reward_replace.some(([choice]) => choice === choose) && choiceOf(player, prize)) {
        poolOf(player, act_type).choices[drop_id] = choose
        sendInfo(player, act_type)
      } else refuse(player, Refusal.Invalid)
    },
  },
})

type Prize = Row<"Mount_draw">

function of<T>(pairs: readonly (readonly [number, T])[], type: number): T | undefined {
  return pairs.find(([other]) => other === type)?.[1]
}

/**
 * Keeps the rows of this activity that belong to its current term. Without a term the group is
 * undefined and matches no numeric `group_id`, so the result is empty.
 */
function ofRound<T extends { type: number; group_id: number }>(
  world: World,
  rows: readonly T[] = [],
  type: ActivityType,
): T[] {
  const group = termOf(world, type)?.group_id
  return rows.filter(row => row.type === type && row.group_id === group)
}

function prizesOf(world: World, type: ActivityType): Prize[] {
  return ofRound(world, world.tables.Mount_draw.rows, type)
}

/** Returns the rewards for a number of draws. */
function stepsOf(world: World, type: ActivityType): Row<"Mount_draw_cumulative_times">[] {
  return ofRound(world, world.tables.Mount_draw_cumulative_times.rows, type)
}

/** Claims the reward for a number of draws. Returns its goods, or undefined if it can't be claimed. */
function claimStep(player: Player, type: ActivityType, id: number): GoodsPair[] | undefined {
  const { count, paid } = poolOf(player, type)
  const row = stepsOf(player.world, type).find(other => other.id === id)
  // Refuses an id of another round, a number of draws not reached yet and a second claim.
  if (!row || count < row.cumulative_times || paid.includes(id)) return undefined
  // Marks the step as paid before the caller hands out the goods, so a repeated request finds it
  // claimed.
  paid.push(id)
  return [row.reward]
}

function poolOf(player: Player, type: number): Pool {
  return player.edition("drawPools", type)
}

/** Replaces the looks that a player already has by their first useful alternative. Without one they count as won. */
function withoutSpareLooks(player: Player, type: ActivityType): Pick<Pool, "won" | "choices"> {
  const first: Pick<Pool, "won" | "choices"> = { won: {}, choices: {} }
  for (const { id, num, reward, reward_replace } of prizesOf(player.world, type)) {
    if (!isSpareLook(player, reward[0] ?? 0)) continue
    // An alternative is a pair of its choice number and its goods. The first one whose goods
    // aren't a spare look is taken.
    const other = reward_replace.find(([, [gtid = 0]]) => !isSpareLook(player, gtid))
    // The choice is stored right away, but `choiceOf` ignores it until the prize's
    // `replace_unlock` is reached.
    if (other) first.choices[id] = other[0]
    else first.won[id] = num
  }
  return first
}

function isBest({ is_jackpot, goods_type, quality }: Prize): boolean {
  return is_jackpot > 0 || goods_type > 0 || quality === 5
}

/** Whether a prize isn't limited, or not used up yet. */
function isLeft({ id, num }: Prize, { won }: Pool): boolean {
  // With a limit of 2, the prize is left after one win and gone after two.
  return !num || (won[id] ?? 0) < num
}

function draw(player: Player, type: number): Prize {
  const pool = poolOf(player, type)
  const prizes = prizesOf(player.world, type).filter(prize => isLeft(prize, pool))
  pool.count++
  pool.since++
  // `guaranteed` is compared with the count that includes this draw, so 30 means exactly the 30th
  // draw. It comes before the general guarantee and the weights, unless the prize is used up.
  const guaranteedPrize = prizes.find(({ guaranteed }) => guaranteed === pool.count)
  // `since` already includes this draw, so after 89 draws without a best prize the 90th picks
  // among the best. If none of them is left, the list is empty and the draw falls back to the
  // remaining prizes.
  const best = pool.since >= GUARANTEE ? prizes.filter(isBest) : []
  const prize = guaranteedPrize ?? pickBy(best.length ? best : prizes, ({ weight }) => weight)
  // Any best prize restarts the guarantee, also one that came by luck.
  if (isBest(prize)) pool.since = 0
  if (prize.num) pool.won[prize.id] = (pool.won[prize.id] ?? 0) + 1
  return prize
}

function goodsOf(player: Player, prize: Prize): GoodsPair {
  const choice = choiceOf(player, prize)
  // A locked choice is 0. It matches no alternative numbered from 1, which leaves the usual
  // reward.
  return prize.reward_replace.find(([option]) => option === choice)?.[1] ?? prize.reward
}

/** The chosen alternative of a prize. 0: the choice is locked. Once it is unlocked, the first one is chosen. */
function choiceOf(player: Player, { id, type, replace_unlock }: Prize): number {
  const { count, choices } = poolOf(player, type)
  // With `replace_unlock` 20, count 19 gives 0. From count 20 on it is the stored choice, or 1 if
  // there is none.
  return count < replace_unlock ? 0 : (choices[id] ?? 1)
}

function sendInfo(player: Player, act_type: ActivityType): void {
  const { world } = player
  const pool = poolOf(player, act_type)
  const prizes = prizesOf(world, act_type)
  const best = prizes.filter(isBest)
  // Guaranteed prizes whose draw is still to come. Those already passed or used up would give a
  // wrong countdown.
  const guaranteed = prizes.filter(prize => prize.guaranteed > pool.count && isLeft(prize, pool))
  const drawsTo = (prize: Prize) => prize.guaranteed - pool.count
  // The ticker pairs random best prizes with random bots, so its entries are no record of real
  // wins. `remain_draw` is the nearest sure best prize: with `since` 20 the general guarantee is
  // 70 draws away, but a best prize guaranteed at draw 30 is 5 away at count 25.
  player.send("act.act_mount_carnival_info_s2c", {
    act_type,
    count: pool.count,
    count_reward_list: pool.paid,
    choose_list: prizes
      .filter(({ reward_replace }) => reward_replace.length)
      .map(prize => ({ k: prize.id, list: [0, choiceOf(player, prize)] })),
    guaranteed_list: guaranteed.map(prize => ({ k: prize.id, v: drawsTo(prize) })),
    lucky_list: best.length
      ? Array.from({ length: LUCKY }, () => ({
          k: pickOne(best).reward[0] ?? 0,
          s: pickOne(world.people.bots).saved.name,
        }))
      : [],
    remain_draw: Math.min(GUARANTEE - pool.since, ...guaranteed.filter(isBest).map(drawsTo)),
    get_drop: pairsOf(pool.won),
  })
}
