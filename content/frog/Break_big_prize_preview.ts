/*
 * Turns the extra grand prizes of single floors into preview rows, so that the preview and the
 * floors' prizes share one source.
 */
import { EGGS, treasures } from "./eggs"

/**
 * Ids count from 0 here: floor 3 comes first and gets `EGGS * 100`, with `level` as a list of one
 * floor.
 */
export default treasures.map(([floor, good_id], i) => ({ id: EGGS * 100 + i, type: EGGS, good_id, level: [floor] }))
