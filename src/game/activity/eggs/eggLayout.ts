/** The largest number of eggs on a floor. */
export const EGGS_AT_MOST = 16
export const MILESTONES = 5

/** The number of columns of the square in which four, nine or sixteen eggs are laid out. */
export const columnsOf = (eggs: number) => (eggs <= 4 ? 2 : eggs <= 9 ? 3 : 4)
