import { modelOf } from "./beasts"
import { greatBlot, stagesOf } from "./bosses"

export default stagesOf(greatBlot).map((id, i) => ({
  ...{ id, index: 1, level: i + 1, map: greatBlot.map, part: 1, bossID: id, time: 90 },
  bossModel: modelOf(greatBlot.beast),
}))
