import type { Tables } from "../../config/Tables"
import { ChapterType } from "../enums"
import { BattleData, PlayerData } from "./BattleData"
import { BattleDataFill, type MonsterSnapshot, type RoleSnapshot } from "./BattleDataFill"

/** Modes in which each player is a side with the role's id. In other modes, the sides have the ids 1 and 2. */
const teamFights: readonly ChapterType[] = [ChapterType.WorldBoss, ChapterType.Team3, ChapterType.Team20]

/** Creates a fight's data from the server's. It can only be used for one run. */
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
    const place = teamFights.includes(type) ? Number(role.id) : i + 1
    // The war between realms needs the winner's role id after the fight.
    const side = new PlayerData(type === ChapterType.CrossWarPvp && i > 0 ? Number(role.id) : place)
    fill.setPlayerList(role, side, type)
    data.playerList.set(place, side)
  }
  if (monster) data.monster = fill.setMonster(monster)
  return data
}
