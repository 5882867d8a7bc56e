import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"

export const EGGS = ActivityType.FrogEgg

type Amount = readonly [gtid: number, count: number]

const LAST_FLOOR = 30
export const floors = Array.from({ length: LAST_FLOOR }, (_, i) => i + 1)

/** The number of eggs on a floor. */
export const eggsOn = (floor: number) => (floor < 4 ? 4 : floor < 9 ? 9 : 16)

/** Additional grand prizes of single floors. Players see them in advance. */
export const treasures: readonly (readonly [floor: number, goods: Amount])[] = [
  [3, [Goods.Diamond, 200]],
  [6, [Goods.FrogKingChest, 1]],
  [9, [Goods.FatFly, 15]],
  [12, [Goods.Diamond, 800]],
  [16, [Goods.FrogKingChest, 2]],
  [20, [Goods.FatFly, 30]],
  [25, [Goods.FrogKingChest, 3]],
]

/** The grand prizes of a floor from which players choose. The first is the default of the floor. */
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

/** The prizes in the other eggs, with their weights. */
export const usual: readonly (readonly [goods: Amount, weight: number])[] = [
  [[Goods.Eggshell, 3], 30],
  [[Goods.Box, 5], 25],
  [[Goods.Scroll, 2], 15],
  [[Goods.Whistle, 2], 15],
  [[Goods.WaterLily, 2], 10],
  [[Goods.Diamond, 20], 5],
]
