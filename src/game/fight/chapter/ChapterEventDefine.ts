import type { DungeonInfo } from "../../../../build/generated/messages"
import { event } from "../../../base/event"
import type { ChapterType } from "../../../battle/enums"
/** What fights tell the rest of the game, on `normalEvent`. */
export const ChapterEventDefine = {
  /** With the `ChapterType` and whether it goes on: any fight but the main chapter's. */
  BATTLE_STATE: event<[type: ChapterType, goesOn: boolean]>("BATTLE_STATE"),
  /** The next fight is there for the runner. */
  FIGHT_COMES: event("FIGHT_COMES"),
  /** With chapter id, `ChapterType`, result, run mode, whether time was up, and the fight's source. */
  CHAPTER_BATTLE_RESUTL:
    event<[chapter: number, type: ChapterType, result: number, runMode: number, timeout: boolean, source: number]>(
      "CHAPTER_BATTLE_RESUTL",
    ),
  /** With the dungeon's record. */
  DUNGEON_UPDATE: event<[record: DungeonInfo]>("DUNGEON_UPDATE"),
  /** A screen starts a dungeon. */
  DUNGEON_ENTER: event("DUNGEON_ENTER"),
  WORLD_BOSS_UPDATE: event("WORLD_BOSS_UPDATE"),
  CHAPTER_MAP_INIT: event("CHAPTER_MAP_INIT"),
}
