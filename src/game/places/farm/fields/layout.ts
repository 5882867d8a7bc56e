/** Where the farm's fields lie, from the middle of the screen, the nearest first, and how large they are. */
export const fieldPlaces = [
  { x: -186, y: -296, size: 1 },
  { x: 186, y: -296, size: 1 },
  { x: -170, y: -140, size: 0.87 },
  { x: 170, y: -140, size: 0.87 },
  { x: -156, y: -6, size: 0.75 },
  { x: 156, y: -6, size: 0.75 },
] as const

/** Its houses, by their numbers in the tables. */
export const housePlaces = [
  { id: 1, house: "barn", x: -246, y: 168, size: 1 },
  { id: 2, house: "mill", x: 0, y: 184, size: 1.12 },
  { id: 3, house: "hothouse", x: 246, y: 168, size: 0.94 },
] as const
