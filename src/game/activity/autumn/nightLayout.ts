/** What moves in the moon festival's night. Places are as on the screen, from its middle. */

/** Where lanterns hang on their string; the outer ones are larger. */
export const lanterns = [
  { x: -112, y: 209, size: 0.6, isRed: true },
  { x: -208, y: 253, size: 0.82, isRed: false },
  { x: -332, y: 352, size: 1.3, isRed: true },
  { x: 96, y: 199, size: 0.58, isRed: false },
  { x: 176, y: 222, size: 0.76, isRed: true },
  { x: 256, y: 262, size: 0.95, isRed: false },
  { x: 344, y: 326, size: 1.2, isRed: true },
] as const

/** The hare behind the table, when it looks over it. */
export const hare = { x: -9, y: -394 }

/** The way of a guest, from the wheel to the table. */
export const way = [
  { x: 70, y: -184, size: 0.5 },
  { x: 112, y: -254, size: 0.7 },
  { x: 78, y: -320, size: 0.85 },
  { x: 92, y: -400, size: 1 },
] as const
