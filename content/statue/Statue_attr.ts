import { levels } from "../curve"

/** The possible attributes, with the lowest value of the lowest quality in units of 0.01 %. */
const attributes = [
  [3001, 60],
  [3002, 60],
  [3024, 60],
  [1021, 15],
  [1018, 25],
  [1045, 40],
  [1046, 40],
  [1057, 40],
] as const

const QUALITIES = 9

export default attributes.flatMap(([attr_id, value], i) =>
  levels(QUALITIES, product => ({
    id: 100 * (i + 1) + product,
    product,
    attr_id,
    pro: 1,
    value: [value * product, Math.round(1.6 * value * product)],
  })),
)
