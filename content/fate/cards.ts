import { AttribDefine, AttributeBonus } from "../../src/config/contract/attributes"
import type { Both } from "../both"

const { crit_rate, hp_recovery, double_hit, skill_dam_extra, counter, partner_dam_extra, crit_dam } = AttribDefine

/** A suit of fate cards. It has one card per quality, and a skill ("art") that its cards give. */
interface Suit {
  readonly id: number
  readonly name: Both
  readonly icon: string
  /** The name of the skill, its attribute, and the attribute's value at level 1 in 1/10000. */
  readonly art: Both
  readonly attribute: number
  readonly value: number
}

export const suits: readonly Suit[] = [
  {
    id: 1,
    name: ["Star", "Stern"],
    icon: "falling-star",
    art: ["Guiding light", "Leitstern"],
    attribute: crit_rate,
    value: 20,
  },
  { id: 2, name: ["Moon", "Mond"], icon: "moon", art: ["High tide", "Hohe Flut"], attribute: hp_recovery, value: 10 },
  {
    id: 3,
    name: ["Tower", "Turm"],
    icon: "evil-tower",
    art: ["Thick walls", "Dicke Mauern"],
    attribute: AttributeBonus.Defence,
    value: 60,
  },
  {
    id: 4,
    name: ["Storm", "Sturm"],
    icon: "tornado",
    art: ["Second gust", "Zweite Bö"],
    attribute: double_hit,
    value: 20,
  },
  {
    id: 5,
    name: ["Dragon", "Drache"],
    icon: "dragon-spiral",
    art: ["Old fire", "Altes Feuer"],
    attribute: skill_dam_extra,
    value: 60,
  },
  {
    id: 6,
    name: ["Mirror", "Spiegel"],
    icon: "mirror-mirror",
    art: ["Returned blow", "Zurückgeworfen"],
    attribute: counter,
    value: 20,
  },
  {
    id: 7,
    name: ["Road", "Weg"],
    icon: "path-distance",
    art: ["Good company", "Gute Begleitung"],
    attribute: partner_dam_extra,
    value: 60,
  },
  {
    id: 8,
    name: ["Thread", "Faden"],
    icon: "yarn",
    art: ["Tied fast", "Festgeknüpft"],
    attribute: crit_dam,
    value: 80,
  },
]

/** Adjectives in the names of cards by quality, from 1. */
const adjectives: readonly Both[] = [
  ["Faint", "blasse"],
  ["Clear", "klare"],
  ["Bright", "helle"],
  ["Radiant", "strahlende"],
  ["Blazing", "lodernde"],
  ["Eternal", "ewige"],
]

export const cardOf = (quality: number, suit: number) => 100 * quality + suit
/** Returns the id of the item that turns into a card. */
export const goodsOf = (card: number) => 30000 + card
export const artOf = (suit: number) => 7800 + suit
export const FUSED = 6

export const cards = adjectives.flatMap(([en, de], i) =>
  suits.map(({ id, name, icon }) => ({
    fate_id: cardOf(i + 1, id),
    quality: i + 1,
    suit: id,
    name: { en: `The ${en} ${name[0]}`, de: `Der ${de} ${name[1]}` },
    icon,
  })),
)
