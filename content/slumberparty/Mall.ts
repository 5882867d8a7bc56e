import { eventGoods } from "../activities/eventGoods"

const [slipper, ticket, pillow] = [1029, 1028, 1030]
const [box, scroll, whistle, oats, feather] = [1001, 1012, 1013, 1008, 1084]

export default eventGoods(2004, 1, 200400, [
  [pillow, 10, slipper, 5, 30],
  [ticket, 1, slipper, 15, 10],
  [scroll, 10, slipper, 10, 10],
  [whistle, 10, slipper, 10, 10],
  [oats, 20, slipper, 8, 20],
  [feather, 10, slipper, 12, 10],
  [box, 10, slipper, 5],
])
