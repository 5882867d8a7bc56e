/** The art made by rule, which a release with files for everything leaves out, then the game. */
export const SCRIPTS = ["script/art.js", "script/script.js"]
