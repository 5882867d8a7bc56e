import { Goods } from "../../build/generated/goods"
import { both } from "../both"
import { cards, diamondsFor } from "./cards"

/** Returns all diamonds of a card as a percentage of those that its price buys elsewhere, or "" for other cards. */
const rebateOf = ({ price, days, daily }: (typeof cards)[number]) => {
  const [, perDay = 0] = daily.find(([gtid]) => gtid === Goods.Diamond) ?? []
  return days && perDay ? `${100 + Math.round((100 * days * perDay) / diamondsFor(price))}%` : ""
}

export default cards.map(card => ({
  id: card.id,
  privilege_type: both(card.name),
  gift_id: card.bundle,
  open_condition: card.function ?? 0,
  card_poster: card.picture,
  poster_pages: card.picture,
  time: card.days,
  rebate: rebateOf(card),
  name_language_id: both(card.name),
  desc_language_id: both(card.about),
}))
