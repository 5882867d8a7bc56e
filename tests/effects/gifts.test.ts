/** What helps or weakens a hero for the length of one fight changes that fight, by as much as its text says. */

import { afterAll, beforeAll, expect, it } from "vitest"
import type { RoleSnapshot } from "../../build/generated/messages"
import captives from "../../content/capture/Capture_slave_pvp_debuff"
import gifts from "../../content/chapters/Mount_chapter_bufflist.json"
import weather from "../../content/chapters/World_boss_bufflist.json"
import stands from "../../content/guildWar/Famliy_gvg_bufflist.json"
import robberies from "../../content/parking/Park_pvp_debuff"
import { AttribDefine } from "../../src/battle/attr/AttribDefine"
import { ChapterWaves } from "../../src/battle/chapter/ChapterWaves"
import type { ChapterClass } from "../../src/battle/chapter/chapterServerMap"
import { ChapterType, RunState } from "../../src/battle/enums"
import { fightOf } from "../../src/battle/runner/fightOf"
import { FighterExt } from "../../src/config/contract/fighters"
import type { Row, Tables } from "../../src/config/Tables"
import { snapshotOf } from "../../world/character"
import { MeasuredFight } from "../harness/MeasuredFight"
import { Play } from "../harness/Play"
import { differences } from "../harness/situations"

const { att, att_speed } = AttribDefine
const { Mount, WorldBoss, Gvg, ParkPvp, Slave } = ChapterType
/** A level from which heroes have all passive skills of their job. */
const LEVEL = 70

let play: Play
let tables: Tables
let heroes: RoleSnapshot[]

beforeAll(async () => {
  play = await Play.start()
  tables = play.world.tables
  const jobs = tables.Jobs.getDatas()!.filter(({ change_times }) => change_times === 5)
  heroes = [...new Map(jobs.map(job => [String(job.passive_skill), job])).values()].map(heroOf)
})
afterAll(() => play.stop())

/** Returns a hero with only the passive skills of a job, because gifts must also help those who have the same skill. */
function heroOf({ id }: Row<"Jobs">): RoleSnapshot {
  const bot = play.world.people.bots.at(-1)!
  bot.saved.level = LEVEL
  Object.assign(bot.data("role"), { job: id, style: id })
  const { role_skill, ...hero } = snapshotOf(bot)
  const passive_skill = role_skill!.passive_skill
  return { ...hero, role_skill: { active_skill: [], passive_skill }, attr_obj_list: [], pet_list: [] }
}

/** How a mode gives a fighter something: as the day's buff, with the fighter's state, or during the fight. */
interface Gift {
  buffs?: number[]
  ext?: number
  skill?: number
}

/** A fight in any mode without a boss or duels has the rules of waves. */
class Fight extends MeasuredFight {
  /** The attributes of each side's hero or boss at the start. */
  strengths: Partial<Record<AttribDefine, number>>[] = []

  protected override rulesOf(type: ChapterType): ChapterClass | undefined {
    return super.rulesOf(type) ?? ChapterWaves
  }
}

function run(type: ChapterType, chapterId: number, hero: RoleSnapshot, { buffs, ext, skill }: Gift = {}): Fight {
  const fight = new Fight(tables, 7)
  const gifted = { ...hero, ext: ext ? [{ k: FighterExt.Buff, v: ext }] : [] }
  const data = fightOf(tables, type, chapterId, 7, structuredClone(type === WorldBoss ? [gifted] : [gifted, hero]))
  fight.start(Object.assign(data, { buffs }))
  // Passive skills start with the first frame.
  fight.update(fight.frameTime)
  if (skill) fight.mainCtr!.player!.skillctr.addChapterBuff(skill)
  for (const { teamId, data } of fight.unitMgr.entityList)
    fight.strengths[teamId] ??= { [att]: data.getAttrib(att), [att_speed]: data.getAttrib(att_speed) }
  while (fight.runState === RunState.Running && fight.runTime < 120) fight.update(fight.frameTime)
  return fight
}

/** What texts promise: a change of an attribute, in per cent. */
const promises: readonly (readonly [RegExp, typeof att | typeof att_speed, sign: 1 | -1])[] = [
  [/attack \+(\d+)%/i, att, 1],
  [/(\d+)% more attack/, att, 1],
  [/(\d+)% less attack/, att, -1],
  [/(\d+)% faster/, att_speed, 1],
]

/** Returns what is wrong with a text about the fighter of a side. */
function check(text: string, side: number, fight: Fight, plain: Fight): string[] {
  if (fight.log === plain.log) return [`"${text}" has no effect`]
  const promise = promises.find(([pattern]) => pattern.test(text))
  if (!promise) return /\d/.test(text) ? [`"${text}": add its attribute to \`promises\``] : []
  const [pattern, attribute, sign] = promise
  const change = 100 * (fight.strengths[side]![attribute]! / plain.strengths[side]![attribute]! - 1)
  // The attack of the world boss is a small whole number.
  return Math.abs(change - sign * Number(pattern.exec(text)![1])) > 3 ? [`"${text}" is ${change.toFixed(1)}%`] : []
}

it("gifts of the paddock help heroes of every job", () => {
  const wrong = heroes.flatMap(hero => {
    // In the first level that is too hard, heroes use all that they have.
    const level = tables.Mount_chapter.getDatas()!.find(({ id, part }) => part === 1 && run(Mount, id, hero).result)!
    const plain = run(Mount, level.id, hero)
    return gifts.flatMap(({ skill_id, buff_desc }) =>
      check(buff_desc.en, 0, run(Mount, level.id, hero, { skill: skill_id }), plain).map(
        reason => `job ${hero.figure.job_figure}: ${reason}`,
      ),
    )
  })
  expect(wrong).toEqual([])
})

it("tricks of the events' dens help heroes of every job", () => {
  const tricks = new Set(tables.Trick_or_treat_chapter.getDatas()!.flatMap(({ skills }) => skills))
  const idle = heroes.flatMap(hero => {
    const { active_skill, passive_skill } = hero.role_skill!
    return [...tricks]
      .filter(skill_id => {
        const learnt = [...passive_skill, { skill_id, skill_lv: 1 }]
        return !differences(tables, { ...hero, role_skill: { active_skill, passive_skill: learnt } }, hero).length
      })
      .map(id => `job ${hero.figure.job_figure}: skill ${id}`)
  })
  expect(idle).toEqual([])
})

it("the weather, the last stand and the burdens of captors and robbers do what they say", () => {
  const [boss] = tables.World_boss.getDatas()!
  const burdens = [
    ...stands.map(({ buff_id, buff_desc }) => [Gvg, 140_001, buff_id, buff_desc.en] as const),
    ...captives.map(({ skill_id, desc }) => [Slave, 250_001, skill_id, desc.en] as const),
    ...robberies.map(row => {
      const text = row.debuff_desc.en.replace("##1", String(row.desc_parm[0]))
      return [ParkPvp, 100_001, row.skill_id, text] as const
    }),
  ]
  const wrong = heroes.flatMap(hero => [
    ...weather.flatMap(({ buff_id, target, buff_desc }) =>
      check(
        buff_desc.en,
        target - 1,
        run(WorldBoss, boss!.id, hero, { buffs: [buff_id] }),
        run(WorldBoss, boss!.id, hero),
      ),
    ),
    ...burdens
      .filter(([, , ext]) => ext)
      .flatMap(([type, id, ext, text]) => check(text, 0, run(type, id, hero, { ext }), run(type, id, hero))),
  ])
  expect(wrong).toEqual([])
})
