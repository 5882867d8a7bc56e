/*
 * Lets a player break the golden eggs of one floor after another, with separate progress for each
 * activity. The place of the grand prize is rolled when an edition opens and again on every new
 * floor, while the contents of the other eggs are rolled as they are revealed. The player must
 * choose a grand prize before breaking eggs. Finding it reveals the rest of the floor, and an
 * entirely open floor lets the player move on. The number of paid eggs carries over between floors
 * and unlocks further rewards.
 */
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { ActivityType } from "../../src/config/contract/activities"
import type { Row } from "../../src/config/Tables"
import { openEdition, termOf } from "../activities"
import { between, pickBy } from "../chance"
import { amountOf, type GoodsPair, give, pay, reward, rewardsOf, summed, unpack } from "../economy"
import { type Editions, feature } from "../Feature"
import type { Player } from "../Player"
import { Refusal, refuse } from "../refuse"
import { refuseIfShut } from "../refuseIfShut"

declare module "../Feature" {
  interface PlayerData {
    /** By activity. */
    eggs: Editions<Tower>
  }
}

interface Tower {
  floor: number
  /** Contents of the opened eggs of this floor, by position. */
  open: Record<number, GoodsPair>
  /** Position of the grand prize. */
  best: number
  /** Id of the chosen grand prize. 0: not chosen yet. */
  choice: number
  /** Number of opened eggs on all floors, and the claimed rewards for that number. */
  total: number
  /**
   * Row ids of `Break_cumulative_times`; an id in here can't be claimed again.
   */
  paid: number[]
}

const types = [ActivityType.FrogEgg]

/** Floors with golden eggs. One egg of each floor contains the grand prize that the player has chosen. */
export default feature({
  name: "eggs",
  fresh: () => ({}),

  onEnter(player) {
    for (const type of types) if (openEdition(player.world, type)) sendInfo(player, type)
  },

  editions: {
    types,
    fresh: () => ({ floor: 1, open: {}, best: 1, choice: 0, total: 0, paid: [] }),
    onOpen(player, type) {
      // Has to come before the message, since it may reset the choice that the message contains.
      hide(player, type)
      sendInfo(player, type)
    },
  },

  claimRest(player, type) {
    if (!types.includes(type)) return []
    const rows = player.world.tables.Break_cumulative_times.rows
    // `claim` wraps its pair in an array and `flatMap` removes just that layer, so the pairs stay
    // whole. The goods are returned, not given here.
    const goods = rows.flatMap(({ id }) => claim(player, type, id) ?? [])
    if (goods.length) sendInfo(player, type)
    return goods
  },

  requests: {
    "act.act_break_gold_egg_info_c2s": (player, { act_type }) => sendInfo(player, act_type),

    "act.act_break_gold_egg_choose_c2s"(player, { act_type, goods_id }) {
      const choice = choicesOf(player, act_type).find(([gtid]) => gtid === goods_id)
      if (!choice) {
        refuse(player, Refusal.Invalid)
        return
      }
      // Only the id is kept. The amount is looked up again among the floor's choices when an egg
      // is broken.
      towerOf(player, act_type).choice = goods_id
      player.send("act.act_break_gold_egg_choose_s2c", { act_type, reward: rewardsOf([choice])[0] })
    },

    "act.act_break_gold_egg_break_c2s"(player, { act_type, pos }) {
      if (refuseIfShut(player, act_type)) return
      const tower = towerOf(player, act_type)
      const wish = choicesOf(player, act_type).find(([gtid]) => gtid === tower.choice)
      const left = placesOf(player, act_type).filter(place => !tower.open[place])
      // Position 0 means all remaining eggs at once, which needs a minimum floor. Any other
      // position must still be closed.
      const isAllowed = pos ? left.includes(pos) : tower.floor >= ConfigGlobal.one_click_break_gold_egg
      const [gtid = 0, count = 1] = of(ConfigGlobal.break_gold_egg_expend, act_type)
      if (!wish || !isAllowed || !left.length) {
        refuse(player, Refusal.Invalid)
        return
      }
      // The remaining eggs stay closed once the grand prize is found.
      const wanted = pos ? [pos] : left.slice(0, left.indexOf(tower.best) + 1 || undefined)
      // Breaks as many eggs as the player can afford: 7 items at 2 per egg are enough for 3 eggs.
      // Less than the price of one egg leaves the list empty.
      const struck = wanted.slice(0, Math.floor(amountOf(player, gtid) / count))
      if (!struck.length || !pay(player, [[gtid, count * struck.length]])) {
        refuse(player, Refusal.NotEnough)
        return
      }
      const isFound = struck.includes(tower.best)
      // Finding the grand prize also reveals the untouched eggs, which completes the floor. They
      // are neither paid for, counted nor given, so cost, total and goods below use `struck`
      // instead of `shown`.
      const shown = isFound ? [...struck, ...left.filter(place => !struck.includes(place))] : struck
      for (const place of shown) tower.open[place] = place === tower.best ? wish : contentOf(player, act_type)
      tower.total += struck.length
      const goods = unpack(player, summed(struck.map(place => tower.open[place]!)))
      const [bonus = 0, more = 0] = of(ConfigGlobal.mount_draw_reward, act_type)
      // The bonus is given per broken egg, but it isn't part of the reward in the message.
      give(player, [...goods, [bonus, more * struck.length]])
      player.send("act.act_break_gold_egg_break_s2c", {
        act_type,
        pos,
        total: tower.total,
        is_big: isFound ? tower.best : 0,
        pos_rewards: eggsOf(tower, shown),
        reward: rewardsOf(goods),
        cost_num: struck.length,
      })
    },

    "act.act_break_gold_egg_next_c2s"(player, { act_type }) {
      const tower = towerOf(player, act_type)
      if (placesOf(player, act_type).some(place => !tower.open[place])) {
        refuse(player, Refusal.Invalid)
        return
      }
      // The floor must rise before `hide` runs, because `hide` reads it to count the places, look
      // for a treasure and check the choice.
      tower.floor++
      tower.open = {}
      hide(player, act_type)
      sendInfo(player, act_type)
    },

    "act.act_gold_egg_count_reward_c2s"(player, { act_type, reward_id }) {
      const goods = claim(player, act_type, reward_id)
      if (!goods) {
        refuse(player, Refusal.Invalid)
        return
      }
      // Reads `paid` after the claim, so the list already includes the new id.
      player.send("act.act_gold_egg_count_reward_s2c", { act_type, sum_rewards: towerOf(player, act_type).paid })
      reward(player, goods)
    },
  },
})

/**
 * Without an entry for the activity the result is empty, and the callers' destructuring defaults
 * apply.
 */
function of(pairs: readonly (readonly [number, readonly number[]])[], type: ActivityType): readonly number[] {
  return pairs.find(([other]) => other === type)?.[1] ?? []
}

function towerOf(player: Player, type: ActivityType): Tower {
  return player.edition("eggs", type)
}

/** Claims the reward for a number of opened eggs. Returns its goods, or undefined if it can't be claimed. */
function claim(player: Player, type: ActivityType, id: number): readonly GoodsPair[] | undefined {
  const { total, paid } = towerOf(player, type)
  const row = player.world.tables.Break_cumulative_times.getDataByKey(id)
  // An unknown id ends here too, because the type of a missing row is undefined.
  if (row?.type !== type || total < row.cumulative_times || paid.includes(id)) return undefined
  // Marks the reward as claimed before anything is given, so the caller has to hand over the
  // returned goods.
  paid.push(id)
  return [row.reward]
}

/**
 * Hides the grand prize. A choice that isn't available on this floor is reset. On floors with a treasure, players choose
 * again, so that they don't miss it.
 */
function hide(player: Player, type: ActivityType): void {
  const tower = towerOf(player, type)
  tower.best = between(1, placesOf(player, type).length)
  const treasures = player.world.tables.Break_big_prize_preview.rows
  const hasTreasure = treasures.some(row => row.type === type && row.level[0] === tower.floor)
  if (hasTreasure || !choicesOf(player, type).some(([gtid]) => gtid === tower.choice)) tower.choice = 0
}

/** Returns the rows of the current floor. Floors above the table's last one repeat it. */
function onFloor<T extends { type: ActivityType; group_id: number; layers: number }>(
  player: Player,
  type: ActivityType,
  rows: readonly T[] = [],
): T[] {
  const group = termOf(player.world, type)?.group_id
  const own = rows.filter(row => row.type === type && row.group_id === group)
  const { floor } = towerOf(player, type)
  // If the table ends at floor 10, floor 12 uses the rows of floor 10. This relies on the last row
  // of the group belonging to its highest floor.
  const last = own.some(({ layers }) => layers === floor) ? floor : own.at(-1)?.layers
  return own.filter(({ layers }) => layers === last)
}

function placesOf(player: Player, type: ActivityType): number[] {
  const [floor] = onFloor(player, type, player.world.tables.Break_gold_egg_layers.rows)
  // Places count from 1, which leaves 0 free for the request to break all eggs.
  return Array.from({ length: floor?.num ?? 0 }, (_, i) => i + 1)
}

/** The first row of a floor is its grand prize. */
function prizesOf(player: Player, type: ActivityType): Row<"Break_gold_egg_weight">[] {
  return onFloor(player, type, player.world.tables.Break_gold_egg_weight.rows)
}

function choicesOf(player: Player, type: ActivityType): GoodsPair[] {
  const [first] = prizesOf(player, type)
  // The player can choose the prize of the first row or one of its replacements.
  return first ? [first.reward, ...first.reward_replace.map(([, goods]) => goods)] : []
}

function contentOf(player: Player, type: ActivityType): GoodsPair {
  // Leaves out the first row, so that the grand prize never comes from an ordinary egg.
  return pickBy(prizesOf(player, type).slice(1), ({ weight }) => weight).reward
}

function eggsOf({ open }: Tower, places: readonly number[]) {
  return places.map(pos => ({ pos, goods_id: open[pos]?.[0] ?? 0, goods_num: open[pos]?.[1] ?? 0 }))
}

function sendInfo(player: Player, act_type: ActivityType): void {
  // The place of the grand prize isn't sent. Without a valid choice, `choose_goods` is undefined.
  const tower = towerOf(player, act_type)
  const choices = choicesOf(player, act_type)
  player.send("act.act_break_gold_egg_info_s2c", {
    act_type,
    ceng: tower.floor,
    pos_rewards: eggsOf(tower, Object.keys(tower.open).map(Number)),
    choose_list: rewardsOf(choices),
    choose_goods: rewardsOf(choices.filter(([gtid]) => gtid === tower.choice))[0],
    total: tower.total,
    sum_rewards: tower.paid,
  })
}
