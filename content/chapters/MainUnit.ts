import fighters from "../battle/Unit.json"
import { growth, levels, tidy } from "../curve"
import { modelOf } from "./beasts"
import { CHAPTERS, landOf, levelOfStage, REGIONS, STAGES, unitOf } from "./regions"

/** The three kinds of monsters in a wave: average, fast and tough. */
const kinds = [
  { att: 1, hp: 1, speed: 300 },
  { att: 1.2, hp: 0.75, speed: 390 },
  { att: 1.1, hp: 1.8, speed: 260 },
]

/**
 * Fighting styles of monsters and boss, used in turn. Bosses with strong skills have weaker attacks: `share` is their
 * part of the attack, `lateShare` that from stage 41 on, where heroes have better skills themselves.
 */
const ways = [
  { waves: [201, 202, 201], leader: 301, share: 1, lateShare: 1.1 },
  { waves: [204, 202, 206], leader: 321, share: 0.7, lateShare: 0.58 },
  { waves: [205, 202, 203], leader: 311, share: 1, lateShare: 1.15 },
  { waves: [208, 202, 207], leader: 331, share: 0.6, lateShare: 0.5 },
]

/** Attack of normal monsters at a strength of 1. It is low because the bosses are meant to limit the progress. */
const ATTACK = 12
/** Health of normal monsters at a strength of 1. One or two hits defeat them. */
const HEALTH = 130
const DEFENCE = 4
const BOSS_ATTACK = 69
const BOSS_HEALTH = 2250

/** Factor that makes the first chapter easier, so that every player wins it. */
const ease = (stage: number) => Math.min(1, 0.65 + 0.04 * stage)

/** Returns a unit without the column that `MainUnit` doesn't have. */
function fighter(id: number) {
  const { skill_dam_extra, ...unit } = fighters.find(unit => unit.id === id)!
  return unit
}

/** Returns the columns for texts that a unit says when it is hit. `chance` is from 0 to 1. */
const says = (seconds: number, most: number, chance: number, texts: readonly number[]) => ({
  dialogue: [[1, 0, seconds, most, chance]],
  dialogue_list: [[0, 0, ...texts]],
})
const grumbles = says(5, 1, 0.2, [1, 2, 3, 4, 5, 6])
const boasts = says(7, 3, 0.3, [21, 22, 23, 24])

export default levels(REGIONS * CHAPTERS * STAGES, number => {
  const stage = number - 1
  const strength = growth(levelOfStage(stage)) * ease(stage)
  const { monsters, boss: bossName } = landOf(stage)
  const { waves, leader, share, lateShare } = ways[Math.floor(stage / (2 * STAGES)) % ways.length]!
  const { skills, ...boss } = fighter(leader)
  return [
    ...kinds.map(({ att, hp, speed }, kind) => ({
      ...fighter(waves[kind]!),
      ...grumbles,
      // Not an elite monster.
      type: 3,
      id: unitOf(stage, kind),
      model: modelOf(monsters[kind]!),
      speed,
      att: tidy(ATTACK * att * strength),
      hp: tidy(HEALTH * hp * strength),
      def: tidy(DEFENCE * strength),
    })),
    {
      ...boss,
      ...boasts,
      id: unitOf(stage, 9),
      model: modelOf(bossName),
      // The first bosses have no skills.
      skills: stage < 3 ? [] : stage < 10 ? skills!.slice(0, 1) : skills,
      att: tidy(BOSS_ATTACK * (number > 40 ? lateShare : share) * strength),
      hp: tidy(BOSS_HEALTH * strength),
      def: tidy(DEFENCE * 1.5 * strength),
    },
  ]
}).flat()
