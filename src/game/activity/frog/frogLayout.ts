/** The dragonflies of the frog festival's hub. They fly around `x`, `y`, relative to the centre of the screen. */
export const dragonflies = [
  { x: -230, y: 316, size: 84 },
  { x: 0, y: 350, size: 70 },
  { x: 230, y: 320, size: 60 },
] as const
