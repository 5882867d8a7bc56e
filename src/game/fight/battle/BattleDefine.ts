import { event } from "../../../base/event"
import type { Row } from "../../../config/Tables"

/** Events from the fight to its panels, on `normalEvent`. */
export const BattleHubEvent = {
  /** The curtain closes between two fights. `bossModel`: the boss to announce, 0: none. */
  BATTLE_MASK_CLOSE: event<[bossModel: number]>("BATTLE_MASK_CLOSE"),
  /** The fight was removed, and all listeners of `battleEvent` with it. */
  FIGHT_LEFT: event("FIGHT_LEFT"),
  /** The next fight has begun. */
  FIGHT_STARTED: event("FIGHT_STARTED"),
  /** The main chapter continues with the next part. */
  PART_CHANGED: event("PART_CHANGED"),
  /** The hero's active skills have changed. */
  SKILLS_CHANGED: event("SKILLS_CHANGED"),
  /** The player has to choose a buff. The fight is paused. */
  GIFTS_OFFERED: event<[buffs: readonly Row<"Mount_chapter_bufflist">[]]>("GIFTS_OFFERED"),
  /** The player has received a buff. `taken`: the ids of all buffs so far. */
  MountBuffChange: event<[taken: readonly number[]]>("MountBuffChange"),
  /** The fight is decided. `result` 0: side 1 has won. `timeout`: the time has run out. */
  FIGHT_DECIDED: event<[result: number, timeout: boolean]>("FIGHT_DECIDED"),
  /** The player has reached a new level. */
  LEVEL_GAINED: event<[level: number]>("LEVEL_GAINED"),
}
