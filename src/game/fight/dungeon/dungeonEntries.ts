import { type LevelRow, partsOfLevel, wings } from "../../../battle/chapter/chapterTables"
import { ChapterType } from "../../../battle/enums"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { PrivilegeCardEffect } from "../../../config/contract/privileges"
import type { Row } from "../../../config/Tables"
import { countRed } from "../../../ui/red/countRed"
import type { Opening } from "../../../ui/view/enterViews"
import { owned, ownedText } from "../../shared/prices"

/** Returns the dungeons in the order of the list. */
export function listedModes(): Row<"Chapter_type">[] {
  return configChapter_type.rows.filter(({ order }) => order > 0).sort((a, b) => a.order - b.order)
}

/** Whether a dungeon is unlocked. `showsTip`: shows the condition if it isn't. */
export function isOpen({ open_id }: Row<"Chapter_type">, showsTip = false): boolean {
  return !open_id || ISN("RoleDataCache").CheckFuncOpen(open_id, showsTip)
}

/** Returns the view of a dungeon and its arguments. */
export function screenOf(type: ChapterType): Opening {
  if (type === ChapterType.WorldBoss) return ["WorldBossView"]
  if (type === ChapterType.Team3) return ["MakeTeamView"]
  if (wings.includes(type)) return ["WingDungeonView", wings.indexOf(type) + 1]
  return ["DungeonInfoView", type]
}

// Keys

export interface Keys {
  readonly gtid: number
  readonly held: number
  readonly max: number
}

/** Returns the keys for a dungeon, or undefined if it needs none. */
export function keysOf(type: ChapterType): Keys | undefined {
  const entry = ConfigGlobal.res_chapter.find(([mode]) => mode === type)
  if (!entry) return undefined
  const [, max, [gtid]] = entry
  const more = ISN("PrivilegeDataCache").getPrivilegeCardValue(PrivilegeCardEffect.SCRIPT, type)
  return { gtid, held: owned(gtid), max: max + more }
}

export function keysText({ gtid, max }: Keys): string {
  return ownedText(gtid, max)
}

// The number of unlocked dungeons for which the player has a key.
countRed("MainView/tab-3", () => listedModes().filter(mode => isOpen(mode) && keysOf(mode.id)?.held).length)

// Levels

/** Returns the next level to win. */
export function levelOf(type: ChapterType): number {
  return Math.max(chapterDataCache.getDungeonInfoByID(type).cur_level, 1)
}

/** Returns the parts of a level in order, or the lives of a boss. */
export function rowsOf(type: ChapterType, level: number): readonly LevelRow[] {
  return partsOfLevel(ISN("ConfigMgr").tables, type, level)
}

export interface Prize {
  readonly gtid: number
  readonly count: number
  /** Chance in per cent, if the prize is drawn. */
  readonly chance?: number
}

/** Returns how many gems are drawn from a level's group of goods. 0: the player gets all goods. */
export function drawsOf(type: ChapterType, level: number): number {
  return type === ChapterType.ArtifactGem ? (rowsOf(type, level).at(-1)?.reward?.[0]?.[1] ?? 0) : 0
}

/** Returns the prizes of a level. Gems are drawn from a group of goods, and have a chance each. */
export function prizesOf(type: ChapterType, level: number): Prize[] {
  const { reward = [], daily_reward = reward } = rowsOf(type, level).at(-1) ?? {}
  const goods = type === ChapterType.WorldBoss ? ConfigGlobal.world_boss_daily_reward : daily_reward
  if (type !== ChapterType.ArtifactGem) return goods.map(([gtid = 0, count = 0]) => ({ gtid, count }))
  const outcomes = configOutput.getDataByList("groupid", goods[0]?.[0] ?? 0) ?? []
  const total = outcomes.reduce((sum, { prob }) => sum + prob, 0)
  return outcomes.map(({ item: [gtid = 0, count = 0], prob }) => ({
    gtid,
    count,
    chance: Math.floor((100 * prob) / total),
  }))
}
