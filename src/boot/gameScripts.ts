/** The scripts for the login: generated art, which releases with image files don't need, and the game. */
export const SCRIPTS = ["script/art.js", "script/script.js"]
