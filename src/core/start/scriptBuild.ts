/**
 * The number of this build of the game's script. A hot update replaces the script but not the app around it, so this isn't
 * among the app's own switches.
 */
export const SCRIPT_BUILD = 160
