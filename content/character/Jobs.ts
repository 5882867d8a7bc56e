import { type Both, both } from "../both"
import { activeSkillOf, passiveSkillOf } from "./jobSkills"

interface Job {
  readonly id: number
  /** The type of its weapon, which also decides which equipment fits. */
  readonly type: number
  readonly passives: readonly number[]
  readonly unit: number
  readonly en: string
  readonly de: string
  /** The position in battle and the description, if they differ from those of the weapon type. */
  readonly place?: Both
  readonly about?: Both
}

const first: Job = { id: 1001, type: 1, passives: [1206], unit: 1, en: "Wanderer", de: "Wanderer" }

const second: Job = {
  id: 1002,
  type: 1,
  passives: [1206, 1201],
  unit: 1,
  en: "Squire",
  de: "Knappe",
  place: ["One step behind", "Gleich dahinter"],
  about: [
    "Carries three swords for others and secretly practises with each.",
    "Trägt drei Schwerter für andere und übt heimlich mit jedem.",
  ],
}

/**
 * The branches of jobs from the second transfer on. From the third transfer on each branch has two lines, each with its
 * own hair. The sixth transfer leads to the awakened job.
 */
const branches = [
  {
    digit: 1,
    hairs: [1, 4],
    // This unit takes less damage, because knights have to reach archers and mages first.
    unit: 4,
    trunk: 2,
    fork: 5,
    passives: [1207, 1202, 1204, 1206, 1201],
    imprints: [10001, 10002, 10003, 10004, 10005, 10006],
    en: "Card Knight,Shieldbearer,Rampart,Bastion,The Unbending",
    de: "Kartenritter,Schildträger,Bollwerk,Bastion,Der Unbeugsame",
    forkEn: "Tearaway,Riptide,Shredstorm,The Untamed",
    forkDe: "Reißaus,Reißflut,Schnipselsturm,Der Ungezähmte",
  },
  {
    digit: 2,
    hairs: [4, 3],
    unit: 2,
    trunk: 3,
    fork: 6,
    passives: [1205, 1203, 1208, 1201, 1206],
    imprints: [10001, 10002, 10004, 10005, 10007, 10008],
    en: "Kite Archer,Wood Ranger,Sharpsight,Skyline Warden,Farthest Star",
    de: "Drachenschütze,Waldläufer,Scharfblick,Himmelswächter,Fernster Stern",
    forkEn: "Snare Setter,Thornmaster,Dusk Hunter,Last Arrow",
    forkDe: "Schlingenleger,Dornenmeister,Dämmerungsjäger,Letzter Pfeil",
  },
  {
    digit: 3,
    hairs: [5, 2],
    unit: 3,
    trunk: 4,
    fork: 7,
    passives: [1209, 1203, 1208, 1201, 1206],
    imprints: [10001, 10002, 10005, 10006, 10007, 10008],
    en: "Lantern Mage,Frostscribe,Tidecaller,Star Reader,Moonscribe",
    de: "Laternenmagier,Frostschreiber,Gezeitenrufer,Sternenleser,Mondschreiber",
    forkEn: "Emberweaver,Cinder Sage,Sunburner,Dawnbringer",
    forkDe: "Glutweber,Aschenweiser,Sonnenbrenner,Morgenbringer",
  },
]

/** Builds a job's id from the transfer, the branch and the line. 1 is the main line, 2 the fork. */
const idOf = (step: number, branch: number, way: number) => 900 + 100 * step + 10 * branch + way

const branchJobs: Job[] = branches.flatMap(branch => {
  const { digit, unit, passives } = branch
  const way = (names: [string, string], type: number, from: number, wayDigit: number) => {
    const german = names[1].split(",")
    return names[0].split(",").map((en, i) => {
      const step = from + i
      return {
        id: idOf(step, digit, wayDigit),
        type,
        unit,
        en,
        de: german[i]!,
        passives: passives.slice(0, step + 1),
      }
    })
  }
  return [...way([branch.en, branch.de], branch.trunk, 2, 1), ...way([branch.forkEn, branch.forkDe], branch.fork, 3, 2)]
})

/** A job that isn't available yet. The tree shows its shadow. */
const unknown: Job = { id: 1141, type: 1, passives: [1206], unit: 1, en: "Bellringer", de: "Glöckner" }

/** Names and descriptions of weapons, by the type of the job. */
const weapons: Record<
  number,
  { icon: string; arms: [string, string]; place: [string, string]; about: [string, string] }
> = {
  1: {
    icon: "walking-boot",
    arms: ["Walking stick", "Wanderstab"],
    place: ["At home anywhere", "Überall zu Hause"],
    about: [
      "Every road begins with somebody who puts on their shoes.",
      "Jeder Weg beginnt damit, dass jemand seine Schuhe anzieht.",
    ],
  },
  2: {
    icon: "broadsword",
    arms: ["Folded blade", "Gefaltete Klinge"],
    place: ["In front, taking blows", "Vorne, im Getümmel"],
    about: [
      "Stands where the paper is thickest and lets nothing through.",
      "Steht, wo das Papier am dicksten ist, und lässt nichts durch.",
    ],
  },
  3: {
    icon: "bow-arrow",
    arms: ["Kite bow", "Drachenbogen"],
    place: ["Far back, seeing all", "Hinten, mit Überblick"],
    about: ["Knows the wind by name and asks it for favours.", "Kennt den Wind beim Namen und bittet ihn um Gefallen."],
  },
  4: {
    icon: "wizard-staff",
    arms: ["Ink staff", "Tintenstab"],
    place: ["At the back, quietly", "Hinten, ganz leise"],
    about: [
      "Writes the weather of a fight, and mostly it is cold.",
      "Schreibt das Wetter eines Kampfes, und meistens wird es kalt.",
    ],
  },
  5: {
    icon: "sharp-axe",
    arms: ["Paper cutter", "Papierschneider"],
    place: ["In the thick of it", "Mittendrin"],
    about: [
      "Has never closed a door that could be kicked open.",
      "Hat noch nie eine Tür geschlossen, die man auftreten kann.",
    ],
  },
  6: {
    icon: "thrown-daggers",
    arms: ["Snare and thorn", "Schlinge und Dorn"],
    place: ["Out of sight", "Außer Sicht"],
    about: ["The fight is over before you hear the string.", "Der Kampf ist vorbei, bevor du die Sehne hörst."],
  },
  7: {
    icon: "fire-ring",
    arms: ["Ember wand", "Glutstab"],
    place: ["At the back, loudly", "Hinten, sehr laut"],
    about: [
      "In a world of paper, few carry fire. Fewer carry it well.",
      "In einer Welt aus Papier tragen wenige Feuer. Noch weniger tragen es gut.",
    ],
  },
}

/**
 * The recommended pets and skills of each branch. The first entry is for jobs before the branches. All have the highest
 * quality, because "best set" prefers recommended ones to all others.
 */
const recommended: readonly (readonly [pets: readonly number[], skills: readonly number[]])[] = [
  [
    [2602, 2702],
    [1062, 1064],
  ],
  [
    [2602, 2702],
    [1061, 1062],
  ],
  [
    [2701, 2601],
    [1059, 1064],
  ],
  [
    [2701, 2702],
    [1060, 1063],
  ],
]

/** The hero's level from which each passive skill is active. */
const passiveLevels = [1, 15, 30, 50, 70]

/** Passive skills whose effect doesn't depend on their level. They stay at level 1; each transfer raises the others. */
const fixedPassives = [1201, 1204, 1208]

/** Returns the male and the female model of a job in the default dress. */
export const bodiesOf = (id: number) => [10 * id + 1, 10 * id + 2] as const

function stepOf(id: number): number {
  return id === first.id ? 0 : id === second.id ? 1 : Math.floor(id / 100) - 9
}

function nextOf(id: number): number[] {
  const step = stepOf(id)
  if (id === first.id) return [second.id]
  if (id === second.id) return branches.map(({ digit }) => idOf(2, digit, 1))
  if (id === unknown.id || step === 6) return []
  return step === 2 ? [id + 100, id + 101] : [id + 100]
}

function beforeOf(id: number): number {
  const step = stepOf(id)
  return step === 0
    ? 0
    : step === 1
      ? first.id
      : step === 2
        ? second.id
        : step === 3
          ? idOf(2, Math.floor(id / 10) % 10, 1)
          : id - 100
}

export default [first, second, ...branchJobs, unknown].map(job => {
  const { id, type, passives, unit, en, de } = job
  const step = stepOf(id)
  const branch = branches.find(({ digit }) => step > 1 && digit === Math.floor(id / 10) % 10)
  const { icon, arms, place, about } = { ...weapons[type]!, ...job }
  const [pets, skills] = recommended[branch?.digit ?? 0]!
  return {
    fashion: [
      [9, bodiesOf(id)],
      [10, [18, 28]],
      [11, [15, 25]],
      [12, [19, 29]],
      [13, [20, 30]],
      [14, [31, 32]],
    ],
    id,
    type,
    model: unit,
    change_times: step,
    unlock: id === unknown.id ? 0 : 1,
    scale: 1,
    skin: branch?.hairs[(id % 10) - 1] ?? 1,
    name: { en, de },
    job_pos: both(place),
    desc: both(about),
    job_desc: both(about),
    skill: [[1, [activeSkillOf(type, step), 1]]],
    passive_skill: passives.map((passive, i) => [
      passiveLevels[i],
      [passiveSkillOf(passive), fixedPassives.includes(passive) ? 1 : 1 + step],
    ]),
    recommend_skill: skills,
    recommend_pet: pets,
    passive_imprint: step < 5 ? [] : branch!.imprints,
    job_change: nextOf(id),
    front_job: beforeOf(id),
    position: [0, 0, 0, 0],
    transmog_list: [0, type],
    arms_icon: icon,
    arms_name: both(arms),
    arms_desc: both(place),
    job_icon: `job_${id}#job_${id}#job_${id}_2`,
  }
})
