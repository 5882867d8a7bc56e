import { SIDE } from "./beads"

/** The distance between the centres of two neighbouring cells. */
export const PITCH = 116
const LEFT = -290
const TOP = 292

/** The centre of a cell. Cells from 36 on are below the board: new beads enter from there. */
export const placeOf = (cell: number) => ({ x: LEFT + (cell % SIDE) * PITCH, y: TOP - Math.floor(cell / SIDE) * PITCH })
/** The centres of the outermost cells. */
export const edges = { left: LEFT, right: LEFT + (SIDE - 1) * PITCH, top: TOP, bottom: TOP - (SIDE - 1) * PITCH }

/** The centres of the monsters, who stand on the hill behind the witch. */
export const monsters = [-252, -90, 90, 252].map(x => ({ x, y: 605 }))
