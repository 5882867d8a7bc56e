import { Goods } from "../../build/generated/goods"

/** Where it hides and what it is, where it floats there, and the clue. Each screen hides one. */
const hidden: [view: string, picture: string, at: [anchor: number, x: number, y: number], en: string, de: string][] = [
  [
    "MailView",
    "rabbit",
    [0, 300, -420],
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
    "Scholars read by it at night.",
    "Bei ihrem Licht lesen nachts die Gelehrten.",
  ],
]

export default hidden.map(([system_view, picture, coordinate, en, de], i) => ({
  id: 3701 + i,
  type: 37,
  group_id: 1,
  rank_num: i + 1,
  clue: { en, de },
  system_view,
  picture,
  coordinate,
  open_time: 1 + 2 * i,
  clue_reward: [
    [Goods.Mooncake, 20],
    [Goods.LuckySprig, 3],
    [Goods.LanternTicket, 1],
  ],
}))
