const [diamond, box, scroll, whistle, whetstone, hourglass, oats, ticket] = [
  2, 1001, 1012, 1013, 1017, 1002, 1008, 1018,
]

export default [
  [box, 10],
  [diamond, 50],
  [scroll, 10],
  [oats, 50],
  [ticket, 3],
  [whistle, 10],
  [hourglass, 20],
  [diamond, 150],
  [whetstone, 100],
  [ticket, 10],
].map((goods, i) => ({ id: 11901 + i, act_type: 119, group_id: 1, day: i + 1, reward: [goods] }))
