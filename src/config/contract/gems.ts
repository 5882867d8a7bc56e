/** The slots for gems. */
export const GEM_SLOTS = [1, 2, 3, 4, 5, 6] as const

/** After each multiple of this level, a gem gains a random attribute or one of them rises. */
export const GEM_STEP = 4
