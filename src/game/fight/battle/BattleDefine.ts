import { event } from "../../../base/event"
import type { Row } from "../../../config/Tables"
/** What the fight tells its panels, on `normalEvent`. */
export const BattleHubEvent = {
  /** With the model of the boss who enters; 0: nobody does, the field is only covered. */
  BATTLE_MASK_CLOSE: event<[bossModel: number]>("BATTLE_MASK_CLOSE"),
  /** The fight has been taken down; whoever listened on `battleEvent` has been forgotten. */
  FIGHT_LEFT: event("FIGHT_LEFT"),
  /** The next fight has begun. */
  FIGHT_STARTED: event("FIGHT_STARTED"),
  /** The road's next part is fought for. */
  PART_CHANGED: event("PART_CHANGED"),
  /** The shown hero has other skills. */
  SKILLS_CHANGED: event("SKILLS_CHANGED"),
  /** A choice of gifts; with their rows. The fight waits. */
  GIFTS_OFFERED: event<[gifts: readonly Row<"Mount_chapter_bufflist">[]]>("GIFTS_OFFERED"),
  /** With all gifts that were taken. */
  MountBuffChange: event<[taken: readonly number[]]>("MountBuffChange"),
  /** The first boss of all falls, and treasure boxes with it. */
  TREASURE_FALLS: event("TREASURE_FALLS"),
  /** The fight is decided; with the result and whether time was up. */
  FIGHT_DECIDED: event<[result: number, timeout: boolean]>("FIGHT_DECIDED"),
  /** The player has reached this level, whoever is being fought. */
  LEVEL_GAINED: event<[level: number]>("LEVEL_GAINED"),
}
