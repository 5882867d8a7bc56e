import type { Point } from "../../../../base/V2"
import type { RoleInfo } from "../scene/GameRole"

interface MonsterInfo {
  monster_id: number
  monster_type: number
  pos: Point
}

/** Who is still on the map, by their ids. */
export class ComposeGameDataCache {
  readonly roleMap = new Map<number, RoleInfo>()
  readonly monsterMap = new Map<number, MonsterInfo>()
}
