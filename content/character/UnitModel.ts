/*
 * Lists body models: three single ones, a pair for each dress and a pair for each job. They share
 * all measurements and differ only in id and prefab path.
 */
import jobs, { bodiesOf } from "./Jobs"

/** Dresses for all jobs, with the first of their two model ids. */
const clothes = { captain: 15, prince: 18, scholar: 19, witch: 20 }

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

/**
 * The second id of a dress is the first plus 10, so the captain has 15 and 25. A dress with the
 * first id 21 would collide with the groom's 31.
 */
export default [
  body(3, "mage"),
  body(31, "groom"),
  body(32, "bride"),
  ...Object.entries(clothes).flatMap(([name, id]) => [body(id, name), body(id + 10, `${name}_f`)]),
  ...jobs.flatMap(({ id }) => {
    const [man, woman] = bodiesOf(id)
    return [body(man, `job_${id}`), body(woman, `job_${id}_f`)]
  }),
]
