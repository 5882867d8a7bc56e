import type { DungeonInfo, Messages } from "../../../../build/generated/messages"
import { chaptersOf, type LevelTable } from "../../../battle/chapter/chapterTables"
import { ChapterType } from "../../../battle/enums"
import { BattleData } from "../../../battle/runner/BattleData"
import type { UnitData } from "../../../battle/unit/UnitData"
import { chapterPart, type Row } from "../../../config/Tables"
import { platform } from "../../../engine/platform"
import { NextFight } from "./NextFight"
import { dressOwnHero, ownPassives, ownPets, ownSide, takeOwnAttributes, takeOwnSkills } from "./ownSide"

declare global {
  var chapterDataCache: ChapterDataCache
}

type WorldBossInfo = Messages["dungeon.dungeon_world_boss_info_s2c"]

/** The next fight, and the player's progress in the main chapter and the dungeons. */
export class ChapterDataCache extends NextFight {
  curDungeonId = 0
  /** The current part of the main chapter. 0: not received yet. */
  curChapterId = 0
  /** Speed factor of the next fight. */
  timeScale = 1
  worldBossInfo?: WorldBossInfo
  readonly dungeons = new Map<number, DungeonInfo>()

  /** Returns the chapter table of a mode, or undefined if it has none. */
  getConfig(type: ChapterType = this.chapterType): LevelTable | undefined {
    if (type === ChapterType.Main) return getConfig("configChapter", chapterPart(this.curChapterId || 1))
    return chaptersOf(ISN("ConfigMgr").tables, type)
  }

  getChapterConfig(id: number): Row<"Chapter"> | undefined {
    return id > 0 ? this.getChapterConfigInfo(id).getDataByKey(id) : undefined
  }

  /** Returns the part of the table `Chapter` that holds this chapter and the others of its stage. */
  getChapterConfigInfo(id: number) {
    return getConfig("configChapter", chapterPart(id))
  }

  getDungeonInfoByID(type: number): Omit<DungeonInfo, "ext"> & Partial<Pick<DungeonInfo, "ext">> {
    return this.dungeons.get(type) ?? { type, max_level: 1, cur_level: 0, day_times: 0 }
  }

  /** Creates a fight of the player's hero. `bare`: without pets and passive skills. */
  createBattleData(type: ChapterType, chapterId: number, chapterMode: number, bare = false): BattleData {
    const data = new BattleData()
    data.chapterType = type
    data.chapterId = chapterId
    data.chapterMode = chapterMode
    data.seed = platform.date()
    data.playerList.set(1, ownSide(type, this.#partTypeOf(type, chapterId), bare))
    return data
  }

  // Changes during a fight

  setPlayerEquip(data: UnitData): void {
    dressOwnHero(data, this.chapterType)
  }

  setPlayerMount(data: UnitData): void {
    data.mount = ISN("HorseDataCache").horse_id
  }

  setPlayerAttrib(data: UnitData): void {
    takeOwnAttributes(data, this.chapterType)
  }

  setPlayerSkill(data: UnitData): void {
    takeOwnSkills(data)
  }

  /** Creates the pets that are equipped now. `owner`: the hero in the fight. */
  createPets(owner: UnitData): UnitData[] {
    return ownPets(owner)
  }

  /** Creates a unit that has only the hero's current passive skills. */
  createPassives(chapterId: number): UnitData {
    return ownPassives(this.chapterType, this.#partTypeOf(this.chapterType, chapterId))
  }

  #partTypeOf(type: ChapterType, chapterId: number): number {
    return this.getConfig(type)?.getDataByKey(chapterId)?.part_type ?? 0
  }
}

_G("chapterDataCache", IS(ChapterDataCache))
