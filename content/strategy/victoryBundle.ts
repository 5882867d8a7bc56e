/** The id of the bundle that is sold after the last chapter is won. */
export const VICTORY_BUNDLE = 40011
