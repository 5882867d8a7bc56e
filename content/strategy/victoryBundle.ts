/** Sold to those who have won everything. */
export const VICTORY_BUNDLE = 40011
