import { growth, levels, powerAgainst } from "../curve"
import { boss, monster, strong } from "./foes"

/**
 * Dungeons that players enter by level, with guards of their own on each. Their strength is counted on the road's scale,
 * which heroes climb faster than their level: better equipment and skills come on top.
 */
export interface Dungeon {
  /** Unit ids: this plus ten times the level. */
  readonly units: number
  readonly levels: number
  readonly map: number
  readonly monster: string
  readonly boss: string
  /** Where level 1 stands on the scale, for those who just found the door; and how far each further level is from it. */
  readonly from: number
  readonly step: number
  /** What moves the monsters where they don't simply attack. */
  readonly ai?: string
}

const dungeon = (
  units: number,
  levels: number,
  map: number,
  [monster, boss]: [string, string],
  from: number,
  step: number,
) => ({ units, levels, map, monster, boss, from, step }) satisfies Dungeon

export const mint: Dungeon = dungeon(20000, 30, 5, ["crow", "captain"], 22, 4.8)
export const quarry: Dungeon = dungeon(21000, 30, 11, ["mole", "gem_worm"], 27, 4.8)
export const hollow: Dungeon = dungeon(22000, 20, 14, ["moth", "knight"], 105, 4)
export const paddock: Dungeon = dungeon(23000, 20, 13, ["hare", "stag"], 54, 5.5)
export const descent: Dungeon = { ...dungeon(24000, 15, 8, ["ghost", "knight"], 54, 6), ai: "tfmonster" }
export const cards: Dungeon = dungeon(25000, 60, 10, ["inkblot", "moon_owl"], 80, 1.5)

export const strengthOf = ({ from, step }: Dungeon, level: number) => growth(from + step * (level - 1))
export const guardOf = ({ units }: Dungeon, level: number, kind: 0 | 1) => units + 10 * level + kind

/** The power of heroes who win it. */
export const powerOf = (dungeon: Dungeon, level: number) => powerAgainst(strengthOf(dungeon, level))

export const guards = [mint, quarry, hollow, paddock, descent, cards].flatMap(dungeon =>
  levels(dungeon.levels, level => {
    const strength = strengthOf(dungeon, level)
    const { ai } = dungeon
    return [
      { ...monster(guardOf(dungeon, level, 0), dungeon.monster), ...strong(strength, 30, 110), speed: 300 },
      { ...boss(guardOf(dungeon, level, 1), dungeon.boss), ...strong(strength, 45, 1250), speed: 190 },
      // On a lane they only walk and strike.
    ].map(guard => (ai ? { ...guard, ai, skills: [] } : guard))
  }).flat(),
)
