import type { Both } from "../both"
import type { Found } from "../foundLooks"

interface Piece {
  readonly id: number
  readonly name: Both
  readonly model: string
  readonly quality: number
}

/** The skill of an artifact. */
interface Art {
  /** Id of the skill in `battle/Skill` from which it is copied. */
  readonly like: number
  /** In parts of 10000. The first one rises with the level. */
  readonly coefficients: readonly number[]
  readonly desc: Both
}

/** Artifacts that the shared level unlocks, with that level. */
export const forged: readonly (Piece & { readonly level: number })[] = [
  { id: 91, level: 1, name: ["First Spark", "Erster Funke"], model: "torch", quality: 4 },
  { id: 92, level: 21, name: ["Dawnbreaker", "Morgenbrecher"], model: "wingedSword", quality: 7 },
]

/** Artifacts that are unlocked with goods. Players can try out their skill before. */
export const found: readonly (Piece & Omit<Found, "attribute" | "value"> & Art)[] = [
  {
    id: 101,
    name: ["Thunderclap", "Donnerschlag"],
    model: "axe_storm",
    icon: "sharp-axe",
    quality: 5,
    goods: 28101,
    skill: 7701,
    art: ["Rolling Thunder", "Rollender Donner"],
    like: 1101,
    coefficients: [30000],
    desc: [
      "Thunder falls on up to five enemies and deals ##1% damage.",
      "Donner fällt auf bis zu fünf Gegner: ##1 % Schaden.",
    ],
  },
  {
    id: 102,
    name: ["Winter's Needle", "Winternadel"],
    model: "spear_ice",
    icon: "ice-spear",
    quality: 6,
    goods: 28102,
    skill: 7702,
    art: ["First Frost", "Erster Frost"],
    like: 1104,
    coefficients: [22000, 10000],
    desc: [
      "Freezes up to six enemies for ##1% damage and may stun them.",
      "Lässt bis zu sechs Gegner gefrieren: ##1 % Schaden, oft betäubend.",
    ],
  },
  {
    id: 103,
    name: ["Phoenix Quill", "Phönixfeder"],
    model: "staff_fire",
    icon: "fire-ray",
    quality: 8,
    goods: 28103,
    skill: 7703,
    art: ["Burning Verse", "Brennender Vers"],
    like: 1107,
    coefficients: [9000],
    desc: [
      "Sets the ground alight: ##1% damage again and again.",
      "Setzt den Boden in Brand: immer wieder ##1 % Schaden.",
    ],
  },
]

/** Returns the picture of an artifact, for lists and for the goods that unlock it. */
export const pictureOf = ({ model }: Piece) => `artifact_${model}`
