import type { Messages } from "../../build/generated/messages"
import { update } from "../../src/base/update"
import { ActivityType } from "../../src/config/contract/activities"
import { PillowScore } from "../../src/config/contract/eventGames"
import { RungState } from "../../src/config/contract/tracks"
import type { Row } from "../../src/config/Tables"
import { lastEdition, termOf } from "../activities"
import { type GoodsPair, give, pay, rewardsOf, unpack } from "../economy"
import { type Editions, feature } from "../Feature"
import type { Player } from "../Player"
import { Refusal, refuse } from "../refuse"
import { refuseIfShut } from "../refuseIfShut"
import type { World } from "../World"

declare module "../Feature" {
  interface PlayerData {
    /** The number of thrown pillows, and the goals of the claimed rewards. */
    pillows: Editions<{ times: number; paid: Record<PillowScore, number[]> }>
  }
}

/** The boss of the pillow fight, which all players of the realm share. */
interface Boss {
  round: number
  level: number
  hp: number
  /** The time up to which the pillows of bots have been counted, in seconds. */
  seen: number
}

/** The number of pillows, or of cleared levels, that each reward needs. */
const goals: Readonly<Record<PillowScore, readonly number[]>> = {
  [PillowScore.Own]: [5, 20, 50, 100, 200, 350],
  [PillowScore.Realm]: [1, 2, 4, 6, 8, 10],
}
/** A bot throws a pillow each time this many seconds have passed. */
const BOT_INTERVAL = 8

/** The pillow fight of the pyjama party: one boss for the whole realm, which gets stronger with each level. */
export default feature({
  name: "pillows",
  fresh: () => ({}),
  editions: {
    types: [ActivityType.SlumberFight],
    fresh: () => ({ times: 0, paid: { [PillowScore.Own]: [], [PillowScore.Realm]: [] } }),
    onOpen: sendInfo,
  },

  onEnter: sendInfo,
  onNewDay: sendInfo,

  console: {
    /** "pillows 30" sets the hit points of the boss to 30. */
    pillows({ world }, [hp]) {
      bossOf(world).hp = Number(hp)
    },
  },

  /** Players who threw no pillow get no rewards of the realm either. */
  claimRest(player, type) {
    if (type !== ActivityType.SlumberFight || !recordOf(player).times) return []
    const goods = [PillowScore.Own, PillowScore.Realm].flatMap(track =>
      goals[track].flatMap(id => claim(player, track, id) ?? []),
    )
    if (goods.length) sendInfo(player)
    return goods
  },

  requests: {
    "act.act_pillow_info_c2s"(player) {
      if (rowOf(player.world)) player.send("act.act_pillow_info_s2c", stateFor(player))
      else refuse(player, Refusal.Invalid)
    },

    "act.act_pillow_throw_c2s"(player, { times }) {
      if (refuseIfShut(player, ActivityType.SlumberFight)) return
      const { world } = player
      const row = rowOf(world)
      if (!row || (times !== 1 && times !== 10)) {
        refuse(player, Refusal.Invalid)
        return
      }
      const [gtid = 0, count = 0] = row.expend
      if (!pay(player, [[gtid, count * times]])) {
        refuse(player, Refusal.NotEnough)
        return
      }
      recordOf(player).times += times
      strike(world, bossOf(world), times * row.attack)
      player.send("act.act_pillow_throw_s2c", stateFor(player))
    },

    "act.act_pillow_take_c2s"(player, { type, id }) {
      const goods = claim(player, type === PillowScore.Own ? PillowScore.Own : PillowScore.Realm, id)
      if (!goods) {
        refuse(player, Refusal.Invalid)
        return
      }
      const loot = unpack(player, goods)
      give(player, loot)
      player.send("act.act_pillow_take_s2c", { reward_list: rewardsOf(loot) })
    },
  },
})

function rowOf(world: World): Row<"Activity_boss"> | undefined {
  const group = termOf(world, ActivityType.SlumberFight)?.group_id
  return world.tables.Activity_boss.rows.find(row => row.type === ActivityType.SlumberFight && row.group_id === group)
}

function healthAt(world: World, level: number): number {
  const rows = world.tables.Activity_boss_level.rows
  const own = rows.filter(({ boss_id }) => boss_id === rowOf(world)?.boss_id)
  return (own.find(row => row.level === level) ?? own.at(-1))?.boss_hp ?? 1
}

/** Returns the boss after all pillows that bots have thrown until now. */
function bossOf(world: World): Boss {
  const { round = 0, open = 0, show = 0 } = lastEdition(world, ActivityType.SlumberFight) ?? {}
  const boss = world.store.shared<Boss>("pillows", () => ({ round: 0, level: 0, hp: 0, seen: 0 }))
  if (round && boss.round !== round) update(boss, { round, level: 1, hp: healthAt(world, 1), seen: open })
  const pillows = Math.floor((Math.min(world.seconds(), show) - boss.seen) / BOT_INTERVAL)
  const row = rowOf(world)
  if (row && pillows > 0) {
    boss.seen += pillows * BOT_INTERVAL
    strike(world, boss, pillows * row.attack)
  }
  return boss
}

function strike(world: World, boss: Boss, damage: number): void {
  boss.hp -= damage
  while (boss.hp <= 0) boss.hp += healthAt(world, ++boss.level)
}

function recordOf(player: Player) {
  return player.edition("pillows", ActivityType.SlumberFight)
}

function reached(player: Player, track: PillowScore): number {
  return track === PillowScore.Own ? recordOf(player).times : bossOf(player.world).level - 1
}

function rewardsFor(world: World, track: PillowScore): readonly GoodsPair[] {
  const { reward = [], serv_reward = [] } = rowOf(world) ?? {}
  return track === PillowScore.Own ? reward : serv_reward
}

/** Claims the reward for a goal. Returns its goods, or undefined if it can't be claimed. */
function claim(player: Player, track: PillowScore, goal: number): readonly GoodsPair[] | undefined {
  const goods = rewardsFor(player.world, track)[goals[track].indexOf(goal)]
  const paid = recordOf(player).paid[track]
  if (!goods || reached(player, track) < goal || paid.includes(goal)) return undefined
  paid.push(goal)
  return [goods]
}

function sendInfo(player: Player): void {
  if (rowOf(player.world)) player.send("act.act_pillow_info_s2c", stateFor(player))
}

function stateFor(player: Player): Messages["act.act_pillow_info_s2c"] {
  const { world } = player
  const { level, hp } = bossOf(world)
  const { times, paid } = recordOf(player)
  const scores = (track: PillowScore) =>
    rewardsFor(world, track).map((goods, i) => {
      const id = goals[track][i] ?? 0
      const status = paid[track].includes(id)
        ? RungState.Claimed
        : reached(player, track) >= id
          ? RungState.Claimable
          : RungState.Ahead
      return { id, status, reward_list: rewardsOf([goods]) }
    })
  return {
    lev: level,
    lev_succ: level - 1,
    boss_id: rowOf(world)?.boss_id ?? 0,
    times,
    hp,
    hp_max: healthAt(world, level),
    score_list_self: scores(PillowScore.Own),
    score_list_serv: scores(PillowScore.Realm),
  }
}
