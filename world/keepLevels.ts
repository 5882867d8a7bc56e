import { tidy } from "../content/curve"
import { ChapterType } from "../src/battle/enums"
import { ItemIdDefine, OATS } from "../src/config/contract/goods"
import { ROAD_PASS } from "../src/config/contract/tracks"
import { mailUnclaimed } from "./features/mail"
import { stepsOf } from "./features/pass"
import { sumOf } from "./pairs"
import type { SavedRole } from "./Store"
import type { World } from "./World"

/** The total experience at which each level starts, by the name of the track, such as "mount" or "pass 6". */
type Starts = Readonly<Record<string, readonly number[]>>

/**
 * Converts the experience of saved heroes if the tables have changed. They keep their levels and their progress to the
 * next ones. For this, the saved file contains the experience at which each level starts.
 */
export function keepLevels(world: World): void {
  const saved = world.store.shared<{ starts?: Starts }>("levels", () => ({}))
  const now = startsIn(world)
  for (const role of world.store.roles) {
    if (!saved.starts && !isConverted(role, "fate")) mailFates(world, role)
    convert(role, saved.starts ?? olderStarts(role, now), now)
  }
  saved.starts = now
}

function startsIn(world: World): Starts {
  const { tables } = world
  const named = (name: string, ids: Iterable<number>, startsOf: (id: number) => readonly number[]) =>
    Object.fromEntries([...new Set(ids)].map(id => [`${name} ${id}`, startsOf(id)]))
  const mounts = tables.Parking_mount.rows.map(({ id }) => id)
  const feathers = tables.Back_level.rows.map(({ id }) => id)
  const dresses = tables.Fashion_skin.rows.map(({ skin_id }) => skin_id)
  const passes = [ROAD_PASS, ...tables.Wartoken.rows.map(({ id }) => id)]
  return {
    hero: tables.Level.rows.map(({ expend }) => expend),
    mount: tables.Mount_level.rows.map(({ expend_exp }) => expend_exp),
    artifact: tables.Artifact_level.rows.map(({ expend_exp }) => expend_exp),
    ring: tables.Ring_level.rows.map(({ expend_exp }) => expend_exp),
    farm: tables.Farm_level.rows.map(({ expend }) => expend),
    statue: tables.Statue_level.rows.map(({ expend }) => expend),
    ...named("parking", mounts, id => tables.Parking_mount.getDataByList("id", id)!.map(({ expend }) => expend)),
    // Feathers begin at level 0.
    ...named("wing", feathers, id => [0, ...tables.Back_level.getDataListByKey(id)!.map(row => row.expend_exp)]),
    ...named("pass", passes, id => sumsOf(stepsOf({ world }, id))),
    // Dresses have no experience. These are the oats that their levels have cost.
    ...named("dress", dresses, id =>
      sumsOf(tables.Fashion_skin.getDataListByKey(id)!.map(({ expend }) => sumOf(expend).get(OATS) ?? 0)),
    ),
  }
}

/** Returns the sums of the first 0, 1, 2 … numbers. */
function sumsOf(numbers: readonly number[]): number[] {
  let sum = 0
  return [0, ...numbers.map(number => (sum += number))]
}

function convert({ goods, data }: SavedRole, before: Starts, now: Starts): void {
  const converted = (name: string, exp = 0) => {
    const [from, to] = [before[name], now[name]]
    return from && to ? sameProgress(exp, from, to) : exp
  }
  const { mount, artifact, ring, farm, statue, parking, wing, pass, looks } = data
  const oats = mount?.exp ?? 0
  goods[ItemIdDefine.Experience] = converted("hero", goods[ItemIdDefine.Experience])
  for (const [name, record] of Object.entries({ mount, artifact, ring, farm, statue }))
    if (record) record.exp = converted(name, record.exp)
  for (const [name, amounts = {}] of Object.entries({ parking: parking?.cars, wing: wing?.feathers }))
    for (const [id, exp] of Object.entries(amounts)) amounts[+id] = converted(`${name} ${id}`, exp)
  for (const [id, record] of Object.entries(pass ?? {})) record.experience = converted(`pass ${id}`, record.experience)
  if (!mount) return
  mount.spared = (mount.spared ?? 0) + mount.exp - oats
  for (const [id, level] of Object.entries(looks?.owned ?? {})) {
    const [paid, price] = [before, now].map(starts => starts[`dress ${id}`]?.[level - 1])
    if (paid !== undefined && price !== undefined) mount.spared += price - paid
  }
}

/** Returns the experience with the same level and the same share of the way to the next one. */
function sameProgress(exp: number, before: readonly number[], now: readonly number[]): number {
  const last = Math.min(before.length, now.length) - 1
  const level = before.findLastIndex((start, i) => i <= last && start <= exp)
  const [from, to] = [before[level]!, now[level]!]
  if (level === last) return to + exp - from
  return to + Math.floor(((exp - from) * (now[level + 1]! - to)) / (before[level + 1]! - from))
}

// Files that don't contain the starts of levels

/**
 * The starts before levels became dearer, by the index of the level. Festival passes had 50 experience a level. Those
 * that haven't changed are missing.
 */
const older: Readonly<Record<string, (i: number) => number>> = {
  hero: i => sumsOf(Array.from({ length: i }, (_, step) => tidy(40 * (step + 1) ** 1.7))).at(-1)!,
  mount: i => tidy(2.5 * i ** 1.75),
  artifact: i => tidy(4 * i ** 1.7),
  farm: i => 30 * i * (i + 1),
  statue: i => 60 * i * (i + 1),
  parking: i => 1000 * i * (i + 1),
  wing: i => tidy(4 * i ** 1.6),
  dress: i => 5 * i * (i + 1),
  ...Object.fromEntries([6, 11, 15, 30, 31].map(pass => [`pass ${pass}`, (i: number) => 50 * i])),
}

/**
 * Returns the older starts for all experience of a hero that hasn't been converted. Converted experience fits the
 * tables of the previous version, which haven't changed since. Before they change, add their starts here.
 */
function olderStarts(role: SavedRole, now: Starts): Starts {
  // The previous version put converted heroes at the start of their own level, without a mark.
  const isAtStart = role.goods[ItemIdDefine.Experience] === now.hero![role.level - 1]
  return Object.fromEntries(
    Object.entries(now).flatMap(([name, starts]) => {
      const [kind = ""] = name.split(" ")
      const startOf = older[name] ?? older[kind]
      if (!startOf || isConverted(role, kind) || (kind === "hero" && isAtStart)) return []
      return [[name, starts.map((_, i) => startOf(i))]]
    }),
  )
}

/**
 * Whether the previous version has converted a hero's experience. It then added `scale` to the records: to that of the
 * farm at the hero's next login, to all others also when it computed the combat power of an offline hero.
 */
function isConverted({ data }: SavedRole, kind: string): boolean {
  const { mount, artifact, farm, statue, parking, wing } = data
  const marked: Record<string, object | undefined> = { artifact, farm, statue, parking, wing, pass: farm, fate: farm }
  return "scale" in (marked[kind] ?? mount ?? {})
}

/** Sends the ribbons and sealed fates that the floors of the house of cards didn't give when the hero won them. */
function mailFates(world: World, role: SavedRole): void {
  const { Fate_chapter, Chapter_type } = world.tables
  const floors = Fate_chapter.rows.slice(0, role.data.dungeon?.records[ChapterType.Fate]?.best ?? 0)
  const goods = floors.flatMap(({ first_reward }) => first_reward).filter(([gtid]) => gtid !== ItemIdDefine.Diamond)
  mailUnclaimed(world.player(role), goods, Number(Chapter_type.getDataByKey(ChapterType.Fate)!.name))
}
