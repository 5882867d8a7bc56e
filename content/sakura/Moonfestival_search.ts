/*
 * Hides three pictures in three views of the game. Each row names the view and the picture, then
 * gives three numbers and a hint in English and German.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { hiddenPictures } from "../activities/hiddenPictures"

/**
 * One array serves the three pictures, so a change here alters the reward of each.
 */
const reward = [
  [Goods.CherryBlossom, 20],
  [Goods.PondCandle, 3],
  [Goods.WishingLamp, 1],
]

/**
 * A hint alludes to the view in its row, so the two must move together.
 */
export default hiddenPictures(ActivityType.SakuraFind, 500301, reward, [
  [
    "RankView",
    "handheld-fan",
    [0, -280, 460],
    "Whoever stands on top needs some air.",
    "Wer ganz oben steht, braucht frische Luft.",
  ],
  ["GameCenterView", "dango", [0, -290, -470], "Playing makes you hungry.", "Spielen macht hungrig."],
  [
    "PetMainView",
    "paper-lantern",
    [0, 290, 330],
    "Somebody on four paws fears the dark.",
    "Jemand auf vier Pfoten fürchtet sich im Dunkeln.",
  ],
])
