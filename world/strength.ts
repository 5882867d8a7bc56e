import type { AttrObject } from "../build/generated/messages"
import { WHOLE } from "../src/base/shares"
import { BATTLE_MODULE, SHARE_TYPE, TOTALS_BELOW } from "../src/config/contract/character"
import type { Pairs } from "../src/config/pairs"
import { combatPower } from "./combatPower"
import type { Player } from "./Player"
import { sumOf } from "./pairs"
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
  player.lastPower = 0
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
  const totals = addUp(player.world, strengthsOf(player))
  player.lastPower = totals.power
  return totals
}

/** Computes the totals of several strengths. */
export function addUp({ tables: { Attribute } }: World, strengths: readonly Strength[]): Totals {
  const sums = sumOf(strengths.flatMap(({ attributes }) => attributes))

  const shares = new Map<number, number>()
  for (const [id, value] of sums) {
    const row = Attribute.getDataByKey(id)
    if (row?.type === SHARE_TYPE) shares.set(row.group, (shares.get(row.group) ?? 0) + value)
  }
  const battle = new Map<number, number>()
  const shown = new Map(sums)
  const rows = Attribute.getDataByList("module", BATTLE_MODULE) ?? []
  for (const { id } of rows) {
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
    power: Math.round(combatPower(id => battle.get(id) ?? 0, rows) + extra),
  }
}
