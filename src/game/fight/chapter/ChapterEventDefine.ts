import type { DungeonInfo } from "../../../../build/generated/messages"
import { event } from "../../../base/event"
import type { ChapterType } from "../../../battle/enums"

/** Events of fights, on `normalEvent`. */
export const ChapterEventDefine = {
  /** A fight outside the main chapter has started or ended. */
  BATTLE_STATE: event<[type: ChapterType, isRunning: boolean]>("BATTLE_STATE"),
  /** The data of the next fight is ready. */
  FIGHT_COMES: event("FIGHT_COMES"),
  /** A fight has ended. */
  CHAPTER_BATTLE_RESUTL:
    event<[chapter: number, type: ChapterType, result: number, runMode: number, timeout: boolean, source: number]>(
      "CHAPTER_BATTLE_RESUTL",
    ),
  /** The record of one dungeon has changed. */
  DUNGEON_UPDATE: event<[record: DungeonInfo]>("DUNGEON_UPDATE"),
  /** The player starts a dungeon from a screen. */
  DUNGEON_ENTER: event("DUNGEON_ENTER"),
  /** The state of the world boss has arrived. */
  WORLD_BOSS_UPDATE: event("WORLD_BOSS_UPDATE"),
  /** Never emitted. */
  CHAPTER_MAP_INIT: event("CHAPTER_MAP_INIT"),
}
