/** The storage key of the chosen language. The boot screen reads it before the game starts. */
export const LANGUAGE = "curlan"

/** Storage keys: the area, server and role for the next start, and the last server and account. */
export const AREA = "choosePlatName"
export const CHOSEN_SERVER = "chooseServerId"
export const CHOSEN_ROLE = "chooseRoleId"
export const LAST_SERVER = "lastServerId"
export const LAST_ACCOUNT = "lastAcc"
