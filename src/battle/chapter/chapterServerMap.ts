import type { ChapterType } from "../enums"
import type { BattleMain } from "../runner/BattleMain"
import type { BaseChapter } from "./BaseChapter"

/** The rules of the modes that can run headless. */
export const chapterServerMap: ReadonlyMap<ChapterType, new (runner: BattleMain) => BaseChapter> = new Map()
