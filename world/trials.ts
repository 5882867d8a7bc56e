import type { DungeonInfo } from "../build/generated/messages"
import { chaptersOf, type LevelRow, wings } from "../src/battle/chapter/chapterTables"
import { ChapterType } from "../src/battle/enums"
import { ConfigGlobal } from "../src/config/ConfigGlobal"
import { FATE_REWARD, NEXT_KEY, TeamDungeonKey, TrialKey } from "../src/config/contract/trials"
import type { Player } from "./Player"
import type { FightStart } from "./simulateFight"
import type { World } from "./World"

declare module "./Feature" {
  interface PlayerData {
    dungeon: {
      /** By mode. */
      records: Record<number, Trial>
      won: Record<number, number>
      /** The last day on which the floors of the house of cards gave their daily reward. */
      fatePaid: number
      /** The running fight. It is saved, because the client may report its result after a restart. */
      fight?: FightStart
    }
  }
}

/** A player's progress in a dungeon. */
interface Trial {
  /** The highest level won. */
  best: number
  /** The next level. In wing trials it is reset to the first one each day. */
  next: number
  resets: number
  /** The value of `best` at the start of the day. */
  capFrom: number
}

/** Modes whose record contains the next level instead of the last one won. */
export const advancingModes: readonly ChapterType[] = [
  ChapterType.Solo,
  ChapterType.Team3,
  ChapterType.Fate,
  ChapterType.StrategyActivity,
  ChapterType.Seven,
]
/** Those of them in which a won level can't be repeated. */
const wonOnce: readonly ChapterType[] = [ChapterType.Fate, ChapterType.StrategyActivity]

/** Returns the levels of a dungeon in order. */
export function levelsOf({ tables }: World, type: ChapterType): readonly LevelRow[] {
  const rows = chaptersOf(tables, type)?.rows ?? []
  return wings.includes(type) ? rows.filter(({ part_type }) => part_type === type) : rows
}

export function trialOf(player: Player, type: ChapterType): Trial {
  const { records } = player.data("dungeon")
  records[type] ??= { best: 0, next: 1, resets: 0, capFrom: 0 }
  return records[type]
}

/** The highest level won; 0: none. */
export function bestOf(player: Player, type: ChapterType): number {
  return trialOf(player, type).best
}

/** Stores a won level and unlocks the next one. */
export function passLevel(player: Player, type: ChapterType, level: number): void {
  const trial = trialOf(player, type)
  trial.best = Math.max(trial.best, level)
  // A stage that was started yesterday doesn't skip today's first ones.
  if (level === trial.next) trial.next = level + 1
  countWin(player, type)
  sendTrial(player, type)
}

export function countWin(player: Player, type: ChapterType, times = 1): void {
  const { won } = player.data("dungeon")
  won[type] = (won[type] ?? 0) + times
}

/** Whether the player has reached today's last stage of a wing trial. More difficulties unlock each day. */
export function isAtLimit(player: Player, type: number): boolean {
  const { next, capFrom } = trialOf(player, type)
  const rows = player.world.tables.Dark_trial_chapter.rows
  const stageOf = (level: number) => rows.find(row => row.part_type === type && row.level === level)
  const [stage, known] = [stageOf(next), stageOf(capFrom)]
  const mastered = known ? known.difficulty - Number(known.star < 5) : 0
  return !stage || stage.difficulty > mastered + ConfigGlobal.back_trial_chapter_difficulty_dailyunlock
}

/** Converts the progress to the format of messages. */
export function dungeonInfoOf(player: Player, type: number): DungeonInfo {
  const { best, next, resets, capFrom } = trialOf(player, type)
  if (wings.includes(type)) {
    const last = levelsOf(player.world, type).length
    const ext = [
      { k: TrialKey.CapFrom, v: capFrom },
      { k: TrialKey.IsAtLimit, v: Number(isAtLimit(player, type)) },
      { k: TrialKey.ResetsUsed, v: resets },
      { k: TrialKey.IsShown, v: 1 },
    ]
    return { type, max_level: best, cur_level: Math.min(next, last), day_times: 0, ext }
  }
  const isFateDue = type === ChapterType.Fate && best > 0 && player.data("dungeon").fatePaid !== player.world.day()
  const ext = isFateDue ? [{ k: FATE_REWARD, v: 1 }] : []
  if (type === ChapterType.Solo) ext.push({ k: NEXT_KEY, v: player.data("den").keyAt })
  if (type === ChapterType.Team3)
    ext.push({ k: TeamDungeonKey.OpenDay, v: player.world.openDay() }, { k: TeamDungeonKey.BestLevel, v: best })
  if (!advancingModes.includes(type)) return { type, max_level: best, cur_level: best + 1, day_times: 0, ext }
  // After the last level it can be repeated, except in modes of `wonOnce`.
  const last = wonOnce.includes(type) ? Infinity : (levelsOf(player.world, type).at(-1)?.index ?? 1)
  return { type, max_level: Math.min(best + 1, last), cur_level: best + 1, day_times: 0, ext }
}

export function sendTrial(player: Player, type: ChapterType): void {
  player.send("dungeon.dungeon_update_s2c", { dungeon: dungeonInfoOf(player, type) })
}
