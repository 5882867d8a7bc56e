/*
 * Defines ten monsters for the war, two on each of five maps, and derives their battle units.
 * `Monster.ts` and `Unit.ts` both draw on this list, so icons and units share their ids.
 */
import { monster, strong } from "../chapters/foes"
import { growth } from "../curve"

/** The monsters on each map (`scene`). `sign` is their icon on the map, `level` the hero level that matches them. */
export const monsters: readonly { id: number; scene: number; beast: string; sign: string; level: number }[] = [
  { id: 180101, scene: 1, beast: "hedgehog", sign: "hedgehog", level: 66 },
  { id: 180102, scene: 1, beast: "wolf", sign: "wolf-head", level: 74 },
  { id: 180201, scene: 2, beast: "fox", sign: "fox-head", level: 76 },
  { id: 180202, scene: 2, beast: "bandit", sign: "hood", level: 86 },
  { id: 180301, scene: 3, beast: "scorpion", sign: "scorpion", level: 86 },
  { id: 180302, scene: 3, beast: "jackal", sign: "direwolf", level: 96 },
  { id: 180401, scene: 4, beast: "penguin", sign: "penguin", level: 96 },
  { id: 180402, scene: 4, beast: "golem", sign: "ice-golem", level: 106 },
  { id: 180501, scene: 5, beast: "crane", sign: "egyptian-bird", level: 72 },
  { id: 180502, scene: 5, beast: "ghost", sign: "ghost", level: 90 },
]

/**
 * `strong` is spread last, so its columns win over those of `monster`. Strength is taken at 1.65
 * times the level: the hedgehog with 66 gets `growth(108.9)`, which is 1.05 to the power of 107.9.
 */
export const units = monsters.map(({ id, beast, level }) => ({
  ...monster(id, beast),
  ...strong(growth(1.65 * level), 28, 1300),
}))
