import type { RoleSnapshot } from "../../build/generated/messages"
import { update } from "../../src/base/update"
import { duelChapters } from "../../src/battle/duelChapters"
import { ChapterType, UnityType } from "../../src/battle/enums"
import type { Unit } from "../../src/battle/unit/Unit"
import { AttribDefine } from "../../src/config/contract/attributes"
import { FighterExt } from "../../src/config/contract/fighters"
import type { Pairs } from "../../src/config/pairs"
import type { Tables } from "../../src/config/Tables"
import { snapshotOf } from "../../world/character"
import type { World } from "../../world/World"
import { MeasuredFight } from "./MeasuredFight"

const { crit_rate, skill_crit_rate, miss, double_hit, counter, vertigo, resist, att_resist, att_dam, skill_dam_extra } =
  AttribDefine
/** Attributes without chance and bonuses, so that all strikes of a fight are equal. */
const EVEN = {
  [crit_rate]: 0,
  [skill_crit_rate]: 0,
  [miss]: 0,
  [double_hit]: 0,
  [counter]: 0,
  [vertigo]: 0,
  [resist]: 0,
  [att_resist]: 0,
  [att_dam]: 10_000,
  [skill_dam_extra]: 10_000,
}
/** The arena's chapter. */
export const DUEL = duelChapters[ChapterType.Arena]
/** The part before the boss, in a main stage that heroes of level 60 win. */
const ROAD = 5 * 70 + 4
/** Factor by which fighters of duels have more hit points, so that they fight until the time limit. */
const TOUGH = 20

/** Returns a hero of level 60 with a bot's attributes, but without skills, pets, mount and wings. */
export function plainHero(world: World, job = 1211): RoleSnapshot {
  const bot = world.people.bots.at(-1)!
  bot.saved.level = 60
  update(bot.data("role"), { job, style: job })
  const { figure, ...hero } = snapshotOf(bot)
  return {
    ...hero,
    figure: { ...figure, mount_figure: 0 },
    role_skill: { active_skill: [], passive_skill: [] },
    attr_obj_list: [],
    pet_list: [],
  }
}

export const isPet = (unit?: Unit) => unit?.config.type === UnityType.Partner

/** Returns a plain hero whose strikes are all equal, to measure exact amounts. */
export const evenHero = (world: World, job?: number) => change(plainHero(world, job), EVEN)

/** Returns the hero with more skills, given as ids and levels. */
export function withSkills(hero: RoleSnapshot, active: Pairs, passive: Pairs = []): RoleSnapshot {
  const { active_skill, passive_skill } = hero.role_skill
  const learn = ([skill_id = 0, skill_lv = 0]: readonly number[]) => ({ skill_id, skill_lv })
  return {
    ...hero,
    role_skill: {
      active_skill: [...active_skill, ...active.map((pair, i) => ({ ...learn(pair), pos_id: i + 1, delay_time: 0 }))],
      passive_skill: [...passive_skill, ...passive.map(learn)],
    },
  }
}

export function change(hero: RoleSnapshot, values: Record<number, number>): RoleSnapshot {
  return { ...hero, attr_list: hero.attr_list.map(({ k, v }) => ({ k, v: values[k] ?? v })) }
}

export function attributeOf({ attr_list }: RoleSnapshot, id: number): number {
  return Number(attr_list.find(({ k }) => k === id)!.v)
}

/** Fights in which effects can be measured: one for each condition on which effects depend. */
export const situations = {
  /** A duel of 60 s against the plain hero. */
  duel: (tables: Tables, hero: RoleSnapshot, plain: RoleSnapshot) =>
    MeasuredFight.run(tables, ChapterType.Arena, DUEL, [tough(hero), tough(plain)]),
  /** The same duel, but the hero starts with 30 % of the hit points. */
  weak: (tables: Tables, hero: RoleSnapshot, plain: RoleSnapshot) =>
    MeasuredFight.run(tables, ChapterType.Arena, DUEL, [weakened(tough(hero), 3000), tough(plain)]),
  /** A duel that the hero loses after some seconds. */
  death: (tables: Tables, hero: RoleSnapshot, plain: RoleSnapshot) =>
    MeasuredFight.run(tables, ChapterType.Arena, DUEL, [weakened(hero, 1000), tough(plain)]),
  /** A stage of the road, with crowds of monsters and a boss. */
  road: (tables: Tables, hero: RoleSnapshot, _plain: RoleSnapshot) =>
    MeasuredFight.run(tables, ChapterType.Main, ROAD, [hero]),
} as const

export type Situation = keyof typeof situations

/** Returns the situations in which `hero` fights differently than `plain`. */
export function differences(tables: Tables, hero: RoleSnapshot, plain: RoleSnapshot): Situation[] {
  return (Object.keys(situations) as Situation[]).filter(
    name => situations[name](tables, hero, plain).log !== plainLog(tables, plain, name),
  )
}

/** Logs of the plain hero's fights. */
const logs = new WeakMap<RoleSnapshot, Partial<Record<Situation, string>>>()

function plainLog(tables: Tables, plain: RoleSnapshot, name: Situation): string {
  const known = logs.get(plain) ?? {}
  logs.set(plain, known)
  known[name] ??= situations[name](tables, plain, plain).log
  return known[name]
}

function tough(hero: RoleSnapshot): RoleSnapshot {
  const attr_list = hero.attr_list.map(({ k, v }) => ({ k, v: k === AttribDefine.hp ? Number(v) * TOUGH : v }))
  return { ...hero, attr_list }
}

/** `share`: the hit points at the start, in ten-thousandths. */
export function weakened(hero: RoleSnapshot, share: number): RoleSnapshot {
  return { ...hero, ext: [{ k: FighterExt.HealthShare, v: share }] }
}
