/** What two can become to each other, from the first hello on. Their names are texts by number. */
type Step = [favor: number, icon: string, reward?: number[][]]

const [diamond, rose, silver] = [2, 1106, 1114]
const friends: Step[] = [
  [0, "shaking-hands"],
  [50, "teapot", [[diamond, 30]]],
  [100, "sunflower", [[silver, 5]]],
  [
    250,
    "twirly-flower",
    [
      [silver, 10],
      [rose, 3],
    ],
  ],
]
const together: Step[] = [
  [100, "hearts"],
  [250, "love-letter", [[silver, 10]]],
  [
    400,
    "love-song",
    [
      [silver, 15],
      [rose, 5],
    ],
  ],
  [
    600,
    "eternal-love",
    [
      [silver, 25],
      [diamond, 200],
    ],
  ],
]
const married: Step[] = [
  [0, "diamond-ring", [[silver, 20]]],
  [1200, "engagement-ring", [[silver, 30]]],
  [2500, "crowned-heart", [[silver, 45]]],
  [5000, "big-diamond-ring", [[silver, 60]]],
]
const colours = ["#5b8fc9", "#e2688f", "#c98a2b"]
/** How many friends each level pays for. */
const TIMES = 5
const FIRST_NAME = 204721

const groups = [friends, together, married]

export default groups.flatMap((steps, group) =>
  steps.map(([favorability, icon, reward = []], i) => {
    const place = 4 * group + i
    const name = FIRST_NAME + place
    const heading = 204741 + group
    return {
      level: 100 * (group + 1) + i + 1,
      level_group: group + 1,
      favorability,
      reward,
      reward_times: TIMES,
      buff: [
        ["fertile", 100 * place],
        ["gift", 200 * place],
        ["ring", 150 * place],
      ],
      icon: [icon, icon, icon],
      title: [icon, icon, icon],
      color: colours[group],
      desc: [name, name, name],
      desc1: [heading, heading, heading],
      buff_desc: [204751, 204752, 204753],
    }
  }),
)
