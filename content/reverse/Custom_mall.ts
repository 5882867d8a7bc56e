import { stepBundles } from "./stepBundles"

const [diamond, box, bone, scroll, whistle] = [2, 1001, 1086, 1012, 1013]

export default stepBundles.map(({ id, price }) => ({
  id,
  regular_reward: [[diamond, 100 * price]],
  custom_reward: [
    [
      1,
      [
        [bone, 60 * price],
        [box, 80 * price],
        [scroll, 10 * price],
        [whistle, 10 * price],
      ],
    ],
  ],
}))
