/** Skills of jobs, and the imprints of awakened ones, do what their rows and texts say. */

import { afterAll, beforeAll, expect, it } from "vitest"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import type { Row, Tables } from "../../src/config/Tables"
import { Play } from "../harness/Play"
import { differences, evenHero, plainHero, situations, withSkills } from "../harness/situations"

type Job = Row<"Jobs">

/** The skill of a hero's normal attack. */
const STRIKE = 1
const ENEMY = 1

let play: Play
let tables: Tables
let jobs: Job[]

beforeAll(async () => {
  play = await Play.start()
  tables = play.world.tables
  jobs = tables.Jobs.rows.filter(({ unlock }) => unlock)
})
afterAll(() => play.stop())

/**
 * The entries of `skill` hold a pair of id and level at their second place, like those of
 * `passive_skill`.
 */
const activeSkillOf = (job: Job) => job.skill[0]![1][0]

it("active skills deal the damage that their texts name", () => {
  const wrong: string[] = []
  // The map keeps one job for each skill. If several jobs share it, the last one is measured.
  for (const [id, job] of new Map(jobs.map(job => [activeSkillOf(job), job]))) {
    for (const { level, desc_parm } of tables.Skill_level.getDataByList("id", id)!) {
      // Of all levels, only 1, 51, 101 and so on are fought, which keeps the number of duels
      // small.
      if (level % 50 !== 1) continue
      const hero = withSkills(evenHero(play.world, job.id), [[id, level]])
      const hits = situations.duel(tables, hero, hero).changes.filter(({ side, amount }) => side === ENEMY && amount)
      const hitOf = (skill: number) => hits.find(hit => hit.skill === skill)?.amount ?? 0
      // The hero's normal attack in the same duel counts as 100%. Hits of 300 and 120 give 250%,
      // and a text may be off by 2% of its own number, here by 5.
      const share = (100 * hitOf(id)) / hitOf(STRIKE)
      const named = Number(desc_parm[0])
      if (Math.abs(share / named - 1) > 0.02) wrong.push(`skill ${id}, level ${level}: ${share} %, not ${named} %`)
    }
  }
  expect(wrong).toEqual([])
})

it("each level of a passive skill changes fights", () => {
  const skills = new Map(
    jobs.flatMap(job =>
      job.passive_skill.map(([, [id, level]]) => [`skill ${id}, level ${level}`, { job, id, level }] as const),
    ),
  )
  const idle = [...skills].filter(([, { job, id, level }]) => {
    const active = [activeSkillOf(job), ConfigGlobal.skill_system[0]].map(skill => [skill, 1])
    const hero = plainHero(play.world, job.id)
    // Level 0 stands for a hero without the skill, so level 1 is compared to having none.
    const at = (level: number) => withSkills(hero, active, level ? [[id, level]] : [])
    return !differences(tables, at(level), at(level - 1)).length
  })
  expect(idle.map(([name]) => name)).toEqual([])
})

it("empty slots for passive skills are filled by the job that they name", () => {
  // The slots after the job's own skills must need more changes than the job has had. With limits
  // of 0, 1, 2 and 3, a job with two skills passes after one change, but not after two.
  const wrong = jobs.filter(({ passive_skill, change_times }) =>
    ConfigGlobal.job_passive_skill.slice(passive_skill.length).some(times => times <= change_times),
  )
  expect(wrong.map(({ id }) => `job ${id}`)).toEqual([])
})

it("imprints change fights, and each level adds to them", () => {
  const idle: string[] = []
  const awakening = play.world.people.bots.at(-1)!.data("jobs")
  // `imprints` belongs to a bot that all calls share, so it has to be set right before the
  // snapshot is taken.
  const heroWith = (job: Job, imprints: Record<number, number>) => {
    awakening.imprints = imprints
    return plainHero(play.world, job.id)
  }
  for (const [id, job] of new Map(jobs.flatMap(job => job.passive_imprint.map(id => [id, job])))) {
    const values = tables.Jobs_wakeup.getDataByList("id", id)!.map(({ value_plus }) => value_plus[0]![1])
    // Only the highest level is tried in fights. For the steps below it, the values in the table
    // must rise strictly, beginning above 0.
    if (!differences(tables, heroWith(job, { [id]: values.length }), heroWith(job, {})).length)
      idle.push(`imprint ${id}`)
    values.forEach((value, i) => {
      if (value <= (values[i - 1] ?? 0)) idle.push(`imprint ${id}, level ${i + 1}`)
    })
  }
  expect(idle).toEqual([])
})
