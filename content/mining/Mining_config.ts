import { hardnessOf, levels, rounds, soils } from "./rules"

const COLUMNS = 5
/** From the third row on, one in this number of cells holds gift ore. */
const GIFTS = 17
/** From the third row on, one in this number of cells holds blasting ore. */
const BLASTS = 50

/** The soil of a cell. It depends only on the arguments, so all players get the same field. */
function soilAt(level: number, round: number, row: number, column: number): number {
  const plain = hardnessOf(level, round)
  if (row < 2) return plain
  const cell = (row - 2) * COLUMNS + column + level * 7 + round * 11
  if (cell % BLASTS === 23) return soils.blast(level)
  return cell % GIFTS === 9 ? soils.gift(level) : plain
}

export default levels.flatMap(level =>
  rounds.flatMap(round => {
    const group = rounds.length * (level - 1) + round + 1
    const isLast = round === rounds.length - 1
    const height = 4 + level + Math.floor(round / 2)
    const lines = Array.from({ length: height }, (_, row) =>
      Array.from({ length: COLUMNS }, (_, column) => soilAt(level, round, row, column)),
    )
    if (isLast) lines.push([soils.boss(level), 0, 0, 0, 0])
    return lines.map((row, i) => ({ id: group * 100 + i + 1, group, row: [row] }))
  }),
)
