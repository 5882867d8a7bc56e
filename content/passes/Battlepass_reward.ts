const [diamond, box, hourglass, scroll, whistle, key, feather] = [2, 1001, 1002, 1012, 1013, 1004, 1084]

const free = [box, hourglass, scroll, box, whistle]
const first = [scroll, key, whistle, hourglass, feather]

/** Every fifth level has more. */
export default Array.from({ length: 30 }, (_, i) => {
  const isRich = i % 5 === 4
  return {
    id: 1,
    level: i + 1,
    exp: 100,
    reward: [[free[i % 5]!, isRich ? 10 : 3]],
    high_reward: [
      [diamond, isRich ? 200 : 60],
      [first[i % 5]!, isRich ? 10 : 4],
    ],
    middle_reward: [[diamond, isRich ? 300 : 100], ...(isRich ? [[box, 50]] : [])],
  }
})
