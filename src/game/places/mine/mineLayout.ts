import { mine_colomn_count, mine_row_count } from "./MysteryDefine"

export const CELL = 112
export const [WIDE, HIGH] = [CELL * mine_colomn_count, CELL * mine_row_count]
/** Rows kept above the first that can be dug; one of them shows where the player comes from. */
export const ROWS_ABOVE = 4
export const SEEN_ABOVE = 1
