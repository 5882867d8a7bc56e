/**
 * The main chapter of the sample game. A region is one difficulty tier. It has ten chapters of five stages with five
 * parts each. The background changes every two chapters.
 */
export interface Land {
  readonly map: number
  readonly path: string
  readonly color: readonly [number, number, number]
  /** Monsters of the waves, from weak to strong, and the boss. */
  readonly monsters: readonly [string, string, string]
  readonly boss: string
}

const land = (map: number, path: string, color: Land["color"], monsters: Land["monsters"], boss: string): Land => ({
  map,
  path: `prefab/map/${path}`,
  color,
  monsters,
  boss,
})

export const lands: readonly Land[] = [
  land(1, "map_meadow", [255, 255, 255], ["slime", "rat", "pumpkin"], "boar"),
  land(2, "map_autumn", [255, 240, 220], ["hedgehog", "fox", "bandit"], "stag"),
  land(3, "map_forest", [235, 250, 235], ["frog", "leaf", "wolf"], "bear"),
  land(4, "map_swamp", [225, 240, 225], ["mushroom", "snail", "bat"], "toad"),
  land(5, "map_town", [255, 250, 240], ["rat", "crow", "bandit"], "captain"),
  land(6, "map_beach", [245, 252, 255], ["crab", "gull", "turtle"], "octopus"),
  land(7, "map_desert", [255, 245, 220], ["scorpion", "snake", "jackal"], "sphinx"),
  land(8, "map_ruins", [245, 235, 250], ["moth", "golem", "ghost"], "knight"),
  land(9, "map_snow", [235, 245, 255], ["penguin", "hare", "wolf"], "yeti"),
  land(10, "map_night", [205, 200, 230], ["bat", "ghost", "inkblot"], "moon_owl"),
  land(11, "map_cave", [200, 200, 230], ["mole", "bat", "golem"], "gem_worm"),
  land(12, "map_lava", [255, 220, 205], ["salamander", "imp", "golem"], "ember_dragon"),
  land(13, "map_sakura", [255, 240, 248], ["butterfly", "fox", "crane"], "blossom_stag"),
  land(14, "map_crystal_cave", [225, 225, 255], ["inkblot", "moth", "golem"], "great_blot"),
]

export const CHAPTERS = 10
export const STAGES = 5
export const PARTS = 5
export const REGIONS = 3

/**
 * Returns the strength of a stage's monsters as a level for `growth`. Stages are counted through all regions, from 0.
 * New players triple their strength within minutes, so the first stages get harder quickly. Daily players are expected
 * to reach stage 30 on the first evening, stage 70 after a week, and the end after three months.
 */
export function levelOfStage(stage: number): number {
  const early = Math.min(stage, 45)
  const late = stage - early
  return 1 + 23 * (1 - Math.exp(-stage / 4)) + 0.66 * stage + 0.007 * early ** 2 + 1.2 * late - 0.003 * late ** 2
}

export function landOf(stage: number): Land {
  const chapter = Math.floor(stage / STAGES)
  return lands[Math.floor(chapter / 2) % lands.length]!
}

/** Returns the unit ids of a stage: three kinds of monsters and a boss. */
export const unitOf = (stage: number, kind: number) => 10000 + 10 * stage + kind
