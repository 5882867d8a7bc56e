import type { MonsterSnapshot, RoleSnapshot } from "../../build/generated/messages"
import { FixMath } from "../../src/base/FixMath"
import { WHOLE } from "../../src/base/shares"
import { ChapterType } from "../../src/battle/enums"
import { BattleMainServer } from "../../src/battle/runner/BattleMainServer"
import { fightOf } from "../../src/battle/runner/fightOf"
import { AttribDefine } from "../../src/config/contract/attributes"
import { newSeed } from "../chance"
import type { World } from "../World"

export interface WarFight {
  type: ChapterType
  id: number
  random_seed: number
  roles: RoleSnapshot[]
  monsters: MonsterSnapshot[]
  isWon: boolean
  /** The hit points that the first side has left, in ten-thousandths. */
  hp: number
  /** The hit points that the second side has left, in ten-thousandths. */
  otherHp: number
  seconds: number
}

/** The ids of the fights' chapters. */
const chapters = { [ChapterType.CrossWarPvp]: 170001, [ChapterType.CrossWarMonster]: 180001 }

/** Simulates a fight on a war map with the same code as the clients. `monster`: the opponent, if it isn't a player. */
export function decideWarFight(world: World, roles: RoleSnapshot[], monster?: MonsterSnapshot): WarFight {
  const type = monster ? ChapterType.CrossWarMonster : ChapterType.CrossWarPvp
  const id = chapters[type]
  const random_seed = newSeed()
  const data = fightOf(world.tables, type, id, random_seed, roles, monster)
  const maxHp = (role?: RoleSnapshot) => role?.attr_list.find(({ k }) => k === AttribDefine.hp)?.v ?? 1
  const full = [maxHp(roles[0]), monster ? data.monster!.getAttribByInt(AttribDefine.hp) : maxHp(roles[1])] as const

  const fight = new BattleMainServer(world.tables, random_seed)
  const left = { value1: 0, value2: 0, value3: 0 }
  fight.toResultExt = values => Object.assign(left, values)
  fight.start(data)
  const isWon = fight.runToEnd() === 0
  const share = (hp: number, whole: number) => FixMath.clamp(Math.round((hp / whole) * WHOLE), 0, WHOLE)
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
