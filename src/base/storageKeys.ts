/** The storage key of the chosen language. The boot screen reads it before the game starts. */
export const LANGUAGE = "curlan"
