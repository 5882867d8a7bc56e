/** What fights tell the rest of the game, on `normalEvent`. */
export const ChapterEventDefine = {
  /** With the `ChapterType` and whether it goes on: any fight but the main chapter's. */
  BATTLE_STATE: "BATTLE_STATE",
  /** With chapter id, `ChapterType`, result, run mode, whether time was up, and the fight's source. */
  CHAPTER_BATTLE_RESUTL: "CHAPTER_BATTLE_RESUTL",
  /** With the dungeon's record. */
  DUNGEON_UPDATE: "DUNGEON_UPDATE",
  /** A screen starts a dungeon. */
  DUNGEON_ENTER: "DUNGEON_ENTER",
  WORLD_BOSS_UPDATE: "WORLD_BOSS_UPDATE",
  CHAPTER_MAP_INIT: "CHAPTER_MAP_INIT",
} as const
