/*
 * Lets a fight use another build plan than the one in force. Features describe their part of a
 * plan as a `PlanChoice`; for a snapshot, the chosen plan's values are put into the player's data,
 * the state is read, and the former values return.
 */
import type { RoleSnapshot } from "../build/generated/messages"
import { wings } from "../src/battle/chapter/chapterTables"
import { ChapterType } from "../src/battle/enums"
import { ConfigGlobal } from "../src/config/ConfigGlobal"
import { type PlanKey, PresetMode } from "../src/config/contract/plans"
import { snapshotOf } from "./character"
import type { PlanChoice } from "./Feature"
import type { Player } from "./Player"

const modes: Partial<Record<ChapterType, PresetMode>> = {
  [ChapterType.WorldBoss]: PresetMode.WorldBoss,
  [ChapterType.Arena]: PresetMode.Arena,
  [ChapterType.Gvg]: PresetMode.GuildWar,
  [ChapterType.CrossPvp]: PresetMode.Tournament,
}

/** Creates the plan choice of a feature that stores it in a field of its data. */
export function choiceOf<K extends string>(
  part: PlanKey,
  recordOf: (player: Player) => { [field in K]: number },
  field: K,
  canChoose: PlanChoice["canChoose"],
): PlanChoice {
  // Writes into the record itself, so `recordOf` must return the stored object, not a copy.
  const choose = (player: Player, value: number) => Object.assign(recordOf(player), { [field]: value })
  return { part, canChoose, choose, current: player => recordOf(player)[field] }
}

/** Returns the character's state for a fight of this mode, with the build plan that the player has chosen for it. */
export function snapshotFor(player: Player, type: ChapterType): RoleSnapshot {
  const { current, plans, presets } = player.data("plans")
  const trials = wings.includes(type) || ConfigGlobal.res_chapter.some(([mode]) => mode === type)
  // The table of modes comes first, then the trials; other fights look up key 0.
  const chosen = presets[modes[type] ?? (trials ? PresetMode.Trials : 0)]
  const plan = chosen && chosen !== current ? plans[chosen] : undefined
  if (!plan) return snapshotOf(player)

  const parts = player.world.features.flatMap(({ plan }) => plan ?? [])
  // Must be read before the first change. The index ties each value to its part.
  const previous = parts.map(part => part.current(player))
  for (const part of parts) {
    const value = plan.detail[part.part] ?? 0
    // A part that can't take the plan's value keeps its current one.
    if (part.canChoose(player, value)) part.choose(player, value)
  }
  const snapshot = snapshotOf(player)
  // Restores without `canChoose`, since these values were in force before.
  for (const [i, part] of parts.entries()) part.choose(player, previous[i]!)
  return snapshot
}
