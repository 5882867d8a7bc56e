import type { Point } from "../../../../base/V2"
import type { RoleInfo } from "../scene/GameRole"

interface MonsterInfo {
  monster_id: number
  monster_type: number
  pos: Point
}

/** The characters and monsters on the map, by id. */
export class ComposeGameDataCache {
  readonly roleMap = new Map<number, RoleInfo>()
  readonly monsterMap = new Map<number, MonsterInfo>()
}
