import type { KV, Messages } from "../../build/generated/messages"
import { Texts } from "../../build/generated/texts"
import { DAY } from "../../src/base/seconds"
import { ChapterType } from "../../src/battle/enums"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { FighterExt } from "../../src/config/contract/fighters"
import { BattleCheckout, BossResult, ChapterExt } from "../../src/config/contract/fights"
import { MailKind } from "../../src/config/contract/mail"
import { RankList } from "../../src/config/contract/ranks"
import type { Row } from "../../src/config/Tables"
import { newSeed } from "../chance"
import { snapshotOf } from "../character"
import { type GoodsPair, give, reward, rewardsOf, summed } from "../economy"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { snapshotFor } from "../presets"
import { Refusal, refuse } from "../refuse"
import type { World } from "../World"
import { placeText, sendMail } from "./mail"
import { placesIn } from "./rank"

declare module "../Feature" {
  interface PlayerData {
    worldBoss: {
      /** The day to which the other fields belong. */
      day: number
      times: number
      damage: number
      /** Number of the day's goals for which the player has received the reward. */
      goals: number
      isFighting: boolean
    }
  }
}

const COMPANIONS = 4

/** The world boss. Players get rewards for each attempt and for the total damage of all players. */
export default feature({
  name: "worldBoss",
  fresh: ({ world }) => ({ ...freshDay(world), isFighting: false }),

  /** Bots have made all their attempts. */
  botData: (member, draw) => ({
    ...freshDay(member.world),
    isFighting: false,
    times: ConfigGlobal.world_boss_challenge_limit,
    damage: Math.round(ConfigGlobal.world_boss_challenge_limit * (0.85 + 0.3 * draw()) * damageOf(member)),
  }),

  /** Sends the rewards for goals that were reached since the player's last visit by mail. */
  onNewDay(player) {
    const goods = summed(takeGoals(player))
    if (goods.length) sendMail(player, MailKind.WorldBoss, { goods })
    Object.assign(player.data("worldBoss"), freshDay(player.world))
    if (player.session) sendInfo(player)
  },

  scores: { [RankList.WorldBoss]: player => player.data("worldBoss").damage },

  /** Sends the prizes for the day's ranks. */
  hours: {
    "00:00"(world) {
      const prizes = world.tables.World_boss_rank.rows
      const placeOf = placesIn(RankList.WorldBoss)
      const placed = world.store.roles.map(saved => {
        const player = world.player(saved)
        return { player, place: placeOf(player) }
      })
      for (const { player, place } of placed) {
        const goods = prizes.find(({ rank: [from = 0, to = 0] }) => from <= place && place <= to)?.reward_rank
        if (goods)
          sendMail(player, MailKind.WorldBossRank, { goods, content: placeText(Texts.WorldBossPlaceMail, place) })
      }
    },
  },

  requests: {
    "dungeon.dungeon_world_boss_info_c2s"(player) {
      reward(player, summed(takeGoals(player)))
      sendInfo(player)
    },

    "dungeon.dungeon_battle_more_start_c2s"(player, { type }) {
      const { world } = player
      const record = player.data("worldBoss")
      const [row] = world.tables.World_boss.rows
      const isFine = type === ChapterType.WorldBoss && row && record.times < ConfigGlobal.world_boss_challenge_limit
      if (!isFine) refuse(player, Refusal.NotEnough)
      record.isFighting = !!isFine
      const heroes = [snapshotFor(player, type), ...world.people.near(player, COMPANIONS).map(snapshotOf)]
      player.send("dungeon.dungeon_battle_more_start_s2c", {
        code: isFine ? 0 : 1,
        type,
        dungeon_id: row?.id ?? 0,
        battle_checkout: BattleCheckout.TakesRoles,
        random_seed: newSeed(),
        roles: heroes.map((hero, i) => ({ ...hero, ext: [{ k: FighterExt.Position, v: i + 1 }] })),
        ext: [
          { k: ChapterExt.OpenDay, v: world.openDay() },
          { k: ChapterExt.Buff, v: buffOf(world) },
        ],
      })
    },
  },
})

/** Each player's last result. It is sent again if the client lost its connection and repeats the report. */
const ended = new WeakMap<Player, Messages["dungeon.dungeon_result_s2c"]>()

/** Ends an attempt: adds the damage and gives the rewards. */
export function takeDamage(player: Player, args: readonly KV[]): void {
  const record = player.data("worldBoss")
  const last = ended.get(player)
  if (!record.isFighting) {
    if (last) player.send("dungeon.dungeon_result_s2c", last)
    else refuse(player, Refusal.Invalid)
    return
  }
  record.isFighting = false
  record.times++
  record.damage += Math.max(args.find(({ k }) => k === BossResult.Damage)?.v ?? 0, 0)
  const { won } = player.data("dungeon")
  won[ChapterType.WorldBoss] = (won[ChapterType.WorldBoss] ?? 0) + 1
  const known = ConfigGlobal.world_boss_daily_reward.filter(([gtid]) => player.world.tables.Goods.getDataByKey(gtid))
  const goods = summed([...known, ...takeGoals(player)])
  give(player, goods)
  const end = {
    type: ChapterType.WorldBoss,
    dungeon_id: 0,
    result: 0,
    ext: [...args],
    reward_list: rewardsOf(goods),
  }
  ended.set(player, end)
  player.send("dungeon.dungeon_result_s2c", end)
  sendInfo(player)
}

/** Returns the damage of a bot in one attempt. */
function damageOf({ power }: Player): number {
  return 28 * power ** 1.08
}

function freshDay(world: World) {
  return { day: world.day(), times: 0, damage: 0, goals: 0 }
}

/** Returns the id of the day's buff. */
function buffOf(world: World): number {
  const buffs = world.tables.World_boss_bufflist.rows
  return buffs[world.day() % Math.max(buffs.length, 1)]?.buff_id ?? 0
}

function goalsOf({ world }: Player, day: number): Row<"World_boss_total_dmg"> | undefined {
  const { World_boss_total_dmg } = world.tables
  return World_boss_total_dmg.getDataByKey(world.openDay(day)) ?? World_boss_total_dmg.rows.at(-1)
}

/** Returns the total damage of all players on the record's day. By midnight the others reach the last goal. */
function totalOf(player: Player): number {
  const { world } = player
  const { day, damage } = player.data("worldBoss")
  const passed = Math.min(world.seconds() - world.midnight(day - world.day()), DAY)
  const last = goalsOf(player, day)?.total_dmg.at(-1) ?? 0
  return damage + Math.floor((last * passed) / DAY)
}

/** Returns the rewards for newly reached goals, if the player has taken part on that day. */
function takeGoals(player: Player): GoodsPair[] {
  const record = player.data("worldBoss")
  const { total_dmg = [], reward_participate = [] } = goalsOf(player, record.day) ?? {}
  const total = totalOf(player)
  const reached = record.times ? total_dmg.filter(goal => total >= goal).length : 0
  const goods = reward_participate.slice(record.goals, reached).flat()
  record.goals = Math.max(record.goals, reached)
  return goods
}

function sendInfo(player: Player): void {
  const { world } = player
  const { times, damage } = player.data("worldBoss")
  player.send("dungeon.dungeon_world_boss_info_s2c", {
    today_buff: buffOf(world),
    times,
    total_dmg: totalOf(player),
    my_dmg: damage,
    end_time: world.midnight(1),
  })
}
