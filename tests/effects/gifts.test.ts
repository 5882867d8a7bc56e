/** What helps or weakens a hero for the length of one fight changes that fight, by as much as its text says. */

import { afterAll, beforeAll, expect, it } from "vitest"
import type { RoleSnapshot } from "../../build/generated/messages"
import captives from "../../content/capture/Capture_slave_pvp_debuff"
import gifts from "../../content/chapters/Mount_chapter_bufflist.json"
import weather from "../../content/chapters/World_boss_bufflist.json"
import stands from "../../content/guildWar/Famliy_gvg_bufflist.json"
import robberies from "../../content/parking/Park_pvp_debuff"
import { ChapterWaves } from "../../src/battle/chapter/ChapterWaves"
import type { ChapterClass } from "../../src/battle/chapter/chapterServerMap"
import { wings } from "../../src/battle/chapter/chapterTables"
import { duelChapters } from "../../src/battle/duelChapters"
import { ChapterType, RunState } from "../../src/battle/enums"
import { fightOf } from "../../src/battle/runner/fightOf"
import { ActivityType } from "../../src/config/contract/activities"
import { AttribDefine } from "../../src/config/contract/attributes"
import { FighterExt } from "../../src/config/contract/fighters"
import type { Tables } from "../../src/config/Tables"
import { startNow } from "../../world/activities"
import { freshLoadouts } from "../../world/loadouts"
import {
  attributesOf,
  piecesOf,
  type Strategist,
  snapshotOfStrategist,
  strategistOf,
} from "../../world/strategy/strategist"
import { trialOf } from "../../world/trials"
import { MeasuredFight } from "../harness/MeasuredFight"
import { Play } from "../harness/Play"
import { differences, plainHero, withSkills } from "../harness/situations"

const { att, att_speed } = AttribDefine
const { Mount, WorldBoss, Gvg, ParkPvp, Slave, Fate, StrategyActivity } = ChapterType

let play: Play
let tables: Tables
let heroes: RoleSnapshot[]

beforeAll(async () => {
  play = await Play.start()
  tables = play.world.tables
  const jobs = tables.Jobs.rows.filter(({ change_times }) => change_times === 5)
  // They have the passive skills of their job, because gifts must also help those who have the same skill.
  heroes = [...new Map(jobs.map(job => [String(job.passive_skill), job])).values()].map(({ id, passive_skill }) => {
    const passive = passive_skill.map(([, skill]) => skill)
    return withSkills(plainHero(play.world, id), [], passive)
  })
})
afterAll(() => play.stop())

/** Something that helps or weakens a fighter for one fight. */
interface Gift {
  /** A buff of the day. */
  buffs?: number[]
  /** A skill, or a buff of the guild war, that the server adds to the fighter's state. */
  ext?: number
  /** A skill that the player chooses during the fight. */
  skill?: number
  /** The day of the realm. */
  day?: number
}

class Fight extends MeasuredFight {
  /** Attributes of the hero and of the first opponent, if it is there from the start. */
  readonly strengths: Partial<Record<AttribDefine, number>>[] = []

  protected override rulesOf(type: ChapterType): ChapterClass | undefined {
    return super.rulesOf(type) ?? ChapterWaves
  }
}

/** Runs a fight against monsters, or a duel of a hero against itself without the gift. */
function run(type: ChapterType, chapterId: number, hero: RoleSnapshot, { buffs, ext, skill, day }: Gift = {}): Fight {
  const fight = new Fight(tables, 7)
  const gifted = { ...hero, ext: ext ? [{ k: FighterExt.Buff, v: ext }] : [] }
  const data = fightOf(tables, type, chapterId, 7, structuredClone(type === WorldBoss ? [gifted] : [gifted, hero]))
  fight.start(Object.assign(data, { buffs, openServerDay: day }))
  // Passive skills start with the first frame.
  fight.update(fight.frameTime)
  if (skill) fight.mainCtr!.player!.skillctr.addChapterBuff(skill)
  for (const { teamId, data } of fight.unitMgr.entityList)
    fight.strengths[teamId] ??= { [att]: data.getAttrib(att), [att_speed]: data.getAttrib(att_speed) }
  while (fight.runState === RunState.Running && fight.runTime < 120) fight.update(fight.frameTime)
  return fight
}

/** Returns the first level that a hero loses. There, it uses all that it has. */
function tooHard(type: ChapterType, levels: readonly { id: number }[], hero: RoleSnapshot): number {
  return levels.find(({ id }) => run(type, id, hero).result)!.id
}

/** What texts promise: a change of an attribute, in per cent. */
const promises: readonly (readonly [RegExp, typeof att | typeof att_speed, sign: 1 | -1])[] = [
  [/attack \+(\d+)%/i, att, 1],
  [/(\d+)% more attack/, att, 1],
  [/(\d+)% less attack/, att, -1],
  [/(\d+)% faster/, att_speed, 1],
]

/** Measures what a text promises for a fighter. Returns the differences. `side`: 0 for the hero, 1 for the opponent. */
function check(text: string, side: number, fight: Fight, plain: Fight): string[] {
  if (fight.log === plain.log) return [`"${text}" has no effect`]
  const promise = promises.find(([pattern]) => pattern.test(text))
  if (!promise) return /\d/.test(text) ? [`"${text}": add its attribute to \`promises\``] : []
  const [pattern, attribute, sign] = promise
  const change = 100 * (fight.strengths[side]![attribute]! / plain.strengths[side]![attribute]! - 1)
  // The attack of the world boss is a small whole number.
  return Math.abs(change - sign * Number(pattern.exec(text)![1])) > 3 ? [`"${text}" is ${change.toFixed(1)}%`] : []
}

it("gifts of the mount dungeon help heroes of every job", () => {
  const levels = tables.Mount_chapter.rows.filter(({ part }) => part === 1)
  const wrong = heroes.flatMap(hero => {
    const level = tooHard(Mount, levels, hero)
    const plain = run(Mount, level, hero)
    return gifts.flatMap(({ skill_id, buff_desc }) =>
      check(buff_desc.en, 0, run(Mount, level, hero, { skill: skill_id }), plain).map(
        reason => `job ${hero.figure.job_figure}: ${reason}`,
      ),
    )
  })
  expect(wrong).toEqual([])
})

it("tricks of the events' dens help heroes of every job", () => {
  const tricks = new Set(tables.Trick_or_treat_chapter.rows.flatMap(({ skills }) => skills))
  const idle = heroes.flatMap(hero =>
    [...tricks]
      .filter(id => !differences(tables, withSkills(hero, [], [[id, 1]]), hero).length)
      .map(id => `job ${hero.figure.job_figure}: skill ${id}`),
  )
  expect(idle).toEqual([])
})

it("buffs of the world boss, the guild war, captors and robbers are as strong as they say", () => {
  const boss = tables.World_boss.rows[0]!.id
  const cases = [
    ...weather.map(({ buff_id, target, buff_desc }) => {
      return { type: WorldBoss, id: boss, gift: { buffs: [buff_id] }, text: buff_desc.en, side: target - 1 }
    }),
    ...stands.map(({ buff_id, buff_desc }) => {
      return { type: Gvg, id: duelChapters[Gvg], gift: { ext: buff_id }, text: buff_desc.en, side: 0 }
    }),
    // Without captives and earlier robberies there is no skill.
    ...captives
      .filter(row => row.skill_id)
      .map(({ skill_id, desc }) => {
        return { type: Slave, id: duelChapters[Slave], gift: { ext: skill_id }, text: desc.en, side: 0 }
      }),
    ...robberies
      .filter(row => row.skill_id)
      .map(({ skill_id, debuff_desc, desc_parm }) => {
        const text = debuff_desc.en.replace("##1", String(desc_parm[0]))
        return { type: ParkPvp, id: duelChapters[ParkPvp], gift: { ext: skill_id }, text, side: 0 }
      }),
  ]
  const wrong = cases.flatMap(({ type, id, gift, text, side }) =>
    check(text, side, run(type, id, heroes[0]!, gift), run(type, id, heroes[0]!)),
  )
  expect(wrong).toEqual([])
})

it("storms strengthen the enemies of wing trials and the fate dungeon", () => {
  const idle = [...wings, Fate].flatMap(type => {
    const rows = type === Fate ? tables.Fate_chapter : tables.Dark_trial_chapter
    return rows.rows.flatMap(({ id, part_type, difficulty_adjust: [storm] }) => {
      if (!storm || (part_type && part_type !== type)) return []
      const isIdle = run(type, id, heroes[0]!, { day: storm[0] }).log === run(type, id, heroes[0]!).log
      return isIdle ? [`${ChapterType[type]} ${id}`] : []
    })
  })
  expect(idle).toEqual([])
})

it("whatever the hero of the strategy event gets changes its fights", () => {
  startNow(play.world, ActivityType.Strategy, 7)
  const player = play.world.addHero("anna")
  const build = strategistOf(player)
  Object.assign(build, { skillLine: freshLoadouts(), petLine: freshLoadouts() })
  const { Strategy_activity_chapter, Strategy_activity_skill, Strategy_activity_pet, Equipment_attr, Jobs } = tables
  const chapter = tooHard(StrategyActivity, Strategy_activity_chapter.rows, snapshotOfStrategist(player))
  const fightWith = (change: Partial<Strategist>) => {
    const before = { ...build }
    Object.assign(build, change)
    const hero = snapshotOfStrategist(player)
    Object.assign(build, before)
    return run(StrategyActivity, chapter, hero).log
  }
  const plain = fightWith({})
  const idle: string[] = []
  for (const [kind, line, table] of [
    ["skills", "skillLine", Strategy_activity_skill],
    ["pets", "petLine", Strategy_activity_pet],
  ] as const)
    for (const { id, is_unlock } of table.rows) {
      const owned = fightWith({ [kind]: [id] })
      if (!is_unlock && owned === plain) idle.push(`${kind}: ${id} is owned`)
      const worn = { ...freshLoadouts(), layouts: { 1: { 2: id } } }
      if (fightWith({ [kind]: [id], [line]: worn }) === owned) idle.push(`${kind}: ${id} is worn`)
    }
  for (const { id, unlock } of Jobs.rows)
    if (unlock && id !== build.job && fightWith({ job: id }) === plain) idle.push(`job ${id}`)
  for (const { attr_id } of Equipment_attr.rows) {
    const extras = Object.fromEntries(piecesOf(player).map(({ location }) => [location, [attr_id]]))
    if (fightWith({ extras }) === plain) idle.push(`attribute ${attr_id}`)
  }
  expect(idle).toEqual([])

  const powers = tables.Strategy_activity_level.rows.map(({ chapter_progress }) => {
    trialOf(player, StrategyActivity).best = chapter_progress
    return attributesOf(player).power
  })
  expect(powers).toEqual([...new Set(powers)].sort((a, b) => a - b))
})
