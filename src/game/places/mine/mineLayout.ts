import { mine_colomn_count, mine_row_count } from "./MysteryDefine"

export const CELL = 112
export const [WIDE, HIGH] = [CELL * mine_colomn_count, CELL * mine_row_count]
/** Rows of nodes above the first row that can be hit, for scrolling. SEEN_ABOVE of them are visible at rest. */
export const ROWS_ABOVE = 4
export const SEEN_ABOVE = 1
/** The lower edges of blocks reach into the next row. Those above the visible rows are hidden at rest. */
const LIP = 6
export const SHOWN_HIGH = HIGH + SEEN_ABOVE * CELL - LIP
/** The additional height of the window at 0 m, where the hero stands in front of the sky: room for tall hats. */
export const MORE_SKY = 40
/** The y position of the blocks in the window, except while the mine scrolls. */
export const RESTING = HIGH / 2
