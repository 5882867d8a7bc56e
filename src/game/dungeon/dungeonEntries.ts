import { format } from "../../base/format"
import { ChapterType } from "../../battle/enums"
import { ConfigGlobal } from "../../config/ConfigGlobal"
import type { Row } from "../../config/Tables"
import type { OpenFunction } from "../../ui/view/OpenFunction"

/** The privilege that lets players keep more keys. */
const MORE_KEYS = 7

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
  const more = ISN("PrivilegeDataCache")?.getPrivilegeCardValue(MORE_KEYS, type) ?? 0
  return { gtid, held: ISN("BagModel").getGoodsCountByGoodsGtid(gtid), most: most + more }
}

export function keysText({ held, most }: Keys): string {
  return format("%s/%s", held, most)
}

export function isOpen({ open_id }: Row<"Chapter_type">, tells = false): boolean {
  return !open_id || ISN("RoleDataCache").CheckFuncOpen(open_id as OpenFunction, tells)
}

/** The screen behind a dungeon's door, with its arguments. */
export function screenOf(type: ChapterType): readonly [view: string, ...args: unknown[]] {
  switch (type) {
    case ChapterType.WorldBoss:
      return ["WorldBossView"]
    case ChapterType.Team3:
      return ["MakeTeamView"]
    case ChapterType.Wing:
    case ChapterType.Wing2:
    case ChapterType.Wing3:
      return ["WingDungeonView", type - ChapterType.Wing + 1]
    default:
      return ["DungeonInfoView", type]
  }
}

/** The land of a map, as screens show it. */
export function sceneryOf(mapId: number): string {
  return `scenery/${configMap.getDataByKey(mapId)?.path.split("/").at(-1)}/page`
}

/** Who waits at the end of a level, and whose land it is. */
export function guardOf(type: ChapterType, level = 1) {
  const rows = chapterDataCache.getConfig(type)
  return rows?.getDataByList("index", level)?.[0] ?? rows?.getDatas()?.[0]
}
