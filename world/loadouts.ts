import type { KV } from "../build/generated/messages"
import type { Player } from "./Player"
import { pairsOf } from "./pairs"
import { Refusal, refuse } from "./refuse"

/** Several ways to wear things, by tab. One is in use. */
export interface Loadouts {
  tab: number
  names: Record<number, string>
  /** What lies at each place. */
  layouts: Record<number, Record<number, number>>
}

const LONGEST_NAME = 8

export const freshLoadouts = (): Loadouts => ({ tab: 1, names: {}, layouts: {} })

export function layoutOf({ layouts, tab }: Loadouts, of = tab): Record<number, number> {
  layouts[of] ??= {}
  return layouts[of]
}

export function pairsOfLayout(loadouts: Loadouts, tab = loadouts.tab): KV[] {
  return pairsOf(layoutOf(loadouts, tab))
}

/** Puts things at places. Each is worn once: what moves leaves its old place empty. */
export function changeLayout(loadouts: Loadouts, tab: number, changes: readonly KV[]): void {
  const layout = layoutOf(loadouts, tab)
  const moved = new Set(changes.map(({ v }) => v))
  for (const [place, thing] of Object.entries(layout)) if (thing && moved.has(thing)) layout[+place] = 0
  for (const { k, v } of changes) layout[k] = v
}

/** Every tab as the client lists them. */
export function tabsOf(loadouts: Loadouts, count: number): { tab: number; name: string; pos_info: KV[] }[] {
  return Array.from({ length: count }, (_, i) => i + 1).map(tab => ({
    tab,
    name: loadouts.names[tab] ?? "",
    pos_info: pairsOfLayout(loadouts, tab),
  }))
}

/** Takes another tab into use, or refuses it. */
export function chooseTab(player: Player, loadouts: Loadouts, tab: number, most: number): boolean {
  const isFine = isTab(tab, most)
  if (isFine) loadouts.tab = tab
  else refuse(player, Refusal.Invalid)
  return isFine
}

/** Takes the new name of a tab that the player may use, or refuses it. */
export function renameTab(
  player: Player,
  { names }: Pick<Loadouts, "names">,
  isOpen: boolean,
  { tab, name }: { tab: number; name: string },
): boolean {
  const isFine = isOpen && !!name.trim() && name.length <= LONGEST_NAME
  if (isFine) names[tab] = name
  else refuse(player, Refusal.Invalid)
  return isFine
}

export function isTab(tab: number, most: number): boolean {
  return Number.isInteger(tab) && tab >= 1 && tab <= most
}
