/** The heights of the lanes. Units find others in their lane by comparing these values exactly. */
export const LANES: readonly number[] = [-60, 0, 60]
