/** The golden eggs: how many lie on a floor, and what is in them. */
export const EGGS = 117
const [diamond, box, scroll, whistle, feather] = [2, 1001, 1012, 1013, 1084]
const [fly, lily, shell, chest] = [1145, 1149, 1150, 29321]

type Goods = readonly [gtid: number, count: number]

const LAST = 30
export const floors = Array.from({ length: LAST }, (_, i) => i + 1)

export const eggsOn = (floor: number) => (floor < 4 ? 4 : floor < 9 ? 9 : 16)

/** What floors have besides the usual wishes; players see from below what waits above. */
export const treasures: readonly (readonly [floor: number, goods: Goods])[] = [
  [3, [diamond, 200]],
  [6, [chest, 1]],
  [9, [fly, 15]],
  [12, [diamond, 800]],
  [16, [chest, 2]],
  [20, [fly, 30]],
  [25, [chest, 3]],
]

/** The grand prizes to choose from, the first named by the floor. */
export const wishesOn = (floor: number): readonly Goods[] => {
  const eggs = eggsOn(floor)
  const treasure = treasures.find(([on]) => on === floor)?.[1]
  const usual: Goods[] = [
    [lily, 2 * eggs],
    [feather, 3 * eggs],
    [whistle, 2 * eggs],
  ]
  return treasure ? [treasure, ...usual] : usual
}

/** What lies in the other eggs, and how often. */
export const usual: readonly (readonly [goods: Goods, weight: number])[] = [
  [[shell, 3], 30],
  [[box, 5], 25],
  [[scroll, 2], 15],
  [[whistle, 2], 15],
  [[lily, 2], 10],
  [[diamond, 20], 5],
]
