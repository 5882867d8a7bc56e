/*
 * Assigns a chapter class to each mode that can be calculated without a screen. Every key of
 * `duelRules` gets `ChapterArena`, so a new duel needs no entry here. A mode without an entry,
 * such as `Team20`, is refused when a headless fight starts.
 */
import { ChapterType } from "../enums"
import type { BattleMain } from "../runner/BattleMain"
import type { BaseChapter } from "./BaseChapter"
import { ChapterArena } from "./ChapterArena"
import { ChapterMain } from "./ChapterMain"
import { ChapterSolo } from "./ChapterSolo"
import { ChapterTeam3 } from "./ChapterTeam3"
import { ChapterWaves } from "./ChapterWaves"
import { ChapterWorldBoss } from "./ChapterWorldBoss"
import { duelRules } from "./DuelRules"

/**
 * The constructor takes only the runner; the row is set later with `setChapter`.
 */
export type ChapterClass = new (runner: BattleMain) => BaseChapter

/** The rules of the modes that can run headless. */
export const chapterServerMap: ReadonlyMap<ChapterType, ChapterClass> = new Map<ChapterType, ChapterClass>([
  ...[...duelRules.keys()].map(type => [type, ChapterArena] as const),
  [ChapterType.Main, ChapterMain],
  [ChapterType.Coin, ChapterWaves],
  [ChapterType.Diamond, ChapterWaves],
  [ChapterType.Fate, ChapterWaves],
  [ChapterType.StrategyActivity, ChapterWaves],
  [ChapterType.ArtifactGem, ChapterWaves],
  [ChapterType.Team3, ChapterTeam3],
  [ChapterType.Solo, ChapterSolo],
  [ChapterType.WorldBoss, ChapterWorldBoss],
])
