import { ChapterType } from "../../src/battle/enums"
import { boss, monster, strong } from "../chapters/foes"
import { growth, levels, tidy } from "../curve"

/** The three trials. Each stage is a fight against a boss and its flock. Five stages are a difficulty. */
export const trials = [
  { mode: ChapterType.Wing, map: 12, flock: "moth", bosses: ["moon_owl", "sphinx"] },
  { mode: ChapterType.Wing2, map: 10, flock: "crow", bosses: ["yeti", "stag"] },
  { mode: ChapterType.Wing3, map: 8, flock: "moth", bosses: ["ember_dragon", "sphinx"] },
]
export const STAGES = 20
export const STARS = 5

/** Strength of the monsters. The first stages suit heroes who have just unlocked wings. */
const strengthOf = (stage: number) => growth(115 + 5.5 * stage)
export const idOf = (mode: ChapterType, stage: number) => 1000 * mode + stage
export const guardOf = (mode: ChapterType, stage: number, kind: 0 | 1) => 10_000 * mode + 10 * stage + kind
export const bossOf = ({ bosses }: (typeof trials)[number], stage: number) => bosses[stage % bosses.length]!

export const guards = trials.flatMap(trial =>
  levels(STAGES, stage => {
    const strength = strengthOf(stage)
    return [
      { ...monster(guardOf(trial.mode, stage, 0), trial.flock), ...strong(strength, 20, 160) },
      { ...boss(guardOf(trial.mode, stage, 1), bossOf(trial, stage)), ...strong(strength, 42, 1500) },
    ]
  }).flat(),
)

export const powerOf = (stage: number) => tidy(160 * strengthOf(stage))
