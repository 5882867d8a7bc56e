/** Why `PlanConfirmView` opens: the player saves the presets, or leaves unsaved ones behind. */
export const SAVE = 1
export const LEAVE = 2

/** Opens `RolePlanView` on the page of presets. */
export const PRESETS = 3
