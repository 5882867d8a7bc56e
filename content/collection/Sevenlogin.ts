import { levels } from "../curve"

const [diamond, box, hourglass, oats, scroll, whistle, whetstone, ribbon] = [
  2, 1001, 1002, 1008, 1012, 1013, 1017, 1021,
]

/** By day; the seventh of each page is the best. */
const week = [
  [box, 60],
  [scroll, 10],
  [diamond, 300],
  [hourglass, 12],
  [whistle, 10],
  [oats, 40],
  [scroll, 30],
  [box, 120],
  [whetstone, 40],
  [diamond, 500],
  [hourglass, 20],
  [whistle, 20],
  [ribbon, 5],
  [diamond, 1500],
] as const

export default levels(week.length, day => ({ condition: day, goods: [week[day - 1]!] }))
