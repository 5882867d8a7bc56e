import type { Node } from "../../../../engine/Node"

/** The distance between the cards of a line. */
export const CARD_GAP = 8

/** Gives the first `count` cards equal shares of their parent's width, so that the last line of a list has no hole. */
export function shareLine(cards: readonly Node[], count: number): void {
  const room = cards[0]!.parent!.width
  const width = (room - CARD_GAP * (count - 1)) / count
  for (const [i, card] of cards.slice(0, count).entries()) {
    card.width = width
    card.x = (i + 0.5) * width + i * CARD_GAP - room / 2
  }
}
