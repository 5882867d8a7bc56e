import type { GuildBossMember, Messages, SoloBoxInfo, SoloBoxRecord } from "../../../../build/generated/messages"
import { Chest, Stage } from "../../../config/contract/hunt"
import type { Row } from "../../../config/Tables"
import { countRed } from "../../../ui/red/countRed"
import { GuildBossEventDefine } from "./GuildBossDefine"

declare global {
  interface Singletons {
    GuildWarDataCache: GuildWarDataCache
  }
}

/** The received state of the guild's two bosses: of the hunt, and of the chests from the den. */
export class GuildWarDataCache {
  // The hunt

  stage = Stage.SignUp
  /** End of the stage, in server seconds. */
  end_time = 0
  /** The row of `League_gve_chapter`. */
  level = 1
  /** Number of members who have signed up. */
  num = 0
  /** A `HuntSignUp`. */
  is_join = 0
  /** 1: the player has already received today's reward for signing up. */
  is_today = 0
  /** The members in the camp. */
  memberList: GuildBossMember[] = []
  /** Whether updates are stored because the fight is still loading. */
  collectCombat = false
  /** Begin and end of the fight, in server seconds. */
  sratBattleTime = 0
  endBattleTime = 0
  /** The boss's hit points when the player joins. 0: full. */
  bossCurHp = 0
  /** Number of lives that the boss had lost when the player joined. */
  bossIndex = 0
  /** Seconds that the player has spent in the fight. */
  in_sec = 0
  /** Whether the notice about the earned reward was shown. */
  popTips = false

  // The den

  readonly boxInfo = new Map<Chest, SoloBoxInfo>()
  recordList: readonly SoloBoxRecord[] = []
  /** 1: chests can be claimed. */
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

  /** Returns the number of chests that each member can claim in a day at the guild's level. */
  limitOf(chest: Chest): number {
    const level = ISN("GuildDataCache").GetGuildInfo().level || 1
    const row: Row<"League_solo_chapter_chest"> | undefined = configLeague_solo_chapter_chest.getDataByKey(level)
    return (chest === Chest.Golden ? row?.rare_chest_limit : row?.normal_chest_limit) ?? 0
  }

  canTake(chest: Chest): boolean {
    const { count = 0, got_count = 0 } = this.boxInfo.get(chest) ?? {}
    return this.canget === 1 && count > got_count && got_count < this.limitOf(chest)
  }

  /** Returns 1 if a chest can be claimed, else 0. */
  getBoxRedPoint(): number {
    return Number(this.canTake(Chest.Plain) || this.canTake(Chest.Golden))
  }
}

countRed("guild_single_boss_box", () => ISN("GuildWarDataCache").getBoxRedPoint())
