import type { BattleCommand, RoleSnapshot } from "../build/generated/messages"
import { ChapterSolo } from "../src/battle/chapter/ChapterSolo"
import { type ChapterClass, chapterServerMap } from "../src/battle/chapter/chapterServerMap"
import { ChapterType } from "../src/battle/enums"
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

/** Modes that the server can repeat, although the common headless runner has no rules for them. */
const serverOnly: ReadonlyMap<ChapterType, ChapterClass> = new Map([[ChapterType.Seven, ChapterSolo]])

class Simulation extends BattleMainServer {
  protected override rulesOf(type: ChapterType): ChapterClass | undefined {
    return super.rulesOf(type) ?? serverOnly.get(type)
  }
}

/** Whether the server can repeat fights of this mode. */
export const canSimulate = (type: ChapterType) => chapterServerMap.has(type) || serverOnly.has(type)

/** Repeats a fight that a client reports, with its manual casts, to check the result. */
export function simulateFight(
  { tables }: World,
  { type, chapterId, seed, role, openDay }: FightStart,
  isByHand: boolean,
  casts: readonly BattleCommand[],
): BattleMainServer {
  const data = fightOf(tables, type, chapterId, seed, [role])
  data.openServerDay = openDay
  const fight = new Simulation(tables, seed)
  fight.start2(data, Number(isByHand), casts)
  fight.runToEnd()
  return fight
}
