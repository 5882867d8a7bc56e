/** The dragonflies over the festival's pond: the centres of their paths, relative to the centre of the screen. */
export const dragonflies = [
  { x: -150, y: 230, size: 84 },
  { x: 130, y: -120, size: 70 },
  { x: 190, y: 300, size: 60 },
] as const
