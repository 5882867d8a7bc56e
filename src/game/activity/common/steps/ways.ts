/** How a step is taken, by the first number of its `get_way`. */
export const [AD, BUNDLE] = [1, 2]

/** All other ways are free. */
export const isFree = ([way]: readonly number[]): boolean => way !== AD && way !== BUNDLE
