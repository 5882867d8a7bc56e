import type { Both } from "../both"

/** What cards tell of. Each suit has a card of every quality, and an art that its cards lend. */
interface Suit {
  readonly name: Both
  readonly icon: string
  /** What its cards strengthen: the attribute, and how much at the first level, of 10000. */
  readonly art: Both
  readonly attribute: number
  readonly value: number
}

export const suits: readonly Suit[] = [
  {
    name: ["Star", "Stern"],
    icon: "falling-star",
    art: ["Guiding light", "Leitstern"],
    attribute: 1004,
    value: 20,
  },
  { name: ["Moon", "Mond"], icon: "moon", art: ["High tide", "Hohe Flut"], attribute: 1012, value: 10 },
  {
    name: ["Tower", "Turm"],
    icon: "evil-tower",
    art: ["Thick walls", "Dicke Mauern"],
    attribute: 3024,
    value: 60,
  },
  { name: ["Storm", "Sturm"], icon: "tornado", art: ["Second gust", "Zweite Bö"], attribute: 1016, value: 20 },
  { name: ["Dragon", "Drache"], icon: "dragon-spiral", art: ["Old fire", "Altes Feuer"], attribute: 1045, value: 60 },
  {
    name: ["Mirror", "Spiegel"],
    icon: "mirror-mirror",
    art: ["Returned blow", "Zurückgeworfen"],
    attribute: 1017,
    value: 20,
  },
  {
    name: ["Road", "Weg"],
    icon: "path-distance",
    art: ["Good company", "Gute Begleitung"],
    attribute: 1047,
    value: 60,
  },
  { name: ["Thread", "Faden"], icon: "yarn", art: ["Tied fast", "Festgeknüpft"], attribute: 1005, value: 80 },
]

/** By quality, from 1. */
const tellings: readonly Both[] = [
  ["Faint", "blasse"],
  ["Clear", "klare"],
  ["Bright", "helle"],
  ["Radiant", "strahlende"],
  ["Blazing", "lodernde"],
  ["Eternal", "ewige"],
]

export const cardOf = (quality: number, suit: number) => 100 * quality + suit
/** Goods that become the card. */
export const goodsOf = (card: number) => 30000 + card
export const artOf = (suit: number) => 7800 + suit
export const FUSED = 6

export const cards = tellings.flatMap(([en, de], i) =>
  suits.map(({ name, icon }, j) => ({
    fate_id: cardOf(i + 1, j + 1),
    quality: i + 1,
    suit: j + 1,
    name: { en: `The ${en} ${name[0]}`, de: `Der ${de} ${name[1]}` },
    icon,
  })),
)
