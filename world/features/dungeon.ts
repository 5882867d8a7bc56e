import type { DungeonInfo, KV, Reward } from "../../build/generated/messages"
import { TaskKind } from "../../content/tasks/kinds"
import { ChapterType } from "../../src/battle/enums"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { pickBy } from "../chance"
import { snapshotOf } from "../character"
import { countOf, type GoodsPair, give, pay } from "../economy"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { isCount, Refusal, refuse } from "../refuse"
import type { World } from "../World"

declare module "../Feature" {
  interface PlayerData {
    dungeon: {
      /** By mode. */
      records: Record<number, Trial>
      won: Record<number, number>
      /** What the player did to the boss of the whole world today. */
      worldBoss: { day: number; times: number; damage: number }
      /** The day on which the floors of the house of cards paid last. */
      fatePaid: number
    }
  }
}

interface Trial {
  /** The highest level won. */
  best: number
  /** Wings fly from here, others from the best on. */
  next: number
  resets: number
  /** The best when the day began. */
  capFrom: number
}

/** What any mode's row tells of a level. */
interface LevelRow {
  id: number
  index: number
  level?: number
  part_type?: number
  difficulty?: number
  star?: number
  reward?: readonly (readonly number[])[]
  first_reward?: readonly (readonly number[])[]
  daily_reward?: readonly (readonly number[])[]
}

type Start = { type: number; level: number }

const wings: readonly ChapterType[] = [ChapterType.Wing, ChapterType.Wing2, ChapterType.Wing3]
/** Whose record names the level to fight next, not the one that was won. */
const counted: readonly ChapterType[] = [
  ChapterType.Solo,
  ChapterType.Fate,
  ChapterType.StrategyActivity,
  ChapterType.Seven,
]
/** In the records of wings. */
enum Extra {
  CapFrom = 6,
  IsAtLimit = 10,
  ResetsUsed = 11,
  IsShown = 12,
}
/** In the record of the house of cards: its floors have yet to pay today. */
const FATE_WAITS = 6
const [OPEN_DAY, BUFF] = [1, 2]
const WORLD_BOSS_HP = 5_000_000
const [LAYERS, DAMAGE] = [1, 2]
const COMPANIONS = ["Juniper", "Basil", "Wren", "Odo"]

/** Dungeons by level: who may enter, what it costs and what comes of it. The client fights. */
export default feature({
  name: "dungeon",
  fresh: player => {
    refill(player)
    return { records: {}, won: {}, worldBoss: { day: 0, times: 0, damage: 0 }, fatePaid: 0 }
  },

  counts: {
    [TaskKind.WinTrials](player, type) {
      const { won } = player.data("dungeon")
      return type ? (won[type] ?? 0) : Object.values(won).reduce((sum, count) => sum + count, 0)
    },
  },

  onNewDay(player) {
    refill(player)
    for (const trial of Object.values(player.data("dungeon").records))
      Object.assign(trial, { capFrom: trial.best, resets: 0 })
  },

  requests: {
    "dungeon.dungeon_list_c2s"(player) {
      const modes = [...ConfigGlobal.res_chapter.map(([type]) => type), ...wings, ...counted]
      player.send("dungeon.dungeon_list_s2c", { dungeon_list: [...new Set(modes)].map(type => infoOf(player, type)) })
    },

    "dungeon.dungeon_type_c2s": player => player.send("dungeon.dungeon_type_s2c", { type: 0, dungeon_id: 0 }),

    "dungeon.dungeon_battle_start_c2s"(player, { type, level }) {
      const row = rowsOf(player.world, type, level)[0]
      const isNext = level > 0 && level <= trialOf(player, type).best + 1
      const isPaid = keysOf(type).every(([gtid = 0, num = 0]) => countOf(player, gtid) >= num)
      const code = row && isNext && isPaid ? 0 : 1
      const reply = { code, type, dungeon_id: row?.id ?? 0, battle_checkout: 0, random_seed: seed(), roles: [] }
      if (code) refuse(player, row && isNext ? Refusal.NotEnough : Refusal.Invalid)
      player.send("dungeon.dungeon_battle_start_s2c", { ...reply, ext: [{ k: OPEN_DAY, v: openDay(player.world) }] })
    },

    "dungeon.dungeon_battle_result_c2s"(player, { type, dungeon_id, result, args }) {
      player.send("dungeon.dungeon_battle_result_s2c", { code: 0, type, dungeon_id })
      if (type === ChapterType.WorldBoss) hurtWorldBoss(player, args)
      else settleFight(player, type, dungeon_id, result, args)
    },

    "dungeon.dungeon_mount_battle_result_c2s"(player, { type, dungeon_id, result }) {
      player.send("dungeon.dungeon_mount_battle_result_s2c", { code: 0, type, dungeon_id })
      settleFight(player, type, dungeon_id, result, [])
    },

    "dungeon.dungeon_sweep_c2s"(player, { type, dungeon_id: level, sweep_num }) {
      const rows = rowsOf(player.world, type, level)
      const cost = keysOf(type).map(([gtid = 0, num = 0]) => [gtid, num * sweep_num])
      if (!rows.length || !isCount(sweep_num) || level > trialOf(player, type).best) refuse(player, Refusal.Invalid)
      else if (!pay(player, cost)) refuse(player, Refusal.NotEnough)
      else {
        const loot = lootOf(player.world, type, rows).map(([gtid = 0, num = 0]) => [gtid, num * sweep_num])
        count(player, type, sweep_num)
        give(player, loot)
        player.send("dungeon.dungeon_sweep_s2c", { dungeon_id: type, reward_list: rewardsOf(loot) })
      }
    },

    "dungeon.dungeon_wing_quick_pass_c2s"(player, { type }) {
      const trial = trialOf(player, type)
      if (!wings.includes(type) || trial.next > trial.best) {
        refuse(player, Refusal.Invalid)
        return
      }
      const stages = levelsOf(player.world, type).filter(
        row => levelOf(row) >= trial.next && levelOf(row) <= trial.best,
      )
      trial.next = trial.best + 1
      giveAll(
        player,
        stages.flatMap(({ daily_reward = [] }) => daily_reward),
      )
      tell(player, type)
    },

    "dungeon.dungeon_wing_reset_c2s"(player, { type }) {
      const trial = trialOf(player, type)
      trial.next = 1
      trial.resets++
      tell(player, type)
    },

    "dungeon.dungeon_fate_daily_reward_c2s"(player) {
      const record = player.data("dungeon")
      const row = rowsOf(player.world, ChapterType.Fate, trialOf(player, ChapterType.Fate).best)[0]
      if (!row?.daily_reward || record.fatePaid === player.world.day()) {
        refuse(player, Refusal.AlreadyTaken)
        return
      }
      record.fatePaid = player.world.day()
      giveAll(player, row.daily_reward)
      tell(player, ChapterType.Fate)
    },

    "dungeon.dungeon_world_boss_info_c2s": tellWorldBoss,

    "dungeon.dungeon_battle_more_start_c2s"(player, { type }: Start) {
      const { times } = bossDayOf(player)
      const [row] = player.world.tables.World_boss.getDatas() ?? []
      const code = row && times < ConfigGlobal.world_boss_challenge_limit ? 0 : 1
      if (code) refuse(player, Refusal.NotEnough)
      const own = snapshotOf(player)
      const roles = [own, ...COMPANIONS.map((name, i) => ({ ...own, id: i + 1, name }))].map((role, i) => ({
        ...role,
        ext: [{ k: 1, v: i + 1 }],
      }))
      const ext = [
        { k: OPEN_DAY, v: openDay(player.world) },
        { k: BUFF, v: buffOfToday(player.world) },
      ]
      player.send("dungeon.dungeon_battle_more_start_s2c", {
        ...{ code, type, dungeon_id: row?.id ?? 0, battle_checkout: 1, random_seed: seed(), roles, ext },
      })
    },
  },
})

// Levels

function levelsOf({ tables }: World, type: number): readonly LevelRow[] {
  switch (type) {
    case ChapterType.Coin:
      return tables.Coin_chapter.getDatas() ?? []
    case ChapterType.Diamond:
      return tables.Diamond_chapter.getDatas() ?? []
    case ChapterType.Solo:
      return tables.League_solo_chapter.getDatas() ?? []
    case ChapterType.Mount:
      return tables.Mount_chapter.getDatas() ?? []
    case ChapterType.Fate:
      return tables.Fate_chapter.getDatas() ?? []
    case ChapterType.StrategyActivity:
      return tables.Strategy_activity_chapter.getDatas() ?? []
    case ChapterType.ArtifactGem:
      return tables.Artifact_gem_chapter.getDatas() ?? []
    case ChapterType.Seven:
      return tables.Seven_trial_chapter.getDatas() ?? []
    default:
      return (tables.Dark_trial_chapter.getDatas() ?? []).filter(({ part_type }) => part_type === type)
  }
}

const levelOf = ({ index }: LevelRow): number => index

/** The parts of a level, in order. */
function rowsOf(world: World, type: number, level: number): LevelRow[] {
  return levelsOf(world, type).filter(row => levelOf(row) === level)
}

function trialOf(player: Player, type: number): Trial {
  const { records } = player.data("dungeon")
  records[type] ??= { best: 0, next: 1, resets: 0, capFrom: 0 }
  return records[type]
}

/** Goods that open a mode's door, paid when it is won. */
function keysOf(type: number): GoodsPair[] {
  const entry = ConfigGlobal.res_chapter.find(([mode]) => mode === type)
  return entry ? [entry[2]] : []
}

/** Every day begins with as many keys as one may hold. */
function refill(player: Player): void {
  for (const [, most, [gtid = 0]] of ConfigGlobal.res_chapter) {
    const missing = most - countOf(player, gtid)
    if (missing > 0) give(player, [[gtid, missing]])
  }
}

// Results

function settleFight(player: Player, type: number, dungeonId: number, result: number, args: readonly KV[]): void {
  const row = levelsOf(player.world, type).find(({ id }) => id === dungeonId)
  if (!row) {
    refuse(player, Refusal.Invalid)
    return
  }
  const level = levelOf(row)
  const trial = trialOf(player, type)
  const loot: GoodsPair[] = []
  if (!result && level <= trial.best + 1) {
    const isFirst = level > trial.best
    if (!pay(player, keysOf(type))) {
      refuse(player, Refusal.NotEnough)
      return
    }
    loot.push(...lootOf(player.world, type, rowsOf(player.world, type, level), isFirst))
    trial.best = Math.max(trial.best, level)
    trial.next = level + 1
    count(player, type, 1)
    give(player, loot)
    tell(player, type)
  }
  player.send("dungeon.dungeon_result_s2c", {
    ...{ type, dungeon_id: dungeonId, result, reward_list: rewardsOf(loot), ext: [...args] },
  })
}

function lootOf({ tables }: World, type: number, rows: readonly LevelRow[], isFirst = false): GoodsPair[] {
  const { reward = [], first_reward = [], daily_reward = [] } = rows.at(-1)!
  if (type !== ChapterType.ArtifactGem) return [...reward, ...daily_reward, ...(isFirst ? first_reward : [])]
  // Here a reward names a group of goods, and how many of them come out.
  return reward.flatMap(([group = 0, num = 0]) => {
    const goods = tables.Output.getDataByList("groupid", group) ?? []
    return Array.from({ length: goods.length ? num : 0 }, () => pickBy(goods, ({ prob }) => prob).item)
  })
}

function count(player: Player, type: number, times: number): void {
  const { won } = player.data("dungeon")
  won[type] = (won[type] ?? 0) + times
}

function giveAll(player: Player, loot: readonly GoodsPair[]): void {
  const sums = new Map<number, number>()
  for (const [gtid = 0, num = 0] of loot) sums.set(gtid, (sums.get(gtid) ?? 0) + num)
  const goods = [...sums]
  give(player, goods)
  player.send("goods.goods_show_s2c", { type: 0, reward_list: rewardsOf(goods) })
}

// What the client is told

function infoOf(player: Player, type: number): DungeonInfo {
  const { best, next, resets, capFrom } = trialOf(player, type)
  if (wings.includes(type)) {
    const last = levelsOf(player.world, type).length
    const ext = [
      { k: Extra.CapFrom, v: capFrom },
      { k: Extra.IsAtLimit, v: Number(next > last) },
      { k: Extra.ResetsUsed, v: resets },
      { k: Extra.IsShown, v: 1 },
    ]
    return { type, max_level: best, cur_level: Math.min(next, last), day_times: 0, ext }
  }
  const isFateDue = type === ChapterType.Fate && best > 0 && player.data("dungeon").fatePaid !== player.world.day()
  const ext = isFateDue ? [{ k: FATE_WAITS, v: 1 }] : []
  return { type, max_level: counted.includes(type) ? best + 1 : best, cur_level: best + 1, day_times: 0, ext }
}

function tell(player: Player, type: number): void {
  player.send("dungeon.dungeon_update_s2c", { dungeon: infoOf(player, type) })
}

function rewardsOf(goods: readonly GoodsPair[]): Reward[] {
  return goods.map(([gtid = 0, num = 0]) => ({ gtid, num, type: 0 }))
}

function seed(): number {
  return 1 + Math.floor(Math.random() * 1_000_000)
}

function openDay(world: World): number {
  return 1 + Math.floor((world.seconds() - world.openTime) / 86400)
}

// The boss of the whole world

function bossDayOf(player: Player) {
  const record = player.data("dungeon").worldBoss
  if (record.day !== player.world.day()) Object.assign(record, { day: player.world.day(), times: 0, damage: 0 })
  return record
}

function buffOfToday(world: World): number {
  const buffs = world.tables.World_boss_bufflist.getDatas() ?? []
  return buffs[world.day() % Math.max(buffs.length, 1)]?.buff_id ?? 0
}

function tellWorldBoss(player: Player): void {
  const { times, damage } = bossDayOf(player)
  const now = player.world.seconds()
  player.send("dungeon.dungeon_world_boss_info_s2c", {
    today_buff: buffOfToday(player.world),
    times,
    // Others fight on all day.
    total_dmg: damage + Math.floor((WORLD_BOSS_HP * (now % 86400)) / 86400),
    ...{ my_dmg: damage, end_time: now - (now % 86400) + 86400 },
  })
}

function hurtWorldBoss(player: Player, args: readonly KV[]): void {
  const record = bossDayOf(player)
  const figure = (key: number) => args.find(({ k }) => k === key)?.v ?? 0
  record.times++
  record.damage += figure(DAMAGE)
  const loot = ConfigGlobal.world_boss_daily_reward.map(([gtid = 0, num = 0]) => [gtid, num])
  count(player, ChapterType.WorldBoss, 1)
  give(player, loot)
  player.send("dungeon.dungeon_result_s2c", {
    ...{ type: ChapterType.WorldBoss, dungeon_id: figure(LAYERS), result: 0, reward_list: rewardsOf(loot) },
    ext: [...args],
  })
  tellWorldBoss(player)
}
