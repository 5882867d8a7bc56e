/** Positions of the moving pictures on the moon festival's hub, in pixels from the centre of the screen. */

/** The lanterns on their string. `size` is a factor. */
export const lanterns = [
  { x: -112, y: 209, size: 0.6, isRed: true },
  { x: -208, y: 253, size: 0.82, isRed: false },
  { x: -332, y: 352, size: 1.3, isRed: true },
  { x: 96, y: 199, size: 0.58, isRed: false },
  { x: 176, y: 222, size: 0.76, isRed: true },
  { x: 256, y: 262, size: 0.95, isRed: false },
  { x: 344, y: 326, size: 1.2, isRed: true },
] as const

/** The highest position of the hare behind the table. */
export const hare = { x: -9, y: -394 }

/** The path of the walking hare, from the wheel to the table. `size` is a factor. */
export const path = [
  { x: 70, y: -184, size: 0.5 },
  { x: 112, y: -254, size: 0.7 },
  { x: 78, y: -320, size: 0.85 },
  { x: 92, y: -400, size: 1 },
] as const
