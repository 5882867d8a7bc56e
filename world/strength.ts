import type { AttrObject } from "../build/generated/messages"
import { WHOLE } from "../src/base/shares"
import { ConfigGlobal } from "../src/config/ConfigGlobal"
import { combatPower } from "../src/config/combatPower"
import type { Row } from "../src/config/Tables"
import type { Player } from "./Player"
import { type Pairs, sumOf } from "./pairs"
import type { World } from "./World"

/** What one feature adds to a character. */
export interface Strength {
  /** The row of `Attr_source` under which the attributes are listed. */
  source: number
  /** Attribute ids and values. */
  attributes: Pairs
  /** Combat power in addition to that of the attributes. */
  power?: number
  /** Attributes of single pets or skills. */
  objects?: readonly AttrObject[]
}

interface Totals {
  /** Attribute totals for fights. */
  battle: Map<number, number>
  /** Totals and their components, for the lists of attributes. */
  shown: Map<number, number>
  objects: AttrObject[]
  power: number
}

const BATTLE = 1
const SHARE = 3
const TEN_THOUSANDTHS = 2
/** The hero's total of attribute 1001 is shown as attribute 1. */
const TOTALS_BELOW = 1000

/** Adds up the rows of owned things. */
export function strengthOf(source: number, rows: readonly { attr: Pairs; power: number }[]): Strength {
  return {
    source,
    attributes: rows.flatMap(({ attr }) => attr),
    power: rows.reduce((sum, { power }) => sum + power, 0),
  }
}

/** Returns what each feature adds to a character. */
export function strengthsOf(player: Player): Strength[] {
  return player.world.features.flatMap(feature => feature.strength?.(player) ?? [])
}

/** Totals that are cached while `cacheTotals` runs. */
const cached = new WeakMap<Player, { totals?: Totals }>()

/** Runs an action that doesn't change the player's strength. Meanwhile `totalsOf` computes the totals only once. */
export function cacheTotals(player: Player, action: () => void): void {
  cached.set(player, {})
  action()
  cached.delete(player)
}

/** Returns a character's attribute totals and combat power. */
export function totalsOf(player: Player): Totals {
  const known = cached.get(player)
  if (!known) return computeTotals(player)
  known.totals ??= computeTotals(player)
  return known.totals
}

function computeTotals(player: Player): Totals {
  return addUp(player.world, strengthsOf(player))
}

/** Computes the totals of several strengths. */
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
    const total = Math.floor((sums.get(id) ?? 0) * (1 + (shares.get(id) ?? 0) / WHOLE))
    battle.set(id, total)
    const listed = id - TOTALS_BELOW
    shown.set(Attribute.getDataByKey(listed) ? listed : id, total)
  }
  const extra = strengths.reduce((sum, { power = 0 }) => sum + power, 0)
  return {
    battle,
    shown,
    objects: strengths.flatMap(({ objects = [] }) => objects),
    power: Math.round(worthOf(battle, Attribute.getDataByList("module", BATTLE) ?? []) + extra),
  }
}

/** Attributes of a new hero. */
const first = new Map(ConfigGlobal.initial_attr.map(([id, value]) => [id!, value!]))

/** Returns the combat power of attributes. A new hero has about 150. */
function worthOf(battle: ReadonlyMap<number, number>, rows: readonly Row<"Attribute">[]): number {
  const value = (id: number) => battle.get(id) ?? 0
  const beyond = rows
    .filter(row => row.num_type === TEN_THOUSANDTHS)
    .reduce((sum, { id }) => sum + Math.max(0, value(id) - (first.get(id) ?? 0)), 0)
  return combatPower(value, beyond)
}
