/*
 * Defines the pictures hidden in three views of the game, each with an icon, three numbers and a
 * text in two languages.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { hiddenPictures } from "../activities/hiddenPictures"

/**
 * One list is passed for all the pictures, so a change here isn't limited to a single view.
 */
const reward = [
  [Goods.Mooncake, 20],
  [Goods.LuckySprig, 3],
  [Goods.LanternTicket, 1],
]

export default hiddenPictures(ActivityType.AutumnFind, 3701, reward, [
  ["MailView", "rabbit", [0, -280, 450], "A rabbit nibbles at your letters.", "Ein Hase knabbert an deinen Briefen."],
  [
    "TaskAchievementView",
    "moon",
    [0, -300, 470],
    "A moon shines on what is still to be done.",
    "Ein Mond scheint auf das, was noch zu tun ist.",
  ],
  [
    "ScienceView",
    "asian-lantern",
    [1, 420, 24],
    "A lantern lights late research in the workshop.",
    "Eine Laterne leuchtet allen, die nachts in der Werkstatt forschen.",
  ],
])
