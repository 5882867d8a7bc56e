import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { ParkKind } from "../ParkingDefine"

/** The bays of private yards are 1 to 4; those of public ones, 11 to 20, are the same on each floor. */
export const FIRST_PUBLIC = 11

/** Where bays stand, from the middle of the yard; the far ones first. */
export const privateBays: readonly (readonly [x: number, y: number])[] = [
  [-178, 24],
  [178, 24],
  [-178, -232],
  [178, -232],
]
const COLUMN = 292
export const publicBays: readonly (readonly [x: number, y: number])[] = Array.from({ length: 10 }, (_, i) => [
  ((i % 5) - 2) * COLUMN,
  i < 5 ? 24 : -232,
])
export const PUBLIC_WIDTH = 5 * COLUMN + 12

/** The bay that shows a place of a yard. */
export function bayOf(type: ParkKind, pos: number): number {
  return type === ParkKind.Public ? ((pos - 1) % ConfigGlobal.park_public_each_num) + FIRST_PUBLIC : pos
}

/** The place that a bay stands for. */
export function placeOf(type: ParkKind, floor: number, bay: number): number {
  return type === ParkKind.Public ? ConfigGlobal.park_public_each_num * (floor - 1) + bay - FIRST_PUBLIC + 1 : bay
}

export function floorOf(type: number, pos: number): number {
  return type === ParkKind.Public ? Math.ceil(pos / ConfigGlobal.park_public_each_num) : 0
}
