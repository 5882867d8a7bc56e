import { SIDE } from "./beads"

/** From the middle of one bead to the next. */
export const PITCH = 116
const [LEFT, TOP] = [-294, 292]

/** Where a bead lies on the board; cells below it have their places too. */
export const placeOf = (cell: number) => ({ x: LEFT + (cell % SIDE) * PITCH, y: TOP - Math.floor(cell / SIDE) * PITCH })
export const edges = { left: LEFT, right: LEFT + (SIDE - 1) * PITCH, top: TOP, bottom: TOP - (SIDE - 1) * PITCH }

/** Where the monsters stand over the board: the inner ones further back. */
export const monsters = [
  { x: -258, y: 500 },
  { x: -90, y: 590 },
  { x: 90, y: 590 },
  { x: 258, y: 500 },
]
