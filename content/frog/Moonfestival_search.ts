/*
 * Hides three pictures in different views of the game for players to find, each with a hint in
 * English and German.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { hiddenPictures } from "../activities/hiddenPictures"

/**
 * One list serves all three pictures, so a change here changes the reward of each find.
 */
const reward = [
  [Goods.WaterLily, 20],
  [Goods.Dewdrop, 3],
  [Goods.FatFly, 1],
]

/**
 * An entry names the view, the picture, three numbers for its placement, and the hint. The hints
 * allude to the view, so moving a picture to another view calls for new texts in both languages.
 */
export default hiddenPictures(ActivityType.FrogFind, 11201, reward, [
  ["MineView", "earth-worm", [1, 82, 130], "It loves whoever digs.", "Er mag alle, die graben."],
  [
    "RankView",
    "paper-frog",
    [0, -310, 500],
    "It wants to jump highest of all.",
    "Er will am höchsten von allen springen.",
  ],
  [
    "PetMainView",
    "dragonfly",
    [0, 310, -300],
    "It buzzes where tame beasts sleep.",
    "Sie surrt, wo zahme Tiere schlafen.",
  ],
])
