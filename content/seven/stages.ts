/**
 * Holds the slingshot stages from which the stage rows, the unit layouts and the star tasks are
 * made. The position in the list is the number of the stage, so inserting one in the middle
 * renumbers all later ones and shifts their opening days. In each stage the last value of `stars`
 * equals `limit`, so a win with the very last shot still earns one star. Keep the two in step when
 * changing a limit.
 */
type Unit = readonly [unit: number, x: number, y: number]

const STONE = 1
const MUD = 2
const SMALL = 3
const TOUGH = 4
const BOSS = 6

/**
 * The slingshot chapters of the trial: units, the number of shots, and the maximum of shots for three, two and one
 * stars.
 */
export const stages: readonly { units: readonly Unit[]; limit: number; stars: readonly number[] }[] = [
  {
    units: [
      [SMALL, 0, 60],
      [SMALL, -190, 200],
      [SMALL, 190, 200],
    ],
    limit: 6,
    stars: [2, 4, 6],
  },
  {
    units: [
      [TOUGH, -180, 120],
      [TOUGH, 180, 120],
      [SMALL, 0, 300],
      [STONE, 0, 60],
    ],
    limit: 8,
    stars: [3, 5, 8],
  },
  {
    units: [
      [BOSS, 0, 260],
      [SMALL, -220, 40],
      [SMALL, 220, 40],
      [STONE, -110, 130],
      [STONE, 110, 130],
      [MUD, 0, 0],
    ],
    limit: 10,
    stars: [4, 7, 10],
  },
  {
    units: [
      [TOUGH, -240, 300],
      [TOUGH, 240, 300],
      [TOUGH, 0, 180],
      [STONE, -120, 240],
      [STONE, 120, 240],
      [MUD, -150, 20],
      [MUD, 150, 20],
    ],
    limit: 10,
    stars: [4, 7, 10],
  },
  {
    units: [
      [SMALL, -250, 340],
      [SMALL, -125, 340],
      [SMALL, 0, 340],
      [SMALL, 125, 340],
      [SMALL, 250, 340],
      [STONE, -170, 180],
      [STONE, 0, 180],
      [STONE, 170, 180],
    ],
    limit: 9,
    stars: [4, 6, 9],
  },
  {
    units: [
      [BOSS, -170, 270],
      [BOSS, 170, 270],
      [TOUGH, 0, 120],
      [STONE, 0, 270],
      [MUD, -230, 40],
      [MUD, 230, 40],
    ],
    limit: 14,
    stars: [6, 10, 14],
  },
]
