interface Calling {
  readonly id: number
  /** What its weapon is; the equipment of the kind fits. */
  readonly type: number
  readonly skill: number
  readonly passives: readonly number[]
  readonly unit: number
  readonly en: string
  readonly de: string
}

const first: Calling = { id: 1001, type: 1, skill: 1103, passives: [1206], unit: 1, en: "Wanderer", de: "Wanderer" }

/**
 * Every branch from its first transfer on. From the third one a branch has two ways to go on; the sixth step is the
 * awakened calling.
 */
const branches = [
  {
    ...{ digit: 1, unit: 1, trunk: 2, fork: 5 },
    skills: [1103, 1102, 1106, 1110, 1110, 1110],
    forkSkills: [1102, 1109, 1112, 1112],
    passives: [1207, 1202, 1204, 1201, 1206],
    en: "Foldblade,Card Knight,Shieldbearer,Rampart,Bastion,The Unbending",
    de: "Faltklinge,Kartenritter,Schildträger,Bollwerk,Bastion,Der Unbeugsame",
    forkEn: "Tearaway,Riptide,Shredstorm,The Untamed",
    forkDe: "Reißaus,Reißflut,Schnipselsturm,Der Ungezähmte",
  },
  {
    ...{ digit: 2, unit: 2, trunk: 3, fork: 6 },
    skills: [1112, 1111, 1112, 1112, 1111, 1112],
    forkSkills: [1107, 1107, 1108, 1108],
    passives: [1205, 1203, 1206, 1201, 1208],
    en: "Dartfolder,Kite Archer,Wood Ranger,Sharpsight,Skyline Warden,Farthest Star",
    de: "Pfeilfalter,Drachenschütze,Waldläufer,Scharfblick,Himmelswächter,Fernster Stern",
    forkEn: "Snare Setter,Thornmaster,Dusk Hunter,Last Arrow",
    forkDe: "Schlingenleger,Dornenmeister,Dämmerungsjäger,Letzter Pfeil",
  },
  {
    ...{ digit: 3, unit: 3, trunk: 4, fork: 7 },
    skills: [1101, 1104, 1104, 1105, 1104, 1104],
    forkSkills: [1107, 1101, 1101, 1101],
    passives: [1209, 1203, 1208, 1201, 1206],
    en: "Inkling,Lantern Mage,Frostscribe,Tidecaller,Star Reader,Moonscribe",
    de: "Tintenlehrling,Laternenmagier,Frostschreiber,Gezeitenrufer,Sternenleser,Mondschreiber",
    forkEn: "Emberweaver,Cinder Sage,Sunburner,Dawnbringer",
    forkDe: "Glutweber,Aschenweiser,Sonnenbrenner,Morgenbringer",
  },
]

/** Job ids: 1, the way (1 trunk, 2 fork), the branch, the step. */
const idOf = (way: number, branch: number, step: number) => 1000 + 100 * way + 10 * branch + step

const callings: Calling[] = branches.flatMap(branch => {
  const { digit, unit, passives } = branch
  const way = (names: [string, string], skills: number[], type: number, from: number, wayDigit: number) => {
    const german = names[1].split(",")
    return names[0].split(",").map((en, i) => {
      const step = from + i
      return {
        ...{ id: idOf(wayDigit, digit, step), type, unit, skill: skills[i]!, en, de: german[i]! },
        passives: passives.slice(0, Math.min(step, 5)),
      }
    })
  }
  return [
    ...way([branch.en, branch.de], branch.skills, branch.trunk, 1, 1),
    ...way([branch.forkEn, branch.forkDe], branch.forkSkills, branch.fork, 3, 2),
  ]
})

/** What a weapon is called and how it fights, by the type of the job. */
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
    place: ["Far back, seeing all", "Ganz hinten, mit Überblick"],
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

/** The role level at which each passive skill joins in. */
const passiveLevels = [1, 15, 30, 50, 70]
const both = ([en, de]: readonly [string, string]) => ({ en, de })

export default [first, ...callings].map(({ id, type, skill, passives, unit, en, de }) => {
  const step = id === first.id ? 0 : id % 10
  const [way, branch] = [Math.floor(id / 100) % 10, Math.floor(id / 10) % 10]
  const next = [idOf(way, branch, step + 1), ...(step === 2 ? [idOf(2, branch, 3)] : [])]
  const before = step === 1 ? first.id : step === 3 ? idOf(1, branch, 2) : id - 1
  const { icon, arms, place, about } = weapons[type]!
  return {
    fashion: [[9, [unit, unit]]],
    ...{ id, type, model: unit, change_times: step, unlock: 1, scale: 1, skin: 1 + branch },
    name: { en, de },
    job_pos: both(place),
    desc: both(arms),
    job_desc: both(about),
    skill: [[1, [skill, Math.min(10, 1 + 2 * step)]]],
    passive_skill: passives.map((passive, i) => [passiveLevels[i], [passive, Math.min(10, 1 + step)]]),
    passive_imprint: step < 5 ? [] : [10001, 10002, 10003, 10004],
    job_change: step === 0 ? branches.map(({ digit }) => idOf(1, digit, 1)) : step < 6 ? next : [],
    front_job: step ? before : 0,
    position: [0, 0, 0, 0],
    transmog_list: [type],
    arms_icon: icon,
    arms_name: both(arms),
    arms_desc: both(place),
    job_icon: icon,
  }
})
