import { ChapterType } from "../../../battle/enums"
import { BattleData, PlayerData } from "../../../battle/runner/BattleData"
import { BattleDataFill, type RoleSnapshot } from "../../../battle/runner/BattleDataFill"

/** Where every player is a side, known by the role's id. Elsewhere the first stands left, the second right. */
const ofMany: readonly ChapterType[] = [ChapterType.WorldBoss, ChapterType.Team3, ChapterType.Team20]

/** A fight whose fighters come from the server. */
export function fightOf(
  type: ChapterType,
  chapterId: number,
  seed: number,
  roles: readonly RoleSnapshot[],
): BattleData {
  const data = new BattleData()
  data.chapterType = type
  data.chapterId = chapterId
  data.seed = seed
  const fill = new BattleDataFill(ISN("ConfigMgr").tables)
  for (const [i, role] of roles.entries()) {
    const side = new PlayerData(ofMany.includes(type) ? Number(role.id) : i + 1)
    fill.setPlayerList(role, side, type)
    data.playerList.set(side.id, side)
  }
  return data
}
