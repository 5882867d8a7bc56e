/** As many gates as can be on the way at a time. */
export const GATES = 8
/** The ground is a strip that comes again and again. */
export const GROUND_WIDE = 993
