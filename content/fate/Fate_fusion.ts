import { artOf, cardOf, FUSED, suits } from "./cards"

const BLAZING = 5
const RADIANT = 4

/** Two cards of a suit are fused into its eternal card, and two eternal cards into another one with a new skill. */
export default suits.map(({ id: suit, name }) => {
  const fused = cardOf(FUSED, suit)
  return {
    id: suit,
    get_fate_id: fused,
    material_fate_id: [
      [cardOf(BLAZING, suit), cardOf(RADIANT, suit)],
      [cardOf(BLAZING, suit), cardOf(BLAZING, suit)],
      [fused, fused],
    ],
    passive_skill_group: suits.flatMap(({ id }) => (id === suit ? [] : [artOf(id)])),
    same_kind: [1, 2, 3, 4, 5, 6].map(quality => cardOf(quality, suit)),
    // Masculine nouns in -e end in -en here: "einen Drachen".
    desc: {
      en: `Fold a blazing ${name[0].toLowerCase()} with another or a radiant one.`,
      de: `Falte einen lodernden ${name[1].replace(/e$/, "en")} mit einem weiteren oder einem strahlenden.`,
    },
  }
})
