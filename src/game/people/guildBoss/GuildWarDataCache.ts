import type { GuildBossMember, Messages, SoloBoxInfo, SoloBoxRecord } from "../../../../build/generated/messages"
import type { Row } from "../../../config/Tables"
import { countRed } from "../../../ui/red/countRed"
import { Chest, GuildBossEventDefine, Stage } from "./GuildBossDefine"

declare global {
  interface Singletons {
    GuildWarDataCache: GuildWarDataCache
  }
}

/** The guild's two beasts: the hunt by the server's clock, and what members bring up from the den. */
export class GuildWarDataCache {
  // The hunt

  stage = Stage.SignUp
  /** When the stage ends, in server seconds. */
  end_time = 0
  /** The row of `League_gve_chapter`. */
  level = 1
  /** How many have signed up. */
  num = 0
  /** 1: the player has. 2: too late for today. */
  is_join = 0
  /** 1: the reward for signing up is paid already. */
  is_today = 0
  /** The members at the camp. */
  memberList: GuildBossMember[] = []
  /** The server tells of the fight before it can be seen: its news are kept. */
  collectCombat = false
  sratBattleTime = 0
  endBattleTime = 0
  /** What the boss has left when the player joins; 0: all of it. */
  bossCurHp = 0
  /** How many lives the boss had lost when the player joined. */
  bossIndex = 0
  /** Seconds that the player has fought. */
  in_sec = 0
  /** The player knows that the reward is earned. */
  popTips = false

  // The den

  readonly boxInfo = new Map<Chest, SoloBoxInfo>()
  recordList: readonly SoloBoxRecord[] = []
  /** 1: chests may be taken. */
  canget = 0

  setInfo({ has_join, ...info }: Messages["guild_boss.guild_boss_info_s2c"]): void {
    Object.assign(this, info)
    this.popTips = has_join === 1
  }

  initBoxInfo({ record_list, reward_status, box_list }: Messages["dungeon.dungeon_league_solo_info_s2c"]): void {
    this.recordList = record_list
    this.canget = reward_status
    this.updateBoxList(box_list)
  }

  updateBoxList(list: readonly SoloBoxInfo[]): void {
    if (!list.length) this.boxInfo.clear()
    for (const info of list) this.boxInfo.set(info.type, info)
    normalEvent.emit(GuildBossEventDefine.TYPE_SOLO_BOX_INFO_UPDATE)
  }

  /** How many chests the guild's level lets everybody take in a day. */
  limitOf(chest: Chest): number {
    const level = ISN("GuildDataCache").GetGuildInfo().level || 1
    const row: Row<"League_solo_chapter_chest"> | undefined = configLeague_solo_chapter_chest.getDataByKey(level)
    return (chest === Chest.Golden ? row?.rare_chest_limit : row?.normal_chest_limit) ?? 0
  }

  canTake(chest: Chest): boolean {
    const { count = 0, got_count = 0 } = this.boxInfo.get(chest) ?? {}
    return this.canget === 1 && count > got_count && got_count < this.limitOf(chest)
  }

  /** 1 while there is a chest to take. */
  getBoxRedPoint(): number {
    return Number(this.canTake(Chest.Plain) || this.canTake(Chest.Golden))
  }
}

countRed("guild_single_boss_box", () => ISN("GuildWarDataCache").getBoxRedPoint())
