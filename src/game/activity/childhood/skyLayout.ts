/** Positions of the kites and balloons on the hub, in pixels from the centre of the screen. */

export const kites = [
  { x: -246, y: 300, size: 150 },
  { x: 262, y: 190, size: 118 },
] as const

export const balloons = [
  { x: -316, size: 110, picture: "toy_balloon_pink" },
  { x: 214, size: 96, picture: "toy_balloon_gold" },
  { x: -150, size: 84, picture: "toy_balloon_blue" },
  { x: 320, size: 116, picture: "toy_balloon_pink" },
] as const
