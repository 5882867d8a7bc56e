/*
 * Controls access to dungeon fights, settles their results and hands out keys and rewards. A start
 * request checks the conditions and stores a `FightStart`, the client plays the fight, and
 * `settleFight` takes the stored start out again to judge the report. A victory goes to `win` or
 * to the den's or trial's own ending. Sweeps and the quick pass give rewards without a fight,
 * based on the best level reached. Wing dungeons also keep a position for the day, `next`, which
 * is separate from `best`.
 */
import type { Messages } from "../../build/generated/messages"
import { TaskKind } from "../../content/tasks/kinds"
import { printLogWarn } from "../../src/base/log"
import { update } from "../../src/base/update"
import { type LevelRow, partsOfLevel, wings } from "../../src/battle/chapter/chapterTables"
import { ChapterType } from "../../src/battle/enums"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { ActivityType } from "../../src/config/contract/activities"
import { BattleCheckout, ChapterExt } from "../../src/config/contract/fights"
import { OpenFunction } from "../../src/config/contract/functions"
import { CardType, PrivilegeCardEffect } from "../../src/config/contract/privileges"
import { RankList } from "../../src/config/contract/ranks"
import { SWEEP_DELAY } from "../../src/config/contract/trials"
import { openEdition } from "../activities"
import { newSeed, pickBy } from "../chance"
import { amountOf, canPay, type GoodsPair, give, pay, reward, rewardsOf, summed, withoutRoughGems } from "../economy"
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

/** Each player's last result. It is sent again if the client lost its connection and repeats the report. */
const ended = new WeakMap<Player, Messages["dungeon.dungeon_result_s2c"]>()

/** Dungeons with levels: conditions, costs and rewards. The fights run on the client. */
export default feature({
  name: "dungeon",
  fresh: () => ({ records: {}, won: {}, fatePaid: 0 }),

  /** Only changes wing trials: in other dungeons `best` needn't be the index of a row. */
  adapt(player) {
    const { records } = player.data("dungeon")
    for (const type of wings) {
      const trial = records[type]
      if (!trial) continue
      // Fits the records to a table that has fewer levels than before. With 10 levels, a `best` of
      // 12 becomes 10 and a `next` of 13 becomes 11, which means that no level is open.
      const last = levelsOf(player.world, type).at(-1)?.index ?? 0
      trial.best = Math.min(trial.best, last)
      trial.next = Math.min(trial.next, last + 1)
      trial.capFrom = Math.min(trial.capFrom, last)
    }
  },

  /** Sets the bots' levels in the fate dungeon, for its rank list. */
  botData(member) {
    // Two levels for each one counted by `levelsSince`, but no more than the table has.
    const best = Math.min(
      2 * member.levelsSince(OpenFunction.FUNC_FATE),
      levelsOf(member.world, ChapterType.Fate).length,
    )
    return { records: { [ChapterType.Fate]: { best, next: best + 1, resets: 0, capFrom: 0 } }, won: {}, fatePaid: 0 }
  },

  counts: {
    [TaskKind.WinTrials](player, type) {
      const { won } = player.data("dungeon")
      // Without a type, the wins of all dungeons are added up.
      return type ? (won[type] ?? 0) : Object.values(won).reduce((sum, count) => sum + count, 0)
    },
  },

  onNewDay(player) {
    refill(player)
    for (const [type, trial] of Object.entries(player.data("dungeon").records)) {
      // The day starts again at level 1 while `best` stays. `capFrom` remembers the best level at
      // the start of the day.
      update(trial, { next: 1, capFrom: trial.best, resets: 0 })
      sendTrial(player, Number(type))
    }
  },

  scores: { [RankList.HouseOfCards]: player => trialOf(player, ChapterType.Fate).best },

  requests: {
    "dungeon.dungeon_list_c2s"(player) {
      // A mode can be in more than one of these lists, so the `Set` below keeps it from being sent
      // twice.
      const modes = [...ConfigGlobal.res_chapter.map(([type]) => type), ...wings, ...advancingModes]
      player.send("dungeon.dungeon_list_s2c", {
        dungeon_list: [...new Set(modes)].map(type => dungeonInfoOf(player, type)),
      })
    },

    "dungeon.dungeon_type_c2s"(player) {
      // Asks every feature for a running fight and takes the first one. Zeros tell the client that
      // there is none.
      const [fight] = player.world.features.flatMap(feature => feature.runningFight?.(player) ?? [])
      player.send("dungeon.dungeon_type_s2c", fight ?? { type: 0, dungeon_id: 0 })
    },

    "dungeon.dungeon_battle_start_c2s"(player, { type, level }) {
      const { world } = player
      const [row] = partsOfLevel(world.tables, type, level)
      const isLent = type === ChapterType.StrategyActivity
      const { best, next } = trialOf(player, type)
      // A lent role needs an open plan. A wing dungeon accepts exactly the next level, within its
      // limit. Elsewhere any level up to one above the best is open, also those already beaten:
      // with `best` 6 these are 1 to 7.
      const isNext = isLent
        ? isPlanOpen(player, level)
        : wings.includes(type)
          ? level === next && !isAtLimit(player, type)
          : level > 0 && level <= best + 1
      // The key is just checked here. `win` takes it after a victory, so a lost fight costs
      // nothing.
      const isPaid = canPay(player, keysOf(type))
      const isClosed = type === ChapterType.Seven && !openEdition(world, ActivityType.SevenBoss)
      const isFine = row && isNext && isPaid && !isClosed
      // `NotEnough` is sent when the key is all that is missing. Any other failed condition makes
      // the request invalid.
      if (!isFine) refuse(player, row && isNext && !isClosed ? Refusal.NotEnough : Refusal.Invalid)
      // Built even for a refused start, because the reply below takes its fields from it.
      const fight: FightStart = {
        type,
        level,
        chapterId: row?.id ?? 0,
        seed: newSeed(),
        role: isLent ? snapshotOfStrategist(player) : snapshotFor(player, type),
        openDay: world.openDay(),
      }
      // Only an accepted start is stored. `settleFight` compares the report with it, and the
      // simulation repeats the fight from it.
      if (isFine) player.data("dungeon").fight = fight
      player.send("dungeon.dungeon_battle_start_s2c", {
        code: isFine ? 0 : 1,
        type,
        dungeon_id: fight.chapterId,
        random_seed: fight.seed,
        battle_checkout: canSimulate(type) ? BattleCheckout.CollectsCasts : BattleCheckout.TakesRoles,
        roles: [fight.role],
        ext: [{ k: ChapterExt.OpenDay, v: fight.openDay }],
      })
    },

    "dungeon.dungeon_battle_result_c2s"(player, report) {
      const { type, dungeon_id, args } = report
      player.send("dungeon.dungeon_battle_result_s2c", { code: 0, type, dungeon_id })
      // The world boss is settled by damage and not by victory, so it bypasses `settleFight` and
      // the stored fight.
      if (type === ChapterType.WorldBoss) takeDamage(player, args)
      else settleFight(player, report)
    },

    "dungeon.dungeon_mount_battle_result_c2s"(player, report) {
      const { type, dungeon_id } = report
      player.send("dungeon.dungeon_mount_battle_result_s2c", { code: 0, type, dungeon_id })
      settleFight(player, report)
    },

    "dungeon.dungeon_sweep_c2s"(player, { type, dungeon_id: level, sweep_num }) {
      // In this request `dungeon_id` carries the level, not the id of a row.
      const rows = partsOfLevel(player.world.tables, type, level)
      const cost = keysOf(type).map(([gtid = 0, num = 0]) => [gtid, num * sweep_num])
      // Must come before `pay`, which would otherwise get a price multiplied by an unchecked
      // number. `canSweep` also ensures that `rows` isn't empty, which `lootOf` relies on.
      if (!isCount(sweep_num) || !canSweep(player, type, level)) refuse(player, Refusal.Invalid)
      else if (!pay(player, cost)) refuse(player, Refusal.NotEnough)
      else {
        // Loot is worked out once per sweep, because it can be random. First rewards are left out,
        // as the level has been beaten before.
        const loot = summed(Array.from({ length: sweep_num }, () => lootOf(player, type, rows)).flat())
        countWin(player, type, sweep_num)
        // In this mode, the client shows the reward by the general message.
        if (type === ChapterType.ArtifactGem) reward(player, loot)
        else give(player, loot)
        // In the reply `dungeon_id` carries the dungeon's type, unlike in the request.
        player.send("dungeon.dungeon_sweep_s2c", { dungeon_id: type, reward_list: rewardsOf(loot) })
      }
    },

    "dungeon.dungeon_wing_quick_pass_c2s"(player, { type }) {
      const trial = trialOf(player, type)
      if (!wings.includes(type) || trial.next > trial.best) {
        refuse(player, Refusal.Invalid)
        return
      }
      // Covers the levels from today's position up to the best one. With `next` 3 and `best` 8
      // these are 3 to 8, and `next` becomes 9.
      const stages = levelsOf(player.world, type).filter(({ index }) => index >= trial.next && index <= trial.best)
      trial.next = trial.best + 1
      reward(player, dailyOf(player, stages))
      sendTrial(player, type)
    },

    "dungeon.dungeon_wing_reset_c2s"(player, { type }) {
      const trial = trialOf(player, type)
      // With `next` below 2 nothing has been passed since the last restart, so a reset would be
      // wasted. The number of matching cards is the number of resets per day.
      if (!wings.includes(type) || trial.next < 2 || trial.resets >= cardsOf(player, cardsThatReset)) {
        refuse(player, Refusal.Invalid)
        return
      }
      // Going back to level 1 makes the daily rewards of the passed levels available again, by
      // fights or by the quick pass.
      trial.next = 1
      trial.resets++
      sendTrial(player, type)
    },

    "dungeon.dungeon_fate_daily_reward_c2s"(player) {
      const record = player.data("dungeon")
      // The daily reward depends on the best level at the time of the claim. Storing the day's
      // number limits it to one claim per day without a reset at midnight.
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

/** Whether a level can be swept. Dungeons without a price can't. */
function canSweep(player: Player, type: number, level: number): boolean {
  const best = bestOf(player, type)
  const [row] = partsOfLevel(player.world.tables, type, level)
  if (!row || level > best || !keysOf(type).length) return false
  const { unlock_day = 0 } = row
  // `Team3` has two more conditions: a minimum best level and a delay after the level's unlock
  // day. A level with `unlock_day` 10 can be swept from day 10 + `SWEEP_DELAY`.
  return (
    type !== ChapterType.Team3 ||
    (best >= ConfigGlobal.mopping_unlock_lvl && player.world.openDay() >= unlock_day + SWEEP_DELAY)
  )
}

/** Returns the keys for a dungeon. They are only paid for a victory. */
function keysOf(type: ChapterType): GoodsPair[] {
  // An entry holds the mode, the daily maximum and the key with its price. A mode without an entry
  // has no price.
  const entry = ConfigGlobal.res_chapter.find(([mode]) => mode === type)
  return entry ? [entry[2]] : []
}

/** Each of these privilege cards allows one restart of a wing dungeon per day. */
const cardsThatReset = [5, 2]

/** Refills all keys at the start of a day. */
function refill(player: Player): void {
  for (const [mode, max, [gtid]] of ConfigGlobal.res_chapter) {
    // Tops up to the maximum plus the card's bonus, and leaves a larger stock alone. With a
    // maximum of 2, a bonus of 1 and 1 key held, 2 are given.
    const missing = max + cardValue(player, PrivilegeCardEffect.SCRIPT, mode) - amountOf(player, gtid)
    if (missing > 0) give(player, [[gtid, missing]])
  }
}

// Results

function settleFight(player: Player, report: Messages["dungeon.dungeon_battle_result_c2s"]): void {
  const { type, dungeon_id, args } = report
  const { world } = player
  const record = player.data("dungeon")
  const { fight } = record
  // The stored fight is removed before any check, so one start can be settled once at most. Even a
  // refused report uses it up.
  record.fight = undefined
  const last = ended.get(player)
  // Without a stored fight, a report for the same dungeon as the last result is taken as a
  // repetition. It gets the old message again, and no reward is paid twice.
  if (!fight && last?.type === type && last.dungeon_id === dungeon_id) {
    player.send("dungeon.dungeon_result_s2c", last)
    return
  }
  // The report names the row's id, while the stored fight and the records use the level's index.
  const level = levelsOf(world, type).find(({ id }) => id === dungeon_id)?.index
  // A new edition of an event begins with its first level, also if a fight of the last one is still running.
  if (fight?.type !== type || fight.level !== level || level > bestOf(player, type) + 1) {
    refuse(player, Refusal.Invalid)
    return
  }
  // Repeats the fight to check the client's result.
  const isManual = report.manual_operators === 1
  const simulated = canSimulate(type) ? simulateFight(world, fight, isManual, report.operators) : undefined
  // Where a simulation exists, its result replaces the client's. A difference is logged and the
  // settlement goes on.
  const { result } = simulated ?? report
  if (result !== report.result) printLogWarn(`world: dungeon ${type}, level ${level} was decided otherwise`)
  // A result other than 0 is a defeat, which brings no loot and keeps the client's figures. `Solo`
  // and `Seven` read the simulated fight, so `canSimulate` must hold for both.
  const { loot, ext } = result
    ? { loot: [], ext: [...args] }
    : type === ChapterType.Solo
      ? endDenFight(player, level, simulated!)
      : type === ChapterType.Seven
        ? endTrialFight(player, level, simulated!)
        : { loot: win(player, type, level), ext: [...args] }
  // The loot has already been given by the branches above. This merely lists it for the client.
  const end = { type, dungeon_id, result, reward_list: rewardsOf(withoutRoughGems(player, loot)), ext }
  ended.set(player, end)
  player.send("dungeon.dungeon_result_s2c", end)
}

/** Takes the key and gives the level's reward. Without a key there is no reward. */
function win(player: Player, type: ChapterType, level: number): GoodsPair[] {
  if (!pay(player, keysOf(type))) return []
  // Must be read before `passLevel` below raises the best level, or the first reward would never
  // be due.
  const isFirst = level > bestOf(player, type)
  const loot = summed(lootOf(player, type, partsOfLevel(player.world.tables, type, level), isFirst))
  // The client has no result view for this dungeon.
  if (type === ChapterType.Fate) reward(player, loot)
  else give(player, loot)
  passLevel(player, type, level)
  return loot
}

/** Returns the daily reward for stages of a wing dungeon. A privilege card adds 50 %. */
function dailyOf(player: Player, stages: readonly LevelRow[]): GoodsPair[] {
  const sums = summed(stages.flatMap(({ daily_reward = [] }) => daily_reward))
  // The bonus is applied to the sums, so rounding down happens once per kind of goods. Two stages
  // with 3 each give 6 and then 9, whereas rounding each stage would give 4 + 4 = 8.
  return cardsOf(player, [CardType.Wing]) ? sums.map(([gtid = 0, num = 0]) => [gtid, Math.floor(1.5 * num)]) : sums
}

function lootOf(player: Player, type: ChapterType, rows: readonly LevelRow[], isFirst = false): GoodsPair[] {
  const { tables } = player.world
  // A level can have several parts, and the last one holds the reward for the whole level. `rows`
  // must not be empty.
  const { reward: usual = [], first_reward = [] } = rows.at(-1)!
  const daily = wings.includes(type) ? dailyOf(player, rows.slice(-1)) : []
  if (type !== ChapterType.ArtifactGem) return [...usual, ...daily, ...(isFirst ? first_reward : [])]
  // In this dungeon, a reward is a group of goods and the number of draws.
  return usual.flatMap(([group = 0, num = 0]) => {
    // A reward of [7, 3] means three draws from group 7, weighted by `prob`. The same item can
    // come up more than once, and an empty group gives nothing.
    const goods = tables.Output.getDataByList("groupid", group) ?? []
    return Array.from({ length: goods.length ? num : 0 }, () => pickBy(goods, ({ prob }) => prob).item)
  })
}
