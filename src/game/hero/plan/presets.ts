/** What the preset tab asks: whether to send the choices, or to leave without. */
export const SAVE = 1
export const LEAVE = 2

/** Choices that weren't sent when the player went back to them: the server's next list must not replace them. */
export const held: { plans: readonly number[] | null } = { plans: null }
