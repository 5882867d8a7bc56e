import type { BattleCommand, RoleSnapshot } from "../build/generated/messages"
import { chapterServerMap } from "../src/battle/chapter/chapterServerMap"
import type { ChapterType } from "../src/battle/enums"
import { BattleMainServer } from "../src/battle/runner/BattleMainServer"
import { fightOf } from "../src/battle/runner/fightOf"
import type { World } from "./World"

/** The data with which a fight was started. */
export interface FightStart {
  type: ChapterType
  level: number
  chapterId: number
  seed: number
  role: RoleSnapshot
  openDay: number
}

/** Whether fights of this mode can run headless. */
export const canSimulate = (type: ChapterType) => chapterServerMap.has(type)

/** Repeats a fight that a client reports, with its manual casts, to check the result. */
export function simulateFight(
  { tables }: World,
  { type, chapterId, seed, role, openDay }: FightStart,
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
