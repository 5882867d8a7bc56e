/** The ids of the mounts' talents. */
export const TALENTS = [1, 2, 3]
/** The type of a request that repeats failed attempts to raise a talent. */
export const SEVERAL_ATTEMPTS = 1
/** The number of levels for which the hero rides the same mount. */
export const LEVELS_PER_MOUNT = 10
