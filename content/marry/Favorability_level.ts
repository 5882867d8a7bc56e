import { Goods } from "../../build/generated/goods"

/** A level of affection. Its names have consecutive text ids. */
type Step = [favor: number, icon: string, reward?: number[][]]

const friends: Step[] = [
  [0, "shaking-hands"],
  [50, "teapot", [[Goods.Diamond, 30]]],
  [100, "sunflower", [[Goods.RingSilver, 5]]],
  [
    250,
    "twirly-flower",
    [
      [Goods.RingSilver, 10],
      [Goods.PaperRose, 3],
    ],
  ],
]
const together: Step[] = [
  [100, "hearts"],
  [250, "love-letter", [[Goods.RingSilver, 10]]],
  [
    400,
    "love-song",
    [
      [Goods.RingSilver, 15],
      [Goods.PaperRose, 5],
    ],
  ],
  [
    600,
    "eternal-love",
    [
      [Goods.RingSilver, 25],
      [Goods.Diamond, 200],
    ],
  ],
]
const married: Step[] = [
  [0, "diamond-ring", [[Goods.RingSilver, 20]]],
  [1200, "engagement-ring", [[Goods.RingSilver, 30]]],
  [2500, "crowned-heart", [[Goods.RingSilver, 45]]],
  [5000, "big-diamond-ring", [[Goods.RingSilver, 60]]],
]
const colours = ["#3f74b0", "#c8446b", "#a5691a"]
/** For how many friends each level's reward can be claimed. */
const TIMES = 5
const FIRST_NAME = 204721

/** The bonuses of a level: name, text id, and the increase per level in units of 0.01 %. Only couples have rings. */
const effects: readonly (readonly [name: string, text: number, each: number])[] = [
  ["fertile", 204751, 100],
  ["gift", 204752, 200],
  ["ring", 204753, 1000],
]

const groups = [friends, together, married]

export default groups.flatMap((steps, group) =>
  steps.map(([favorability, icon, reward = []], i) => {
    const order = 4 * group + i
    const name = FIRST_NAME + order
    // The heading is the level's name for married couples, and the group's name for others.
    const heading = steps === married ? name : 204741 + group
    const bonuses = steps === friends ? effects.slice(0, -1) : effects
    return {
      level: 100 * (group + 1) + i + 1,
      level_group: group + 1,
      favorability,
      reward,
      reward_times: TIMES,
      buff: bonuses.map(([effect, , each]) => [effect, each * order]),
      icon: [icon, icon, icon],
      title: [icon, icon, icon],
      color: colours[group],
      desc: [name, name, name],
      desc1: [heading, heading, heading],
      buff_desc: bonuses.map(([, text]) => text),
    }
  }),
)
