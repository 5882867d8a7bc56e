import { both } from "../both"
import { cards } from "./cards"

export default cards.flatMap(({ id, effects }) =>
  effects.map(([effect, about, value, text], i) => ({
    id: id * 100 + i,
    privilege_type: id,
    desc: both(text),
    value: [effect, about, value],
  })),
)
