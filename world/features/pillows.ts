import type { Messages } from "../../build/generated/messages"
import { ActivityType } from "../../src/config/contract/activities"
import { PillowScore } from "../../src/config/contract/eventGames"
import type { Row } from "../../src/config/Tables"
import { openEdition, termOf } from "../activities"
import { type GoodsPair, give, pay, rewardsOf } from "../economy"
import { type Editions, feature } from "../Feature"
import type { Player } from "../Player"
import { Refusal, refuse } from "../refuse"
import { refuseIfShut } from "../refuseIfShut"
import type { World } from "../World"

declare module "../Feature" {
  interface PlayerData {
    /** Pillows thrown, and the rewards that are claimed. */
    pillows: Editions<{ times: number; paid: Record<PillowScore, number[]> }>
  }
}

/** The guest at whom the whole realm throws pillows. */
interface Guest {
  round: number
  level: number
  hp: number
  /** Until when the others' pillows are counted. */
  seen: number
}

/** How many pillows, and how many cleared levels, it takes for each reward. */
const goals: Readonly<Record<PillowScore, readonly number[]>> = {
  [PillowScore.Own]: [5, 20, 50, 100, 200, 350],
  [PillowScore.Realm]: [1, 2, 4, 6, 8, 10],
}
/** Somebody else throws every so many seconds. */
const OTHERS_EVERY = 8

/** The pillow fight of the pyjama party: one guest for the whole realm, who comes back stronger. */
export default feature({
  name: "pillows",
  fresh: () => ({}),
  editions: {
    types: [ActivityType.SlumberFight],
    fresh: () => ({ times: 0, paid: { [PillowScore.Own]: [], [PillowScore.Realm]: [] } }),
  },

  onEnter: player => {
    if (bossOf(player.world)) player.send("act.act_pillow_info_s2c", stateFor(player))
  },

  console: {
    /** "pillows 30" leaves the guest 30 hit points. */
    pillows({ world }, [hp]) {
      guestOf(world).hp = Number(hp)
    },
  },

  requests: {
    "act.act_pillow_info_c2s"(player) {
      if (bossOf(player.world)) player.send("act.act_pillow_info_s2c", stateFor(player))
      else refuse(player, Refusal.Invalid)
    },

    "act.act_pillow_throw_c2s"(player, { times }) {
      if (refuseIfShut(player, ActivityType.SlumberFight)) return
      const { world } = player
      const boss = bossOf(world)
      if (!boss || (times !== 1 && times !== 10)) {
        refuse(player, Refusal.Invalid)
        return
      }
      const [gtid = 0, count = 0] = boss.expend
      if (!pay(player, [[gtid, count * times]])) {
        refuse(player, Refusal.NotEnough)
        return
      }
      recordOf(player).times += times
      hit(world, boss, times)
      player.send("act.act_pillow_throw_s2c", stateFor(player))
    },

    "act.act_pillow_take_c2s"(player, { type, id }) {
      const track = type === PillowScore.Own ? PillowScore.Own : PillowScore.Realm
      const place = goals[track].indexOf(id)
      const goods = rewardsFor(player.world, track)[place]
      const paid = recordOf(player).paid[track]
      if (!goods || reached(player, track) < id || paid.includes(id)) {
        refuse(player, Refusal.Invalid)
        return
      }
      paid.push(id)
      give(player, [goods])
      player.send("act.act_pillow_take_s2c", { reward_list: rewardsOf([goods]) })
    },
  },
})

function bossOf(world: World): Row<"Activity_boss"> | undefined {
  const group = termOf(world, ActivityType.SlumberFight)?.group_id
  return world.tables.Activity_boss.getDatas()?.find(
    row => row.type === ActivityType.SlumberFight && row.group_id === group,
  )
}

function healthAt(world: World, level: number): number {
  const rows = world.tables.Activity_boss_level.getDatas() ?? []
  const own = rows.filter(({ boss_id }) => boss_id === bossOf(world)?.boss_id)
  return (own.find(row => row.level === level) ?? own.at(-1))?.boss_hp ?? 1
}

/** As it is now: the others have thrown meanwhile. */
function guestOf(world: World): Guest {
  const { round = 0, open = 0, show = 0 } = openEdition(world, ActivityType.SlumberFight) ?? {}
  const guest = world.store.shared<Guest>("pillows", () => ({ round: 0, level: 0, hp: 0, seen: 0 }))
  if (round && guest.round !== round) Object.assign(guest, { round, level: 1, hp: healthAt(world, 1), seen: open })
  const pillows = Math.floor((Math.min(world.seconds(), show) - guest.seen) / OTHERS_EVERY)
  const boss = bossOf(world)
  if (boss && pillows > 0) {
    guest.seen += pillows * OTHERS_EVERY
    strike(world, guest, pillows * boss.attack)
  }
  return guest
}

function hit(world: World, { attack }: Row<"Activity_boss">, times: number): void {
  strike(world, guestOf(world), times * attack)
}

function strike(world: World, guest: Guest, damage: number): void {
  guest.hp -= damage
  while (guest.hp <= 0) guest.hp += healthAt(world, ++guest.level)
}

function recordOf(player: Player) {
  return player.edition("pillows", ActivityType.SlumberFight)
}

function reached(player: Player, track: PillowScore): number {
  return track === PillowScore.Own ? recordOf(player).times : guestOf(player.world).level - 1
}

function rewardsFor(world: World, track: PillowScore): readonly GoodsPair[] {
  const { reward = [], serv_reward = [] } = bossOf(world) ?? {}
  return track === PillowScore.Own ? reward : serv_reward
}

function stateFor(player: Player): Messages["act.act_pillow_info_s2c"] {
  const { world } = player
  const { level, hp } = guestOf(world)
  const { times, paid } = recordOf(player)
  const scores = (track: PillowScore) =>
    rewardsFor(world, track).map((goods, i) => {
      const id = goals[track][i] ?? 0
      const status = paid[track].includes(id) ? 2 : Number(reached(player, track) >= id)
      return { id, status, reward_list: rewardsOf([goods]) }
    })
  return {
    ...{ lev: level, lev_succ: level - 1, boss_id: bossOf(world)?.boss_id ?? 0, times },
    ...{ hp, hp_max: healthAt(world, level) },
    ...{ score_list_self: scores(PillowScore.Own), score_list_serv: scores(PillowScore.Realm) },
  }
}
