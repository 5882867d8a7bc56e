/*
 * Rewards players for the total number of eggs they have broken, with one row per threshold.
 */
import { Goods } from "../../build/generated/goods"
import { EGGS } from "./eggs"

/** Numbers of broken eggs, with their rewards. */
const steps = [
  [10, Goods.Eggshell, 10],
  [25, Goods.Diamond, 100],
  [50, Goods.Feather, 50],
  [80, Goods.Eggshell, 50],
  [120, Goods.Diamond, 500],
  [180, Goods.FrogKingChest, 1],
] as const

/**
 * The rest pattern splits each step after its threshold: `[25, Goods.Diamond, 100]` becomes
 * `cumulative_times` 25 and `reward` `[Goods.Diamond, 100]`.
 */
export default steps.map(([cumulative_times, ...reward], i) => ({
  id: EGGS * 100 + i + 1,
  type: EGGS,
  cumulative_times,
  reward,
}))
