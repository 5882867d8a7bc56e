import { Goods } from "../../build/generated/goods"

/** The golden eggs: how many lie on a floor, and what is in them. */
export const EGGS = 117

type Amount = readonly [gtid: number, count: number]

const LAST = 30
export const floors = Array.from({ length: LAST }, (_, i) => i + 1)

export const eggsOn = (floor: number) => (floor < 4 ? 4 : floor < 9 ? 9 : 16)

/** What floors have besides the usual wishes; players see from below what waits above. */
export const treasures: readonly (readonly [floor: number, goods: Amount])[] = [
  [3, [Goods.Diamond, 200]],
  [6, [Goods.FrogKingChest, 1]],
  [9, [Goods.FatFly, 15]],
  [12, [Goods.Diamond, 800]],
  [16, [Goods.FrogKingChest, 2]],
  [20, [Goods.FatFly, 30]],
  [25, [Goods.FrogKingChest, 3]],
]

/** The grand prizes to choose from, the first named by the floor. */
export const wishesOn = (floor: number): readonly Amount[] => {
  const eggs = eggsOn(floor)
  const treasure = treasures.find(([on]) => on === floor)?.[1]
  const usual: Amount[] = [
    [Goods.WaterLily, 2 * eggs],
    [Goods.Feather, 3 * eggs],
    [Goods.Whistle, 2 * eggs],
  ]
  return treasure ? [treasure, ...usual] : usual
}

/** What lies in the other eggs, and how often. */
export const usual: readonly (readonly [goods: Amount, weight: number])[] = [
  [[Goods.Eggshell, 3], 30],
  [[Goods.Box, 5], 25],
  [[Goods.Scroll, 2], 15],
  [[Goods.Whistle, 2], 15],
  [[Goods.WaterLily, 2], 10],
  [[Goods.Diamond, 20], 5],
]
