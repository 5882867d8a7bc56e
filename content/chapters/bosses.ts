import { growth, levels, tidy } from "../curve"
import { boss, monster, strong } from "./foes"

/** A boss with several stages. Each stage is a stronger unit. */
export interface ManyLives {
  /** Unit and chapter ids are this number plus the stage, from 1. */
  readonly ids: number
  readonly beast: string
  readonly map: number
  readonly lives: number
  /** The strength of the first stage and the increase per stage, as levels for `growth`. */
  readonly from: number
  readonly step: number
  /** Factor for the health of bosses that whole guilds fight. */
  readonly bulk?: number
  /** Factor for the attack. */
  readonly fury?: number
}

/** New players defeat a few stages, the strongest players most of them. */
export const greatBlot: ManyLives = { ids: 130000, beast: "great_blot", map: 14, lives: 80, from: 8, step: 2.4 }

export const denBeasts: readonly ManyLives[] = [
  { ids: 60100, beast: "bear", map: 3, lives: 60, from: 36, step: 1 },
  { ids: 60200, beast: "toad", map: 4, lives: 60, from: 66, step: 1 },
  { ids: 60300, beast: "ember_dragon", map: 12, lives: 60, from: 96, step: 1 },
]

const seven = ["boar", "stag", "bear", "toad", "octopus", "sphinx", "yeti"]
export const trialBeasts: readonly ManyLives[] = seven.map((beast, day) => ({
  ids: 230100 + 100 * day,
  beast,
  map: 1 + day,
  lives: 30,
  from: 20 + 4 * day,
  step: 6,
  // A hero who falls gets nothing for the lives taken so far.
  fury: 0.3,
}))

const prey = [
  { beast: "boar", map: 1 },
  { beast: "stag", map: 2 },
  { beast: "octopus", map: 6 },
  { beast: "yeti", map: 9 },
  { beast: "sphinx", map: 7 },
]
/** The beasts return twice, stronger each time. */
export const guildPrey: readonly ManyLives[] = [...prey, ...prey, ...prey].map((target, i) => ({
  ...target,
  ids: 70010 + 10 * i,
  lives: 3,
  from: 30 + 15 * i,
  step: 5,
  bulk: 100,
}))

export const livesOf = ({ ids, lives }: ManyLives) => levels(lives, life => ids + life)

/** Small and large training dummies for trying an artifact. */
export const sandbags = { beast: "golem", small: 210001, large: 210002 }

const bags = [sandbags.small, sandbags.large].map((id, i) => ({
  ...(i ? boss : monster)(id, sandbags.beast),
  skills: [],
  att: 1,
  def: 1,
  hp: tidy((i ? 3000 : 300) * growth(60)),
}))

export const bossUnits = [
  ...[...denBeasts, greatBlot, ...trialBeasts, ...guildPrey].flatMap(kind =>
    livesOf(kind).map((id, i) => ({
      ...boss(id, kind.beast),
      // The server controls the bosses of the hunt.
      ...(guildPrey.includes(kind) && { ai: "t20boss" }),
      ...strong(growth(kind.from + kind.step * i), 20 * (kind.fury ?? 1), 500 * (kind.bulk ?? 1)),
    })),
  ),
  ...bags,
]
