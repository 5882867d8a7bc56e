/*
 * Makes one chapter per life of `greatBlot`; chapter and boss unit share the id.
 */
import { modelOf } from "./beasts"
import { greatBlot, livesOf } from "./bosses"

export default livesOf(greatBlot).map((id, i) => ({
  id,
  index: 1,
  level: i + 1,
  map: greatBlot.map,
  part: 1,
  bossID: id,
  time: 60,
  bossModel: modelOf(greatBlot.beast),
}))
