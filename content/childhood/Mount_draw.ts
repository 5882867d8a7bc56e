/*
 * Defines the twelve weighted prizes of a Childhood draw and passes them to `drawPrizes`.
 */
import { drawPrizes } from "../activities/drawPrizes"

/**
 * Names and ids pair up by position, so both sides must be changed together.
 */
const [diamond, box, whistle, oats, feather, hourglass] = [2, 1001, 1013, 1008, 1084, 1002]
const [marble, chest] = [1056, 29175]

/**
 * The weights add up to 1000, so the chest with its 10 holds 1 % of the total. Changing one weight
 * alone shifts the share of all the others.
 */
export default drawPrizes(46, 1, [
  { goods: [chest, 1], weight: 10, quality: 1, isShown: true },
  { goods: [marble, 5], weight: 150, quality: 2 },
  { goods: [box, 10], weight: 180, quality: 3 },
  { goods: [whistle, 5], weight: 120, quality: 3 },
  { goods: [diamond, 500], weight: 20, quality: 1, num: 10 },
  { goods: [oats, 20], weight: 120, quality: 3 },
  { goods: [marble, 20], weight: 50, quality: 2 },
  { goods: [hourglass, 5], weight: 90, quality: 3 },
  { goods: [feather, 30], weight: 50, quality: 2 },
  { goods: [marble, 10], weight: 90, quality: 2 },
  { goods: [whistle, 10], weight: 60, quality: 3 },
  { goods: [diamond, 100], weight: 60, quality: 2 },
])
