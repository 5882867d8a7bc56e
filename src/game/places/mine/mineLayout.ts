import { mine_colomn_count, mine_row_count } from "./MysteryDefine"

export const CELL = 112
export const [WIDE, HIGH] = [CELL * mine_colomn_count, CELL * mine_row_count]
/** Rows of nodes above the first row that can be hit, for scrolling. SEEN_ABOVE of them are visible at rest. */
export const ROWS_ABOVE = 4
export const SEEN_ABOVE = 1
