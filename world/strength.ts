import type { AttrObject } from "../build/generated/messages"
import { ConfigGlobal } from "../src/config/ConfigGlobal"
import type { Row } from "../src/config/Tables"
import { worthOfHero } from "../src/config/worth"
import type { Player } from "./Player"
import { type Pairs, sumOf } from "./pairs"
import type { World } from "./World"

/** What one feature adds to a character. */
export interface Strength {
  /** The row of `Attr_source` under which players see it. */
  source: number
  /** Attributes and how much of each. */
  attributes: Pairs
  /** Combat power beyond what the attributes are worth. */
  power?: number
  /** What only some pets or skills get. */
  objects?: readonly AttrObject[]
}

interface Totals {
  /** What the hero fights with. */
  battle: Map<number, number>
  /** What the hero fights with in its parts, as the lists of attributes show it. */
  shown: Map<number, number>
  objects: AttrObject[]
  power: number
}

const BATTLE = 1
const SHARE = 3
const TEN_THOUSANDTHS = 2
/** The hero's total of attribute 1001 is shown as attribute 1. */
const TOTALS_BELOW = 1000

/** What the rows of owned things add up to. */
export function strengthOf(source: number, rows: readonly { attr: Pairs; power: number }[]): Strength {
  return {
    source,
    attributes: rows.flatMap(({ attr }) => attr),
    power: rows.reduce((sum, { power }) => sum + power, 0),
  }
}

/** Everything that makes a character strong, from whoever adds to it. */
export function strengthsOf(player: Player): Strength[] {
  return player.world.features.flatMap(feature => feature.strength?.(player) ?? [])
}

/** What was reckoned for those for whom nothing changes just now. */
const reckoned = new WeakMap<Player, { totals?: Totals }>()

/** Several features ask for the same totals while the world tells what follows from a change. */
export function cacheTotals(player: Player, action: () => void): void {
  reckoned.set(player, {})
  action()
  reckoned.delete(player)
}

/** What a character fights with and how powerful that is. */
export function totalsOf(player: Player): Totals {
  const known = reckoned.get(player)
  if (!known) return reckon(player)
  known.totals ??= reckon(player)
  return known.totals
}

function reckon(player: Player): Totals {
  return addUp(player.world, strengthsOf(player))
}

/** What all of this makes of a character. */
export function addUp({ tables: { Attribute } }: World, strengths: readonly Strength[]): Totals {
  const sums = sumOf(strengths.flatMap(({ attributes }) => attributes))

  const shares = new Map<number, number>()
  for (const [id, value] of sums) {
    const row = Attribute.getDataByKey(id)
    if (row?.type === SHARE) shares.set(row.group, (shares.get(row.group) ?? 0) + value)
  }
  const battle = new Map<number, number>()
  const shown = new Map(sums)
  for (const { id } of Attribute.getDataByList("module", BATTLE) ?? []) {
    const total = Math.floor((sums.get(id) ?? 0) * (1 + (shares.get(id) ?? 0) / 10000))
    battle.set(id, total)
    if (Attribute.getDataByKey(id - TOTALS_BELOW)) shown.set(id - TOTALS_BELOW, total)
  }
  const extra = strengths.reduce((sum, { power = 0 }) => sum + power, 0)
  return {
    battle,
    shown,
    objects: strengths.flatMap(({ objects = [] }) => objects),
    power: Math.round(worthOf(battle, Attribute.getDataByList("module", BATTLE) ?? []) + extra),
  }
}

/** What a new hero has of everything. */
const first = new Map(ConfigGlobal.initial_attr.map(([id, value]) => [id!, value!]))

/** A new hero is worth about 150. What goes beyond in chances and shares multiplies attack, health and defence. */
function worthOf(battle: ReadonlyMap<number, number>, rows: readonly Row<"Attribute">[]): number {
  const value = (id: number) => battle.get(id) ?? 0
  const beyond = rows
    .filter(row => row.num_type === TEN_THOUSANDTHS)
    .reduce((sum, { id }) => sum + Math.max(0, value(id) - (first.get(id) ?? 0)), 0)
  return worthOfHero(value, beyond)
}
