import type { KV } from "../build/generated/messages"
import type { Cell } from "../src/config/columns"
import { SkillConditionType } from "../src/config/contract/skills"
import type { Player } from "./Player"
import { pairsOf } from "./pairs"
import { Refusal, refuse } from "./refuse"

/** A player's sets of skills, pets or relics, by tab. One is in use. */
export interface Loadouts {
  tab: number
  names: Record<number, string>
  /** Ids by tab and position. */
  layouts: Record<number, Record<number, number>>
}

const MAX_NAME_LENGTH = 8

export const freshLoadouts = (): Loadouts => ({ tab: 1, names: {}, layouts: {} })

/** Whether the hero's level meets the condition of a place, a row of `Skill_pos` or `Pet_pos`. */
export function isPlaceOpen({ saved }: Player, row: { readonly condition: readonly Cell[] } | undefined): boolean {
  const [kind, needed] = row?.condition ?? []
  return kind === SkillConditionType.ROLE_LEVEL && saved.level >= Number(needed)
}

export function layoutOf({ layouts, tab }: Loadouts, of = tab): Record<number, number> {
  layouts[of] ??= {}
  return layouts[of]
}

export function pairsOfLayout(loadouts: Loadouts, tab = loadouts.tab): KV[] {
  return pairsOf(layoutOf(loadouts, tab))
}

/** Puts ids at positions. An id that was at another position is removed there. */
export function changeLayout(loadouts: Loadouts, tab: number, changes: readonly KV[]): void {
  const layout = layoutOf(loadouts, tab)
  const moved = new Set(changes.map(({ v }) => v))
  for (const [place, thing] of Object.entries(layout)) if (thing && moved.has(thing)) layout[+place] = 0
  for (const { k, v } of changes) layout[k] = v
}

/** Converts all tabs to the format of messages. */
export function tabsOf(loadouts: Loadouts, count: number): { tab: number; name: string; pos_info: KV[] }[] {
  return Array.from({ length: count }, (_, i) => i + 1).map(tab => ({
    tab,
    name: loadouts.names[tab] ?? "",
    pos_info: pairsOfLayout(loadouts, tab),
  }))
}

/** Switches to another tab. Refuses the request and returns false if there is no such tab. */
export function chooseTab(player: Player, loadouts: Loadouts, tab: number, most: number): boolean {
  const isValid = isTab(tab, most)
  if (isValid) loadouts.tab = tab
  else refuse(player, Refusal.Invalid)
  return isValid
}

/** Renames a tab. Refuses the request and returns false if the tab is locked or the name invalid. */
export function renameTab(
  player: Player,
  { names }: Pick<Loadouts, "names">,
  isOpen: boolean,
  { tab, name }: { tab: number; name: string },
): boolean {
  const isValid = isOpen && !!name.trim() && name.length <= MAX_NAME_LENGTH
  if (isValid) names[tab] = name
  else refuse(player, Refusal.Invalid)
  return isValid
}

export function isTab(tab: number, most: number): boolean {
  return Number.isInteger(tab) && tab >= 1 && tab <= most
}
