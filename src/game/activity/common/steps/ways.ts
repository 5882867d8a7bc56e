/** Values of the first number of `get_way`: the step costs an ad or a bundle. */
export const [AD, BUNDLE] = [1, 2]

/** Whether a step is free. */
export const isFree = ([way]: readonly number[]): boolean => way !== AD && way !== BUNDLE
