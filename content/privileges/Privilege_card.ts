import { both } from "../both"
import { cards } from "./cards"

/** The lines on each card: its daily reward and its effects. */
export default cards.flatMap(({ id, effects, dailyText }) => {
  const gift = dailyText ? [{ desc: both(dailyText), value: [] as number[] }] : []
  const lines = effects.map(([effect, about, value, text]) => ({ desc: both(text), value: [effect, about, value] }))
  return [...gift, ...lines].map((line, i) => ({ id: id * 100 + i, privilege_type: id, ...line }))
})
