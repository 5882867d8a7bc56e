import type { MonsterSnapshot, RoleSnapshot } from "../../build/generated/messages"
import { ChapterType } from "../../src/battle/enums"
import { BattleMainServer } from "../../src/battle/runner/BattleMainServer"
import { fightOf } from "../../src/battle/runner/fightOf"
import { newSeed } from "../chance"
import type { World } from "../World"

export interface WarFight {
  type: ChapterType
  id: number
  random_seed: number
  roles: RoleSnapshot[]
  monsters: MonsterSnapshot[]
  isWon: boolean
  /** What the first side has left, of 10000. */
  hp: number
  /** What the second side has left, of 10000. */
  otherHp: number
  seconds: number
}

const chapters = { [ChapterType.CrossWarPvp]: 170001, [ChapterType.CrossWarMonster]: 180001 }
const HP = 1002
const WHOLE = 10_000

/** Decides a fight on a war map by the clients' own rules. */
export function decideWarFight(world: World, roles: RoleSnapshot[], monster?: MonsterSnapshot): WarFight {
  const type = monster ? ChapterType.CrossWarMonster : ChapterType.CrossWarPvp
  const id = chapters[type]
  const random_seed = newSeed()
  const data = fightOf(world.tables, type, id, random_seed, roles, monster)
  const most = (role?: RoleSnapshot) => role?.attr_list.find(({ k }) => k === HP)?.v ?? 1
  const full = [most(roles[0]), monster ? data.monster!.getAttribByInt(HP) : most(roles[1])] as const

  const fight = new BattleMainServer(world.tables, random_seed)
  const left = { value1: 0, value2: 0, value3: 0 }
  fight.toResultExt = values => Object.assign(left, values)
  fight.start(data)
  const isWon = fight.runToEnd() === 0
  const share = (hp: number, whole: number) => Math.min(Math.max(Math.round((hp / whole) * WHOLE), 0), WHOLE)
  return {
    type,
    id,
    random_seed,
    roles,
    monsters: monster ? [monster] : [],
    isWon,
    hp: share(left.value1, full[0]),
    otherHp: share(left.value2, full[1]),
    seconds: Math.ceil(left.value3),
  }
}
