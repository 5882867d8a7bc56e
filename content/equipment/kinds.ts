import { AttribDefine } from "../../src/config/contract/attributes"

/** The adjectives in the names of pieces, by quality from 1. In German, the first part of a compound noun. */
export const qualityNames: readonly [en: string, de: string][] = [
  ["Scrap", "Schnipsel"],
  ["Cardboard", "Papp"],
  ["Parchment", "Pergament"],
  ["Velvet", "Samt"],
  ["Lacquered", "Lack"],
  ["Vermilion", "Zinnober"],
  ["Rosewood", "Rosenholz"],
  ["Jade", "Jade"],
  ["Gilded", "Gold"],
  ["Firstborn", "Ur"],
]

export interface Piece {
  /** The location, 1 to 10. */
  readonly part: number
  /** The job type that can wear it. 0: all. */
  readonly job: number
  /** Each icon is used for two qualities. */
  readonly icons: readonly string[]
  readonly en: string
  readonly de: string
  /** The attributes at quality 3 and level 1. All except attack speed grow with the level. */
  readonly gives: readonly (readonly [attribute: number, value: number])[]
  /** The id of a ranged weapon's bullet. */
  readonly bullet?: number
}

/** Returns the base attributes. Every piece has all four, so that any two can be compared. */
const gives = (health: number, attack: number, defence: number, speed: number) =>
  [
    [AttribDefine.hp, health],
    [AttribDefine.att, attack],
    [AttribDefine.def, defence],
    [AttribDefine.att_speed, speed],
  ] as const

const weapon = gives(20, 30, 1, 200)

export const pieces: readonly Piece[] = [
  {
    part: 1,
    job: 1,
    icons: ["wood-stick", "bo", "wood-club", "spiked-bat", "trident"],
    en: "Stick",
    de: "stock",
    gives: weapon,
  },
  {
    part: 1,
    job: 2,
    icons: ["broadsword", "katana", "winged-sword", "rune-sword", "relic-blade"],
    en: "Blade",
    de: "klinge",
    gives: weapon,
  },
  {
    part: 1,
    job: 3,
    icons: ["bow-arrow", "high-shot", "pocket-bow", "crossbow", "bow-string"],
    en: "Bow",
    de: "bogen",
    gives: weapon,
    bullet: 1,
  },
  {
    part: 1,
    job: 4,
    icons: ["wizard-staff", "crystal-wand", "bird-scepter", "orb-wand", "winged-scepter"],
    en: "Staff",
    de: "stab",
    gives: weapon,
    bullet: 3,
  },
  {
    part: 1,
    job: 5,
    icons: ["sharp-axe", "battle-axe", "magic-axe", "fire-axe", "battered-axe"],
    en: "Axe",
    de: "axt",
    gives: weapon,
  },
  {
    part: 1,
    job: 6,
    icons: ["thrown-daggers", "plain-dagger", "stiletto", "sacrificial-dagger", "bone-knife"],
    en: "Thorns",
    de: "dornen",
    gives: weapon,
    bullet: 1,
  },
  {
    part: 1,
    job: 7,
    icons: ["fairy-wand", "lunar-wand", "fire-ring", "flame-claws", "sun-priest"],
    en: "Wand",
    de: "zepter",
    gives: weapon,
    bullet: 3,
  },
  {
    part: 2,
    job: 0,
    icons: ["visored-helm", "pointy-hat", "crested-helmet", "barbute", "crown"],
    en: "Helmet",
    de: "helm",
    gives: gives(150, 2, 2, 100),
  },
  {
    part: 3,
    job: 0,
    icons: ["carnival-mask", "domino-mask", "totem-mask", "duality-mask", "mecha-mask"],
    en: "Mask",
    de: "maske",
    gives: gives(90, 6, 1, 200),
  },
  {
    part: 4,
    job: 0,
    icons: ["shoulder-armor", "shoulder-scales", "spiked-shoulder-armor", "metal-scales", "armoured-shell"],
    en: "Pauldrons",
    de: "schulterplatten",
    gives: gives(110, 3, 2, 100),
  },
  {
    part: 5,
    job: 0,
    icons: ["chest-armor", "scale-mail", "layered-armor", "leather-armor", "armor-vest"],
    en: "Coat",
    de: "mantel",
    gives: gives(240, 1, 4, 100),
  },
  {
    part: 6,
    job: 0,
    icons: ["arm-bandage", "bracer", "bracers", "forearm", "mechanical-arm"],
    en: "Bracers",
    de: "armschienen",
    gives: gives(60, 8, 1, 200),
  },
  {
    part: 7,
    job: 0,
    icons: ["winter-gloves", "gloves", "gauntlet", "mailed-fist", "armor-punch"],
    en: "Gloves",
    de: "handschuhe",
    gives: gives(50, 10, 1, 300),
  },
  {
    part: 8,
    job: 0,
    icons: ["belt-buckles", "belt", "belt-armor", "heart-armor", "black-belt"],
    en: "Belt",
    de: "gürtel",
    gives: gives(130, 2, 2, 100),
  },
  {
    part: 9,
    job: 0,
    icons: ["trousers", "leg-armor", "greaves", "armored-pants", "armor-cuisses"],
    en: "Greaves",
    de: "beinschienen",
    gives: gives(140, 2, 3, 100),
  },
  {
    part: 10,
    job: 0,
    icons: ["boots", "leather-boot", "metal-boot", "walking-boot", "steeltoe-boots"],
    en: "Boots",
    de: "stiefel",
    gives: gives(90, 4, 1, 300),
  },
]

/** The additional attributes that pieces can have. */
export const extras = [
  AttribDefine.crit_rate,
  AttribDefine.double_hit,
  AttribDefine.counter,
  AttribDefine.vertigo,
  AttribDefine.miss,
  AttribDefine.hp_recovery,
  AttribDefine.skill_crit_rate,
]

/** Returns the value of an additional attribute, in parts of 10000. Regeneration is lower: it applies every second. */
export const extraOf = (attribute: AttribDefine, quality: number) =>
  (attribute === AttribDefine.hp_recovery ? 6 : 80) * quality

export const equipmentId = ({ part, job }: Piece, quality: number) => 10000 * part + 1000 * job + 10 * quality + 1

export const iconOf = ({ icons }: Piece, quality: number) => icons[Math.ceil(quality / 2) - 1]!
