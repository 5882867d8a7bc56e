import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { hiddenPictures } from "../activities/hiddenPictures"

const reward = [
  [Goods.Mooncake, 20],
  [Goods.LuckySprig, 3],
  [Goods.LanternTicket, 1],
]

export default hiddenPictures(ActivityType.AutumnFind, 3701, reward, [
  [
    "MailView",
    "rabbit",
    [0, -280, 450],
    "Letters tell it where the cakes are.",
    "Aus Briefen weiß er, wo die Kuchen sind.",
  ],
  [
    "TaskAchievementView",
    "moon",
    [0, -300, 470],
    "It shines on what is still to be done.",
    "Er scheint auf das, was noch zu tun ist.",
  ],
  [
    "ScienceView",
    "asian-lantern",
    [1, 420, 24],
    "Late research in the workshop needs its light.",
    "Wer nachts in der Werkstatt forscht, braucht ihr Licht.",
  ],
])
