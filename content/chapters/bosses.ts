import fighters from "../battle/Unit.json"
import { growth, levels, tidy } from "../curve"
import { modelOf } from "./beasts"

/** Bosses with several lives change as they lose them: three stages each, each a unit of its own. */
export const STAGES = 3

export interface ManyLives {
  /** Unit and chapter ids begin above this. */
  readonly ids: number
  readonly beast: string
  readonly map: number
  /** The role level of those who come to fight it. */
  readonly level: number
}

const prey = [
  { beast: "boar", map: 1 },
  { beast: "stag", map: 2 },
  { beast: "octopus", map: 6 },
  { beast: "yeti", map: 9 },
  { beast: "sphinx", map: 7 },
]

export const denBeasts: readonly ManyLives[] = [
  { ids: 60010, beast: "bear", map: 3, level: 20 },
  { ids: 60020, beast: "toad", map: 4, level: 45 },
  { ids: 60030, beast: "ember_dragon", map: 12, level: 80 },
]
export const greatBlot: ManyLives = { ids: 130010, beast: "great_blot", map: 14, level: 60 }
export const guildPrey: readonly ManyLives[] = prey.map((boss, i) => ({
  ...boss,
  ids: 70010 + 10 * i,
  level: 30 + 15 * i,
}))

export const stagesOf = ({ ids }: ManyLives) => levels(STAGES, stage => ids + stage)

export const bossUnits = [...denBeasts, greatBlot, ...guildPrey].flatMap(boss =>
  stagesOf(boss).map((id, i) => {
    const strength = growth(boss.level) * (1 + 0.25 * i)
    return {
      ...fighters.find(unit => unit.id === 301 + i)!,
      ...{
        id,
        model: modelOf(boss.beast),
        att: tidy(40 * strength),
        hp: tidy(4000 * strength),
        def: tidy(6 * strength),
      },
    }
  }),
)
