import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { ParkKind } from "../../../../config/contract/parking"

/** The id of the first public spot. Private car parks have the spots 1 to 4, each public floor 11 to 20. */
export const FIRST_PUBLIC = 11

/** The coordinates of the spots from the centre of the car park: by rows in private ones, by columns in public ones. */
export const privateSpots: readonly (readonly [x: number, y: number])[] = [
  [-178, 24],
  [178, 24],
  [-178, -232],
  [178, -232],
]
const COLUMN = 292
export const publicSpots: readonly (readonly [x: number, y: number])[] = Array.from({ length: 10 }, (_, i) => [
  (Math.floor(i / 2) - 2) * COLUMN,
  i % 2 ? -232 : 24,
])
export const PUBLIC_WIDTH = 5 * COLUMN + 12

/** Returns the id of the spot that shows a position. Public positions are counted across all floors. */
export function spotOf(type: ParkKind, pos: number): number {
  return type === ParkKind.Public ? ((pos - 1) % ConfigGlobal.park_public_each_num) + FIRST_PUBLIC : pos
}

/** Returns the position that a spot shows. */
export function positionOf(type: ParkKind, floor: number, spot: number): number {
  return type === ParkKind.Public ? ConfigGlobal.park_public_each_num * (floor - 1) + spot - FIRST_PUBLIC + 1 : spot
}

/** Returns the floor of a position; 0 in private car parks. */
export function floorOf(type: ParkKind, pos: number): number {
  return type === ParkKind.Public ? Math.ceil(pos / ConfigGlobal.park_public_each_num) : 0
}
