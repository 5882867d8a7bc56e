import fighters from "../battle/Unit.json"
import { growth, levels, tidy } from "../curve"
import { modelOf } from "./beasts"
import { CHAPTERS, landOf, levelOfStage, REGIONS, STAGES, unitOf } from "./regions"

/** What the three kinds of a wave are like beside each other: steady, quick, sturdy. */
const kinds = [
  { att: 1, hp: 1, speed: 300 },
  { att: 1.2, hp: 0.75, speed: 390 },
  { att: 1.1, hp: 1.8, speed: 260 },
]

/** How they fight, and how their boss does: the lands take turns. Some arts of bosses leave less to their strikes. */
const ways = [
  { waves: [201, 202, 201], leader: 301, share: 1 },
  { waves: [204, 202, 206], leader: 321, share: 0.7 },
  { waves: [205, 202, 203], leader: 311, share: 1 },
  { waves: [208, 202, 207], leader: 331, share: 0.6 },
]

/** Monsters of the road hit for little, so that heroes come to the boss unhurt: there it is decided how far they get. */
const ATTACK = 12
const [BOSS_ATTACK, BOSS_HEALTH] = [69, 2250]
/** A strike or two fells one of them. */
const HEALTH = 130
const DEFENCE = 4

/** Nobody fails in the first chapter. */
const ease = (stage: number) => Math.min(1, 0.65 + 0.04 * stage)

/** A fighter without the one column that this table lacks. */
function fighter(id: number) {
  const { skill_dam_extra, ...unit } = fighters.find(unit => unit.id === id)!
  return unit
}

/** [when hit, –, seconds between, at most, how likely], and what is said then. */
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
  const { waves, leader, share } = ways[Math.floor(stage / (2 * STAGES)) % ways.length]!
  const { skills, ...boss } = fighter(leader)
  return [
    ...kinds.map(({ att, hp, speed }, kind) => ({
      ...fighter(waves[kind]!),
      ...grumbles,
      // None of them is an elite.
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
      // The first bosses have yet to learn their tricks.
      skills: stage < 3 ? [] : stage < 10 ? skills!.slice(0, 1) : skills,
      att: tidy(BOSS_ATTACK * share * strength),
      hp: tidy(BOSS_HEALTH * strength),
      def: tidy(DEFENCE * 1.5 * strength),
    },
  ]
}).flat()
