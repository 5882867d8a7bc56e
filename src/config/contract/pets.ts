/** The slots for pets. */
export const PET_PLACES = [1, 2, 3, 4, 5] as const
