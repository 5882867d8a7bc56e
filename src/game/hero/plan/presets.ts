/** Why `PlanConfirmView` opens: the player saves the presets, or leaves unsaved ones behind. */
export const SAVE = 1
export const LEAVE = 2

/**
 * The plans chosen on the preset page and not saved yet, by slot. The page applies them to every list that the server
 * sends: after a lost connection, and when the player returns to the page to save them.
 */
export const unsaved = new Map<number, number>()
