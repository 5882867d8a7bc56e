import fighters from "../battle/Unit.json"
import { growth, levels, tidy } from "../curve"
import { modelOf } from "./beasts"

/**
 * Dungeons that players enter by level. Each level has a guard of its own, as strong as heroes are about when the level
 * comes within their reach.
 */
export interface Dungeon {
  /** Unit ids: this plus ten times the level. */
  readonly units: number
  readonly levels: number
  readonly map: number
  readonly monster: string
  readonly boss: string
  /** The role level at which level 1 can be won, and how many role levels each further one takes. */
  readonly from: number
  readonly step: number
}

export const mint: Dungeon = { units: 20000, levels: 30, map: 5, monster: "crow", boss: "captain", from: 8, step: 3.6 }
export const quarry: Dungeon = {
  units: 21000,
  levels: 30,
  map: 11,
  monster: "mole",
  boss: "gem_worm",
  from: 11,
  step: 3.6,
}
export const hollow: Dungeon = { units: 22000, levels: 20, map: 14, monster: "moth", boss: "knight", from: 62, step: 3 }
export const paddock: Dungeon = { units: 23000, levels: 20, map: 13, monster: "hare", boss: "stag", from: 27, step: 4 }

export const strengthOf = ({ from, step }: Dungeon, level: number) => growth(from + step * (level - 1))
export const guardOf = ({ units }: Dungeon, level: number, kind: 0 | 1) => units + 10 * level + kind

const unit = (id: number) => fighters.find(unit => unit.id === id)!

export const guards = [mint, quarry, hollow, paddock].flatMap(dungeon =>
  levels(dungeon.levels, level => {
    const strength = strengthOf(dungeon, level)
    const strong = (att: number, hp: number) => ({
      ...{ att: tidy(att * strength), hp: tidy(hp * strength), def: tidy(5 * strength) },
    })
    return [
      { ...unit(201), id: guardOf(dungeon, level, 0), model: modelOf(dungeon.monster), ...strong(30, 110), speed: 300 },
      { ...unit(301), id: guardOf(dungeon, level, 1), model: modelOf(dungeon.boss), ...strong(45, 1250), speed: 190 },
    ]
  }).flat(),
)
