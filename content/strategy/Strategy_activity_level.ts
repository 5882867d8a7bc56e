import { PLANS } from "../chapters/plans"
import { levels } from "../curve"
import { equipmentId, pieces } from "../equipment/kinds"

/** The character's level by the number of won chapters. It can change its job at levels 15, 30, 50 and 70. */
export const heroLevels = [12, 16, 21, 26, 31, 37, 43, 50, 57, 64, 70]

const parts = levels(10, part => pieces.find(piece => piece.part === part)!)
/** The quality of the equipment. It starts with the lowest one that has extra attributes, and ends with the highest. */
const qualityAt = (won: number) => 4 + Math.floor(won * 0.6)

export default heroLevels.slice(0, PLANS + 1).map((level, won) => ({
  chapter_progress: won,
  level,
  equipments: parts.map(piece => equipmentId(piece, qualityAt(won))),
  refresh_cost: 10 + 5 * won,
}))
