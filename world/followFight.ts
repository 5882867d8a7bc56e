import type { BattleCommand, RoleSnapshot } from "../build/generated/messages"
import { chapterServerMap } from "../src/battle/chapter/chapterServerMap"
import type { ChapterType } from "../src/battle/enums"
import { BattleMainServer } from "../src/battle/runner/BattleMainServer"
import { fightOf } from "../src/battle/runner/fightOf"
import type { World } from "./World"

/** What a fight was begun with. */
export interface Begun {
  type: ChapterType
  level: number
  chapterId: number
  seed: number
  role: RoleSnapshot
  openDay: number
}

/** Modes whose fights can be followed without a screen. */
export const canFollow = (type: ChapterType) => chapterServerMap.has(type)

/** Fights once more what a client says it has fought, with the casts that the player made by hand. */
export function followFight(
  { tables }: World,
  { type, chapterId, seed, role, openDay }: Begun,
  isByHand: boolean,
  casts: readonly BattleCommand[],
): BattleMainServer {
  const data = fightOf(tables, type, chapterId, seed, [role])
  data.openServerDay = openDay
  const fight = new BattleMainServer(tables, seed)
  fight.start2(data, Number(isByHand), casts)
  fight.runToEnd()
  return fight
}
