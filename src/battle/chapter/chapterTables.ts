import type { Pairs } from "../../config/pairs"
import { chapterPart, type Row, type TableName, type Tables } from "../../config/Tables"
import { ChapterType } from "../enums"
import { duelRules } from "./DuelRules"

const tableOf: Readonly<Partial<Record<ChapterType, TableName>>> = {
  [ChapterType.Coin]: "Coin_chapter",
  [ChapterType.Diamond]: "Diamond_chapter",
  [ChapterType.Solo]: "League_solo_chapter",
  [ChapterType.Team20]: "League_gve_chapter",
  [ChapterType.Team3]: "Legacy_team_chapter",
  [ChapterType.Mount]: "Mount_chapter",
  [ChapterType.Fate]: "Fate_chapter",
  [ChapterType.WorldBoss]: "World_boss",
  [ChapterType.StrategyActivity]: "Strategy_activity_chapter",
  [ChapterType.ShenQi]: "Artifact_preview_chapter",
  [ChapterType.ArtifactGem]: "Artifact_gem_chapter",
  [ChapterType.Seven]: "Seven_trial_chapter",
  [ChapterType.TowerDef]: "Reversion_war_chapter",
  [ChapterType.Wing]: "Dark_trial_chapter",
  [ChapterType.Wing2]: "Dark_trial_chapter",
  [ChapterType.Wing3]: "Dark_trial_chapter",
}

/** A row of any chapter table. */
export interface LevelRow {
  readonly id: number
  /** The level or boss to which the row belongs. */
  readonly index: number
  /** The level that players see. */
  readonly level?: number
  readonly map: number
  readonly bossModel?: number
  readonly part_type?: number
  readonly time?: number
  readonly reward?: Pairs
  readonly first_reward?: Pairs
  readonly daily_reward?: Pairs
  /** The server day on which the level opens. */
  readonly unlock_day?: number
}

export interface LevelTable {
  readonly rows: readonly LevelRow[]
  getDataByKey(id: number): LevelRow | undefined
  getDataByList(key: "index", index: number): readonly LevelRow[] | undefined
}

/** Returns a mode's chapter table. Undefined if it has none, and for the main chapter, whose table is split. */
export function chaptersOf(tables: Tables, type: ChapterType): LevelTable | undefined {
  const name = duelRules.get(type)?.table ?? tableOf[type]
  return name && (tables[name] as LevelTable)
}

/** Returns a monster of the main chapter. The same id can have another row in another part of the table. */
export function monsterOf({ MainUnit }: Tables, chapterId: number, unitId: number): Row<"MainUnit"> | undefined {
  return MainUnit.part(chapterPart(chapterId)).getDataByKey(unitId)
}

/** The wing dungeons. They share a table, in which `part_type` is the `ChapterType`. */
export const wings: readonly ChapterType[] = [ChapterType.Wing, ChapterType.Wing2, ChapterType.Wing3]

/** Returns the parts of a level in order, or the lives of a boss. */
export function partsOfLevel(tables: Tables, type: ChapterType, level: number): readonly LevelRow[] {
  const rows = chaptersOf(tables, type)?.getDataByList("index", level) ?? []
  return wings.includes(type) ? rows.filter(({ part_type }) => part_type === type) : rows
}
