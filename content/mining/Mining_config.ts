import { hardnessOf, levels, rounds, soils } from "./rules"

const COLUMNS = 5
/** One cell of so many hides something, from the third row on. */
const [GIFTS, BLASTS] = [17, 50]

/** What lies in a cell: the field is the same for everybody, and no two fields are alike. */
function soilAt(level: number, round: number, row: number, column: number): number {
  const plain = hardnessOf(level, round)
  if (row < 2) return plain
  const cell = (row - 2) * COLUMNS + column + level * 7 + round * 11
  if (cell % BLASTS === 23) return soils.blast(level)
  return cell % GIFTS === 9 ? soils.gift(level) : plain
}

export default levels.flatMap(level =>
  rounds.flatMap(round => {
    const group = 5 * (level - 1) + round + 1
    const isLast = round === rounds.length - 1
    const high = 4 + level + Math.floor(round / 2)
    const lines = Array.from({ length: high }, (_, row) =>
      Array.from({ length: COLUMNS }, (_, column) => soilAt(level, round, row, column)),
    )
    if (isLast) lines.push([soils.boss(level), 0, 0, 0, 0])
    return lines.map((row, i) => ({ id: group * 100 + i + 1, group, row: [row] }))
  }),
)
