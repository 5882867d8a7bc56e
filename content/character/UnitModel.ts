/** Bodies by the type of the job, and those in other clothes. */
const bodies = ["warrior", "knight", "archer", "mage", "captain", "bandit", "monk", "prince", "scholar", "witch"]

const body = (id: number, path: string) => ({
  id,
  path: `prefab/model/person_${path}`,
  radius: 22,
  scale: 100,
  hitTime: 8,
  chuxian_time: 0,
  deadTime: 0.8,
  skill1: [
    [26, 12],
    [26, 60],
  ],
  bp_bottom: [0, 0],
  bp_top: [0, 118],
  bp_lead: [0, 55],
  mountPos: 1,
})

export default [
  body(3, "mage"),
  body(31, "groom"),
  body(32, "bride"),
  ...bodies.flatMap((name, i) => [body(11 + i, name), body(21 + i, `${name}_f`)]),
]
