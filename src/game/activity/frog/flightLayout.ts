/** The maximum number of gates on the screen. */
export const GATES = 8
/** Width of the strip that the ground repeats. */
export const GROUND_WIDE = 993
