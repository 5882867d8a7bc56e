import type { Tables } from "../../config/Tables"
import { ChapterType } from "../enums"
import { BattleData, PlayerData } from "./BattleData"
import { BattleDataFill, type MonsterSnapshot, type RoleSnapshot } from "./BattleDataFill"

/** Where every player is a side, known by the role's id. Elsewhere the first stands left, the second right. */
const ofMany: readonly ChapterType[] = [ChapterType.WorldBoss, ChapterType.Team3, ChapterType.Team20]

/** A fight as the server tells it. It serves once: who decides and shows a fight fills it twice. */
export function fightOf(
  tables: Tables,
  type: ChapterType,
  chapterId: number,
  seed: number,
  roles: readonly RoleSnapshot[],
  monster?: MonsterSnapshot,
): BattleData {
  const data = new BattleData()
  data.chapterType = type
  data.chapterId = chapterId
  data.seed = seed
  const fill = new BattleDataFill(tables)
  for (const [i, role] of roles.entries()) {
    const place = ofMany.includes(type) ? Number(role.id) : i + 1
    // The war asks for the winner's role when the fight is over.
    const side = new PlayerData(type === ChapterType.CrossWarPvp && i > 0 ? Number(role.id) : place)
    fill.setPlayerList(role, side, type)
    data.playerList.set(place, side)
  }
  if (monster) data.monster = fill.setMonster(monster)
  return data
}
