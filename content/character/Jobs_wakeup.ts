import { Goods } from "../../build/generated/goods"
import { levels } from "../curve"

const imprints: [number, number][] = [
  [10001, 1001],
  [10002, 1002],
  [10003, 1017],
  [10004, 1008],
  [10005, 1005],
  [10006, 1021],
  [10007, 1004],
  [10008, 1016],
]
const TOP = 20

export default imprints.flatMap(([id, attribute]) =>
  levels(TOP, level => ({
    id,
    level,
    power: 500 * level,
    value_plus: [[attribute, attribute === 1001 ? 400 * level : attribute === 1002 ? 6000 * level : 50 * level]],
    cost: level < TOP ? [[Goods.WakingSplinter, 5 * level]] : [],
  })),
)
