/** What moves at the pond. Places are as on the screen, from its middle. */

/** Lamps on the water, the near ones larger. */
export const lamps = [
  { x: -44, y: -196, size: 100, picture: "lamp" },
  { x: 58, y: -222, size: 108, picture: "lamp_rose" },
  { x: -62, y: -300, size: 144, picture: "lamp_rose" },
  { x: 68, y: -330, size: 164, picture: "lamp" },
] as const

export const PETALS = 14

/** The way of the light through the puzzle, from the middle of its button. */
export const way = [
  { x: -69, y: 5 },
  { x: 0, y: 5 },
  { x: 0, y: -40 },
  { x: 69, y: -40 },
] as const
