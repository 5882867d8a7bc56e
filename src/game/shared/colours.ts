/** Green text: success and affordable prices. */
export const GOOD = 0x4a9d3e
/** Red text: failure and prices that are too high. */
export const BAD = 0xa31515
/** Brown text: everything else. */
export const NEUTRAL = 0x544231

/** Returns markup that shows a text in a colour, for a `RichText`. The text may contain markup, too. */
export const coloured = (text: string | number, colour: number) => `<color=${colourCode(colour)}>${text}</color>`

/** Returns a colour as "#rrggbb", for texts with a placeholder for it. */
export const colourCode = (colour: number) => `#${colour.toString(16).padStart(6, "0")}`

/** Returns the colour of a code from a table, such as "#ff0000" or "ff0000". */
export const colourOf = (code: string) => Number.parseInt(code.replace("#", ""), 16)
