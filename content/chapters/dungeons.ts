import { growth, levels, powerAgainst } from "../curve"
import { boss, monster, strong } from "./foes"

/**
 * Dungeons with levels. Each level has its own monsters. Players get stronger faster than their level rises, so the
 * strength of the monsters does, too.
 */
export interface Dungeon {
  /** Unit ids start at this number plus ten times the level. */
  readonly units: number
  readonly levels: number
  readonly map: number
  readonly monster: string
  readonly boss: string
  /** Bosses that take turns with the first one. Only their looks differ. */
  readonly otherBosses?: readonly string[]
  /** The strength of the first level and the increase per level, as levels for `growth`. */
  readonly from: number
  readonly step: number
  /** The AI of the monsters, if they don't use the default one. */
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

export const mint: Dungeon = dungeon(20000, 46, 5, ["crow", "captain"], 22, 4.8)
export const quarry: Dungeon = dungeon(21000, 45, 11, ["mole", "gem_worm"], 27, 4.8)
export const hollow: Dungeon = dungeon(22000, 35, 14, ["moth", "knight"], 105, 4)
export const paddock: Dungeon = dungeon(23000, 35, 13, ["hare", "stag"], 54, 5.5)
export const descent: Dungeon = { ...dungeon(24000, 15, 8, ["ghost", "knight"], 54, 6), ai: "tfmonster" }
export const cards: Dungeon = {
  ...dungeon(25000, 99, 10, ["inkblot", "moon_owl"], 80, 1.5),
  otherBosses: ["knight", "ember_dragon", "sphinx"],
}

export const strengthOf = ({ from, step }: Dungeon, level: number) => growth(from + step * (level - 1))
export const bossOf = ({ boss, otherBosses = [] }: Dungeon, level: number) =>
  [boss, ...otherBosses][(level - 1) % (1 + otherBosses.length)]!
export const guardOf = ({ units }: Dungeon, level: number, kind: 0 | 1) => units + 10 * level + kind

/** Returns the combat power that is needed to win a level. */
export const powerOf = (dungeon: Dungeon, level: number) => powerAgainst(strengthOf(dungeon, level))

export const guards = [mint, quarry, hollow, paddock, descent, cards].flatMap(dungeon =>
  levels(dungeon.levels, level => {
    const strength = strengthOf(dungeon, level)
    const { ai } = dungeon
    return [
      { ...monster(guardOf(dungeon, level, 0), dungeon.monster), ...strong(strength, 30, 110), speed: 300 },
      { ...boss(guardOf(dungeon, level, 1), bossOf(dungeon, level)), ...strong(strength, 45, 1250), speed: 190 },
      // On lanes, monsters only walk and attack.
    ].map(guard => (ai ? { ...guard, ai, skills: [] } : guard))
  }).flat(),
)
