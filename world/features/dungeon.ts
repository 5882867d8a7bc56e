import type { Messages } from "../../build/generated/messages"
import { TaskKind } from "../../content/tasks/kinds"
import { printLogWarn } from "../../src/base/log"
import { type LevelRow, partsOfLevel, wings } from "../../src/battle/chapter/chapterTables"
import { ChapterType } from "../../src/battle/enums"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { OpenFunction } from "../../src/config/contract/functions"
import { CardType, PrivilegeCardEffect } from "../../src/config/contract/privileges"
import { newSeed, pickBy } from "../chance"
import { amountOf, canPay, type GoodsPair, give, pay, reward, rewardsOf, summed } from "../economy"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { snapshotFor } from "../presets"
import { isCount, Refusal, refuse } from "../refuse"
import { canSimulate, type FightStart, simulateFight } from "../simulateFight"
import { isPlanOpen, snapshotOfStrategist } from "../strategy/strategist"
import {
  advancingModes,
  bestOf,
  countWin,
  dungeonInfoOf,
  isAtLimit,
  levelsOf,
  passLevel,
  sendTrial,
  trialOf,
} from "../trials"
import { endDenFight } from "./den"
import { cardsOf, cardValue } from "./privilege"
import { endTrialFight } from "./seven"
import { takeDamage } from "./worldBoss"

/** Days after which a team's level can be swept. */
const SETTLED = 3
const OPEN_DAY = 1
/** What the client does: fight with the roles that come with the answer, and also note the casts made by hand. */
const [TAKES_ROLES, COLLECTS_CASTS] = [1, 2]

/** What players fight right now. A result without it counts for nothing. */
const fights = new WeakMap<Player, FightStart>()
/** How the last fight of each ended. A client whose line broke before it heard of that tells the result again. */
const ended = new WeakMap<Player, Messages["dungeon.dungeon_result_s2c"]>()

/** Dungeons by level: who may enter, what it costs and what comes of it. The client fights. */
export default feature({
  name: "dungeon",
  fresh: () => ({ records: {}, won: {}, fatePaid: 0 }),

  /** How high others have come in the house of cards. */
  botData(member) {
    const best = Math.min(
      2 * member.levelsSince(OpenFunction.FUNC_FATE),
      levelsOf(member.world, ChapterType.Fate).length,
    )
    return { records: { [ChapterType.Fate]: { best, next: best + 1, resets: 0, capFrom: 0 } }, won: {}, fatePaid: 0 }
  },

  counts: {
    [TaskKind.WinTrials](player, type) {
      const { won } = player.data("dungeon")
      return type ? (won[type] ?? 0) : Object.values(won).reduce((sum, count) => sum + count, 0)
    },
  },

  onNewDay(player) {
    refill(player)
    for (const [type, trial] of Object.entries(player.data("dungeon").records)) {
      Object.assign(trial, { next: 1, capFrom: trial.best, resets: 0 })
      sendTrial(player, Number(type))
    }
  },

  scores: { 1015: player => trialOf(player, ChapterType.Fate).best },

  requests: {
    "dungeon.dungeon_list_c2s"(player) {
      const modes = [...ConfigGlobal.res_chapter.map(([type]) => type), ...wings, ...advancingModes]
      player.send("dungeon.dungeon_list_s2c", {
        dungeon_list: [...new Set(modes)].map(type => dungeonInfoOf(player, type)),
      })
    },

    "dungeon.dungeon_type_c2s"(player) {
      const [fight] = player.world.features.flatMap(feature => feature.runningFight?.(player) ?? [])
      player.send("dungeon.dungeon_type_s2c", fight ?? { type: 0, dungeon_id: 0 })
    },

    "dungeon.dungeon_battle_start_c2s"(player, { type, level }) {
      const { world } = player
      const [row] = partsOfLevel(world.tables, type, level)
      const isLent = type === ChapterType.StrategyActivity
      const { best, next } = trialOf(player, type)
      const isNext = isLent
        ? isPlanOpen(player, level)
        : wings.includes(type)
          ? level === next && !isAtLimit(player, type)
          : level > 0 && level <= best + 1
      const isPaid = canPay(player, keysOf(type))
      const isFine = row && isNext && isPaid
      if (!isFine) refuse(player, row && isNext ? Refusal.NotEnough : Refusal.Invalid)
      const fight: FightStart = {
        type,
        level,
        chapterId: row?.id ?? 0,
        seed: newSeed(),
        role: isLent ? snapshotOfStrategist(player) : snapshotFor(player, type),
        openDay: world.openDay(),
      }
      if (isFine) fights.set(player, fight)
      player.send("dungeon.dungeon_battle_start_s2c", {
        code: isFine ? 0 : 1,
        type,
        dungeon_id: fight.chapterId,
        random_seed: fight.seed,
        battle_checkout: canSimulate(type) ? COLLECTS_CASTS : TAKES_ROLES,
        roles: [fight.role],
        ext: [{ k: OPEN_DAY, v: fight.openDay }],
      })
    },

    "dungeon.dungeon_battle_result_c2s"(player, report) {
      const { type, dungeon_id, args } = report
      player.send("dungeon.dungeon_battle_result_s2c", { code: 0, type, dungeon_id })
      if (type === ChapterType.WorldBoss) takeDamage(player, args)
      else settleFight(player, report)
    },

    "dungeon.dungeon_mount_battle_result_c2s"(player, report) {
      const { type, dungeon_id } = report
      player.send("dungeon.dungeon_mount_battle_result_s2c", { code: 0, type, dungeon_id })
      settleFight(player, report)
    },

    "dungeon.dungeon_sweep_c2s"(player, { type, dungeon_id: level, sweep_num }) {
      const rows = partsOfLevel(player.world.tables, type, level)
      const cost = keysOf(type).map(([gtid = 0, num = 0]) => [gtid, num * sweep_num])
      if (!isCount(sweep_num) || !canSweep(player, type, level)) refuse(player, Refusal.Invalid)
      else if (!pay(player, cost)) refuse(player, Refusal.NotEnough)
      else {
        const loot = summed(Array.from({ length: sweep_num }, () => lootOf(player, type, rows)).flat())
        countWin(player, type, sweep_num)
        // What a sweep through the hollow brings is shown like any other reward.
        if (type === ChapterType.ArtifactGem) reward(player, loot)
        else give(player, loot)
        player.send("dungeon.dungeon_sweep_s2c", { dungeon_id: type, reward_list: rewardsOf(loot) })
      }
    },

    "dungeon.dungeon_wing_quick_pass_c2s"(player, { type }) {
      const trial = trialOf(player, type)
      if (!wings.includes(type) || trial.next > trial.best) {
        refuse(player, Refusal.Invalid)
        return
      }
      const stages = levelsOf(player.world, type).filter(({ index }) => index >= trial.next && index <= trial.best)
      trial.next = trial.best + 1
      reward(player, dailyOf(player, stages))
      sendTrial(player, type)
    },

    "dungeon.dungeon_wing_reset_c2s"(player, { type }) {
      const trial = trialOf(player, type)
      if (!wings.includes(type) || trial.next < 2 || trial.resets >= cardsOf(player, cardsThatReset)) {
        refuse(player, Refusal.Invalid)
        return
      }
      trial.next = 1
      trial.resets++
      sendTrial(player, type)
    },

    "dungeon.dungeon_fate_daily_reward_c2s"(player) {
      const record = player.data("dungeon")
      const row = partsOfLevel(player.world.tables, ChapterType.Fate, trialOf(player, ChapterType.Fate).best)[0]
      if (!row?.daily_reward || record.fatePaid === player.world.day()) {
        refuse(player, Refusal.AlreadyTaken)
        return
      }
      record.fatePaid = player.world.day()
      reward(player, row.daily_reward)
      sendTrial(player, ChapterType.Fate)
    },
  },
})

// Keys

/** Only what has a price can be had without a fight. */
function canSweep(player: Player, type: number, level: number): boolean {
  const best = bestOf(player, type)
  const [row] = partsOfLevel(player.world.tables, type, level)
  if (!row || level > best || !keysOf(type).length) return false
  const { unlock_day = 0 } = row
  return (
    type !== ChapterType.Team3 ||
    (best >= ConfigGlobal.mopping_unlock_lvl && player.world.openDay() >= unlock_day + SETTLED)
  )
}

/** Goods that open a mode's door, paid when it is won. */
function keysOf(type: number): GoodsPair[] {
  const entry = ConfigGlobal.res_chapter.find(([mode]) => mode === type)
  return entry ? [entry[2]] : []
}

/** Each of these privilege cards lets the player begin a trial of wings anew once a day. */
const cardsThatReset = [5, 2]

/** Every day begins with as many keys as one may hold. */
function refill(player: Player): void {
  for (const [mode, most, [gtid = 0]] of ConfigGlobal.res_chapter) {
    const missing = most + cardValue(player, PrivilegeCardEffect.SCRIPT, mode) - amountOf(player, gtid)
    if (missing > 0) give(player, [[gtid, missing]])
  }
}

// Results

function settleFight(player: Player, report: Messages["dungeon.dungeon_battle_result_c2s"]): void {
  const { type, dungeon_id, args } = report
  const { world } = player
  const fight = fights.get(player)
  fights.delete(player)
  const last = ended.get(player)
  if (!fight && last?.type === type && last.dungeon_id === dungeon_id) {
    player.send("dungeon.dungeon_result_s2c", last)
    return
  }
  const level = levelsOf(world, type).find(({ id }) => id === dungeon_id)?.index
  if (fight?.type !== type || fight.level !== level) {
    refuse(player, Refusal.Invalid)
    return
  }
  // Whoever is strong enough wins here too.
  const isByHand = report.manual_operators === 1
  const followed = canSimulate(type) ? simulateFight(world, fight, isByHand, report.operators) : undefined
  const { result } = followed ?? report
  if (result !== report.result) printLogWarn(`world: dungeon ${type}, level ${level} was decided otherwise`)
  const { loot, ext } = result
    ? { loot: [], ext: [...args] }
    : type === ChapterType.Solo
      ? endDenFight(player, level, followed!)
      : type === ChapterType.Seven
        ? endTrialFight(player, level, followed!)
        : { loot: win(player, type, level), ext: [...args] }
  const end = { type, dungeon_id, result, reward_list: rewardsOf(loot), ext }
  ended.set(player, end)
  player.send("dungeon.dungeon_result_s2c", end)
}

/** Takes the key and gives what the level holds. Whoever has spent the key meanwhile gets nothing. */
function win(player: Player, type: number, level: number): GoodsPair[] {
  if (!pay(player, keysOf(type))) return []
  const isFirst = level > bestOf(player, type)
  const loot = summed(lootOf(player, type, partsOfLevel(player.world.tables, type, level), isFirst))
  // The house of cards shows no result of its own.
  if (type === ChapterType.Fate) reward(player, loot)
  else give(player, loot)
  passLevel(player, type, level)
  return loot
}

/** What stages of a trial of wings pay each day, with a card half as much again. */
function dailyOf(player: Player, stages: readonly LevelRow[]): GoodsPair[] {
  const sums = summed(stages.flatMap(({ daily_reward = [] }) => daily_reward))
  return cardsOf(player, [CardType.Wing]) ? sums.map(([gtid = 0, num = 0]) => [gtid, Math.floor(1.5 * num)]) : sums
}

function lootOf(player: Player, type: number, rows: readonly LevelRow[], isFirst = false): GoodsPair[] {
  const { tables } = player.world
  const { reward = [], first_reward = [] } = rows.at(-1)!
  const daily = wings.includes(type) ? dailyOf(player, rows.slice(-1)) : []
  if (type !== ChapterType.ArtifactGem) return [...reward, ...daily, ...(isFirst ? first_reward : [])]
  // Here a reward names a group of goods, and how many of them come out.
  return reward.flatMap(([group = 0, num = 0]) => {
    const goods = tables.Output.getDataByList("groupid", group) ?? []
    return Array.from({ length: goods.length ? num : 0 }, () => pickBy(goods, ({ prob }) => prob).item)
  })
}
