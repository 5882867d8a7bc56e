/** The moving parts of the hub. Positions are relative to the middle of the screen. */

/** The lamps on the water. */
export const lamps = [
  { x: -44, y: -196, size: 100, picture: "lamp" },
  { x: 58, y: -222, size: 108, picture: "lamp_rose" },
  { x: -62, y: -300, size: 144, picture: "lamp_rose" },
  { x: 68, y: -330, size: 164, picture: "lamp" },
] as const

/** The number of falling petals. */
export const PETALS = 14

/** The path of the light through the pipes on the puzzle's button, relative to the button's middle. */
export const lightPath = [
  { x: -69, y: 5 },
  { x: 0, y: 5 },
  { x: 0, y: -40 },
  { x: 69, y: -40 },
] as const
