const [diamond, box, scroll, whistle, whetstone, oats, ticket] = [2, 1001, 1012, 1013, 1017, 1008, 1018]

const steps: readonly (readonly [price: number, ...goods: (readonly [gtid: number, count: number])[]])[] = [
  [1, [diamond, 50], [box, 20]],
  [5, [diamond, 150], [scroll, 10]],
  [15, [diamond, 250], [whistle, 20]],
  [30, [diamond, 400], [oats, 100], [ticket, 3]],
  [60, [diamond, 800], [whetstone, 100], [ticket, 5]],
  [100, [diamond, 1500], [whetstone, 200], [ticket, 10]],
]

export default steps.map(([price, ...reward], i) => ({
  id: 200201 + i,
  act_group: 1,
  order: i + 1,
  limit: price * 100,
  reward,
}))
