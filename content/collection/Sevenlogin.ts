/*
 * Makes one row for each day of a fourteen-day page, with a single reward per day.
 */
import { Goods } from "../../build/generated/goods"
import { levels } from "../curve"

/** Rewards by day of a page. */
const week = [
  [Goods.Box, 60],
  [Goods.Scroll, 10],
  [Goods.Diamond, 300],
  [Goods.Hourglass, 12],
  [Goods.Whistle, 10],
  [Goods.Oats, 40],
  [Goods.Scroll, 30],
  [Goods.Box, 120],
  [Goods.Whetstone, 40],
  [Goods.Diamond, 500],
  [Goods.Hourglass, 20],
  [Goods.Whistle, 20],
  [Goods.WishRibbon, 5],
  [Goods.Diamond, 1500],
] as const

/**
 * Days count from 1 but the array from 0, so day 7 takes `week[6]`, the 30 scrolls.
 */
export default levels(week.length, day => ({ condition: day, goods: [week[day - 1]!] }))
