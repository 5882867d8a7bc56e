/** The heights of the lanes, from the first. Fighters of the lanes compare them exactly. */
export const LANES: readonly number[] = [-60, 0, 60]
