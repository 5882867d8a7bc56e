import { EGGS, eggsOn, floors, usual, wishesOn } from "./eggs"

/** The grand prize is as likely as picking one specific egg among all eggs on the floor. */
export default floors.flatMap(layers => {
  const [first, ...others] = wishesOn(layers)
  const all = usual.reduce((sum, [, weight]) => sum + weight, 0)
  const row = { type: EGGS, group_id: 1, layers }
  const idOf = (place: number) => EGGS * 10_000 + layers * 100 + place
  return [
    {
      ...row,
      id: idOf(0),
      reward: first,
      weight: Math.round(all / (eggsOn(layers) - 1)),
      reward_replace: others.map((goods, i) => [i + 1, goods]),
    },
    ...usual.map(([reward, weight], i) => ({ ...row, id: idOf(i + 1), reward, weight })),
  ]
})
