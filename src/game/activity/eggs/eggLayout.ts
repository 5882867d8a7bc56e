export const EGGS_AT_MOST = 16
export const MILESTONES = 5

/** Four, nine or sixteen eggs lie in a square. */
export const columnsOf = (eggs: number) => (eggs <= 4 ? 2 : eggs <= 9 ? 3 : 4)
