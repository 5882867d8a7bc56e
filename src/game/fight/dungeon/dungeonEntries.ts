import { type LevelRow, partsOfLevel, wings } from "../../../battle/chapter/chapterTables"
import { ChapterType } from "../../../battle/enums"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import type { Row } from "../../../config/Tables"
import { countRed } from "../../../ui/red/countRed"
import type { Opening } from "../../../ui/view/enterViews"
import { owned, ownedText } from "../../shared/prices"
import { PrivilegeCardEffect } from "../../trade/privilege/PrivilegeDefine"

/** The dungeons in the order in which players find them. */
export function listedModes(): Row<"Chapter_type">[] {
  return (configChapter_type.getDatas() ?? []).filter(({ order }) => order > 0).sort((a, b) => a.order - b.order)
}

export function isOpen({ open_id }: Row<"Chapter_type">, tells = false): boolean {
  return !open_id || ISN("RoleDataCache").CheckFuncOpen(open_id, tells)
}

/** The screen behind a dungeon's door, with its arguments. */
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
  readonly most: number
}

/** The keys of a dungeon's door; none where it stands open. */
export function keysOf(type: ChapterType): Keys | undefined {
  const entry = ConfigGlobal.res_chapter.find(([mode]) => mode === type)
  if (!entry) return undefined
  const [, most, [gtid = 0]] = entry
  const more = ISN("PrivilegeDataCache").getPrivilegeCardValue(PrivilegeCardEffect.SCRIPT, type)
  return { gtid, held: owned(gtid), most: most + more }
}

export function keysText({ gtid, most }: Keys): string {
  return ownedText(gtid, most)
}

// The open doors to which the player has a key.
countRed("MainView/tab-3", () => listedModes().filter(mode => isOpen(mode) && keysOf(mode.id)?.held).length)

// Levels

/** The level that the player fights next. */
export function levelOf(type: ChapterType): number {
  return Math.max(chapterDataCache.getDungeonInfoByID(type).cur_level, 1)
}

/** The parts of a level in order, or the lives of a boss. */
export function rowsOf(type: ChapterType, level: number): readonly LevelRow[] {
  return partsOfLevel(ISN("ConfigMgr").tables, type, level)
}

export interface Prize {
  readonly gtid: number
  readonly count: number
  /** Whole per cent, where only some come out. */
  readonly chance?: number
}

/** How many gems come out of a level's group of goods; 0 where all goods do. */
export function drawsOf(type: ChapterType, level: number): number {
  return type === ChapterType.ArtifactGem ? (rowsOf(type, level).at(-1)?.reward?.[0]?.[1] ?? 0) : 0
}

/** What a level gives whoever wins it. Gems come out of a group of goods, each with its chance. */
export function prizesOf(type: ChapterType, level: number): Prize[] {
  const { reward = [], daily_reward = reward } = rowsOf(type, level).at(-1) ?? {}
  const goods = type === ChapterType.WorldBoss ? ConfigGlobal.world_boss_daily_reward : daily_reward
  if (type !== ChapterType.ArtifactGem) return goods.map(([gtid = 0, count = 0]) => ({ gtid, count }))
  return goods.flatMap(([group = 0]) => {
    const outcomes = configOutput.getDataByList("groupid", group) ?? []
    const total = outcomes.reduce((sum, { prob }) => sum + prob, 0)
    return outcomes.map(({ item: [gtid = 0, count = 0], prob }) => ({
      gtid,
      count,
      chance: Math.floor((100 * prob) / total),
    }))
  })
}
