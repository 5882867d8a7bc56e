import { cardOf, cards, FUSED } from "./cards"

/** The golden halo, a row of `Effect`. */
const HALO = 48
/** Two cards that can't be worn together. */
const rivals = [cardOf(FUSED, 1), cardOf(FUSED, 2)]

export default cards.map(({ fate_id, quality, name, icon }) => ({
  fate_id,
  name,
  quality,
  icon,
  mutually_exclusive: rivals.includes(fate_id) ? rivals.filter(id => id !== fate_id) : [],
  effect: HALO,
}))
