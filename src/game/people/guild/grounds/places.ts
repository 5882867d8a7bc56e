/**
 * The buildings on the guild's grounds that open a view, with the position of their base on the map. Signs may overlap
 * the upper part of the building in front, and take the taps there.
 */
export const places = [
  { node: "btnSchdule", house: "guildboard", text: "Calendar", x: -222, y: 128, size: 0.9 },
  { node: "btnShop", house: "guildshop", text: "Shop", x: -452, y: 92, size: 1.15 },
  { node: "btnGvG", house: "guildgate", text: "War", x: 440, y: 88, size: 1.1 },
  { node: "btnBoss_1", house: "guildden", text: "Den", x: -318, y: 300, size: 0.95 },
  { node: "btnInfo", house: "guildhall", text: "Guild hall", x: 0, y: 276, size: 1.36 },
  { node: "btnBoss_2", house: "guildcamp", text: "Hunt", x: 312, y: 304, size: 0.9 },
] as const

/** The walkable area, clockwise, and the obstacles in it. */
export const outline = [
  [-680, -640],
  [-690, 20],
  [-520, 60],
  [520, 60],
  [690, 20],
  [680, -640],
] as const
export const obstacles = [
  [
    [430, -470],
    [470, -420],
    [560, -402],
    [650, -420],
    [675, -470],
    [650, -520],
    [560, -538],
    [470, -520],
  ],
] as const
