/*
 * Turns four milestones into diamond rewards for sharing the game 1, 3, 7 and 15 times.
 */
import { Goods } from "../../build/generated/goods"

const milestones = [
  [1, 100],
  [3, 150],
  [7, 300],
  [15, 500],
] as const

/**
 * Ids follow the position, so a milestone inserted in the middle renumbers the later ones.
 */
export default milestones.map(([num, diamonds], i) => ({
  id: i + 1,
  type: 1,
  num,
  reward: [[Goods.Diamond, diamonds]],
  desc: { en: num === 1 ? "Share the game once" : `Share the game ${num} times`, de: `Teile das Spiel ${num}-mal` },
}))
