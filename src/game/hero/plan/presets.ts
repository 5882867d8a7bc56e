/** What the preset tab asks: whether to send the choices, or to leave without. */
export const SAVE = 1
export const LEAVE = 2

/** Choices that the player went back for. The next list from the server leaves them as they are. */
export const held: { plans: readonly number[] | null } = { plans: null }
