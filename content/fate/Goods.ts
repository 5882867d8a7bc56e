/*
 * Lists one item for each fate card, and one that offers a choice among the quality 5 cards.
 */
import { GoodsType } from "../../src/config/contract/goods"
import { cardOf, cards, goodsOf, suits } from "./cards"

/**
 * effect holds the card's own id, while id is the item's: 30505 turns into card 505. Items rank
 * one quality above their cards, so the choice has 6.
 */
export default [
  ...cards.map(({ fate_id, quality, name, icon }) => ({
    id: goodsOf(fate_id),
    name: { en: `Fate: ${name.en}`, de: `Schicksal: ${name.de}` },
    type: GoodsType.Fate,
    quality: quality + 1,
    effect: [fate_id, 1],
    icon,
    icon_group: "icon_fate",
    desc: {
      en: "A fate card. It joins the others as soon as you hold it.",
      de: "Eine Schicksalskarte. Sie gesellt sich zu den anderen, sobald du sie hast.",
    },
  })),
  {
    id: 1026,
    name: { en: "Sealed fate", de: "Versiegeltes Schicksal" },
    type: GoodsType.Choice,
    quality: 6,
    effect: suits.map(({ id }) => [goodsOf(cardOf(5, id)), 1]),
    icon: "card-pickup",
    icon_group: "icon_item",
    desc: { en: "Choose one of eight blazing fates.", de: "Wähle eines von acht lodernden Schicksalen." },
  },
]
