const STONE = 1
const MUD = 2
const FOX = 3
const RACCOON = 4
const BEAR = 6

/** The positions of the units by chapter. After the last layout the first one is used again. */
const layouts: readonly (readonly (readonly [unit: number, x: number, y: number])[])[] = [
  [
    [FOX, -170, 160],
    [FOX, 170, 160],
    [BEAR, 0, 300],
  ],
  [
    [RACCOON, -210, 260],
    [RACCOON, 210, 260],
    [STONE, 0, 140],
    [BEAR, 0, 320],
  ],
  [
    [FOX, -240, 100],
    [FOX, 240, 100],
    [RACCOON, 0, 180],
    [MUD, -120, -40],
    [MUD, 120, -40],
    [BEAR, 0, 330],
  ],
  [
    [STONE, -130, 200],
    [STONE, 130, 200],
    [FOX, -250, 330],
    [FOX, 250, 330],
    [RACCOON, 0, 90],
    [BEAR, 0, 320],
  ],
]

export default layouts.map((units, i) => ({
  id: i + 1,
  arrange: units.map(([unit, x, y], place) => [place + 1, unit, [x, y]]),
}))
