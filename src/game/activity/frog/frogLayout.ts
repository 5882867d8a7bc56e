/** The dragonflies of the frog festival's hub. They fly around `x`, `y`, relative to the centre of the screen. */
export const dragonflies = [
  { x: -150, y: 230, size: 84 },
  { x: 130, y: -120, size: 70 },
  { x: 190, y: 300, size: 60 },
] as const
