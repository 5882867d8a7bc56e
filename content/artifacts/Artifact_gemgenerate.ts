/*
 * Sets the odds by which raw gems become random gems; the quality weights of each add up to 1000.
 */
import { Goods } from "../../build/generated/goods"
import { GEM_SLOTS } from "../../src/config/contract/gems"
import { gemSets } from "./gems"

/**
 * The same weight for each id makes all equally likely.
 */
const even = (ids: readonly number[]) => ids.map(id => [id, 100])
/**
 * Shared by all three goods, which therefore differ only in quality.
 */
const anyPlace = { slot_possible: even(GEM_SLOTS), set_possible: even(gemSets.map(({ id }) => id)) }

/** Weights for the random gems into which goods turn. */
export default [
  {
    id: Goods.RoughGem,
    quality_possible: [
      [1, 700],
      [2, 250],
      [3, 50],
    ],
    ...anyPlace,
  },
  {
    id: Goods.ClearGem,
    quality_possible: [
      [2, 500],
      [3, 350],
      [4, 130],
      [5, 20],
    ],
    ...anyPlace,
  },
  {
    id: Goods.FlawlessGem,
    quality_possible: [
      [4, 600],
      [5, 300],
      [6, 80],
      [7, 20],
    ],
    ...anyPlace,
  },
]
