import { TaskKind } from "../tasks/kinds"
import { levels } from "./levels"

export default levels.map(({ id }) => ({
  id: 5004_000 + id,
  desc: { en: `Solve puzzle ${id}`, de: `Löse Rätsel ${id}` },
  condition: [TaskKind.Lamps, id, 1],
  reward: [
    [1001, 10 + 5 * id],
    [2, 20 + 10 * id],
  ],
}))
