import type { Messages } from "../../../../build/generated/messages"
import { wings } from "../../../battle/chapter/chapterTables"
import { ChapterType } from "../../../battle/enums"
import { BattleDataFill } from "../../../battle/runner/BattleDataFill"
import { ActivityType } from "../../../config/contract/activities"
import { type Control, controlMgr } from "../../../core/controlMgr"
import type { ViewName, ViewTaking } from "../../../ui/view/enterViews"
import { MAIN_SCREEN } from "../../../ui/view/UIMgr"
import { isOpen } from "../../activity/common/gate"
import { fightOf } from "../../shared/fights/fightOf"
import { openResult } from "../../shared/fights/openResult"
import { ChapterEventDefine } from "../chapter/ChapterEventDefine"
import "./dungeonEntries"

declare global {
  interface Singletons {
    DungeonControl: DungeonControl
  }
}

type StartReply = Messages["dungeon.dungeon_battle_start_s2c"]
type DungeonResult = Messages["dungeon.dungeon_result_s2c"]

/** Result views of a victory and a defeat. By default, the reward or advice is shown. null: no view. */
const resultViews: Readonly<
  Partial<Record<ChapterType, { won?: ViewTaking<[DungeonResult]>; lost?: ViewTaking | null }>>
> = {
  [ChapterType.Solo]: { won: "SingleRewardView", lost: null },
  [ChapterType.Seven]: { won: "ActivitySevenBossRewardView", lost: null },
  [ChapterType.StrategyActivity]: { won: "ActivityStrategyRewardView" },
}
/** Modes whose own screens show the result. */
const silent: readonly ChapterType[] = [ChapterType.Fate]

/** Requests fights in dungeons and shows their results. */
export class DungeonControl implements Control {
  constructor() {
    controlMgr.addControl(this)
    netManager.addEventListener("dungeon.dungeon_list_s2c", this.#onList, this)
    netManager.addEventListener("dungeon.dungeon_update_s2c", this.#onUpdate, this)
    netManager.addEventListener("dungeon.dungeon_type_s2c", this.#onType, this)
    netManager.addEventListener("dungeon.dungeon_battle_start_s2c", this.#onStart, this)
    netManager.addEventListener("dungeon.dungeon_battle_more_start_s2c", this.#onStart, this)
    netManager.addEventListener("dungeon.dungeon_battle_result_s2c", this.#onEnd, this)
    netManager.addEventListener("dungeon.dungeon_mount_battle_result_s2c", this.#onEnd, this)
    netManager.addEventListener("dungeon.dungeon_result_s2c", this.#onResult, this)
    netManager.addEventListener("dungeon.dungeon_sweep_s2c", this.#onSweep, this)
    netManager.addEventListener("dungeon.dungeon_world_boss_info_s2c", this.#onWorldBoss, this)
    netManager.addEventListener("dungeon.dungeon_world_boss_change_s2c", this.#onWorldBoss, this)
  }

  onLogin(): void {
    netManager.send("dungeon.dungeon_list_c2s", {})
    netManager.send("dungeon.dungeon_type_c2s", {})
  }

  /** Requests the progress again, and whether the player takes part in a team or guild fight. */
  onReconnect(): void {
    netManager.send("dungeon.dungeon_list_c2s", {})
    const { chapterType } = battleMain.data
    if (chapterType === ChapterType.Main || chapterType === ChapterType.Team20)
      netManager.send("dungeon.dungeon_type_c2s", {})
  }

  // Requests

  /** Closes open screens and starts a dungeon. Does nothing while another fight is pending. */
  enter(type: ChapterType, level: number, bossModel?: number): void {
    if (chapterDataCache.isTaken) return
    uiMgr.closeAllView(MAIN_SCREEN)
    normalEvent.emit(ChapterEventDefine.DUNGEON_ENTER)
    this.reqDungeonBattleStart(type, level)
    battleMain.enterChapter(bossModel)
  }

  /** Requests a fight. Does nothing while another one is pending. The caller must call `battleMain.enterChapter`. */
  reqDungeonBattleStart(type: ChapterType, level: number): void {
    const cache = chapterDataCache
    if (!cache.reserve(type)) return
    audioMgr.playSound("common_jinrufuben")
    cache.curDungeonId = level
    if (type === ChapterType.WorldBoss) netManager.send("dungeon.dungeon_battle_more_start_c2s", { type, level })
    else netManager.send("dungeon.dungeon_battle_start_c2s", { type, level })
    normalEvent.emit(ChapterEventDefine.BATTLE_STATE, type, true)
  }

  /** Requests the reward of a level that the player has won before, without a fight. */
  reqSweep(type: ChapterType, dungeonId: number, count: number): void {
    netManager.send("dungeon.dungeon_sweep_c2s", { type, dungeon_id: dungeonId, sweep_num: count })
  }

  reqFateDailyRewrad(): void {
    netManager.send("dungeon.dungeon_fate_daily_reward_c2s", {})
  }

  reqWingQuickPass(type: ChapterType): void {
    netManager.send("dungeon.dungeon_wing_quick_pass_c2s", { type })
  }

  reqWingReset(type: ChapterType): void {
    netManager.send("dungeon.dungeon_wing_reset_c2s", { type })
  }

  reqWorldBossInfo(): void {
    netManager.send("dungeon.dungeon_world_boss_info_c2s", {})
  }

  // Replies

  #onList({ dungeon_list }: Messages["dungeon.dungeon_list_s2c"]): void {
    for (const info of dungeon_list) {
      const isNew = JSON.stringify(info) !== JSON.stringify(chapterDataCache.dungeons.get(info.type))
      if (isNew) this.#onUpdate({ dungeon: info })
    }
  }

  #onUpdate({ dungeon }: Messages["dungeon.dungeon_update_s2c"]): void {
    if (!dungeon) return
    chapterDataCache.dungeons.set(dungeon.type, dungeon)
    normalEvent.emit(ChapterEventDefine.DUNGEON_UPDATE, dungeon)
  }

  /** After a login or a lost connection, returns to a running team or guild fight. */
  #onType({ type, dungeon_id }: Messages["dungeon.dungeon_type_s2c"]): void {
    if (ISN("CrossWarSceneDataCache").currenSceneType) return
    if (type !== ChapterType.Team3 && type !== ChapterType.Team20) {
      // The server may have been restarted during the hunt.
      if (battleMain.data.chapterType === ChapterType.Team20) battleMain.goHome()
      return
    }
    chapterDataCache.curDungeonId = dungeon_id || 1
    if (type === ChapterType.Team3) ISN("TeamControl").reqTeamCombat()
    // Otherwise, the fight that is shown has already been requested again.
    else if (chapterDataCache.chapterType !== ChapterType.Team20) ISN("GuildWarControl").reqGuildBossEnter()
  }

  #onStart(reply: StartReply): void {
    const cache = chapterDataCache
    const type: ChapterType = reply.type
    if (!cache.release(type)) return
    if (reply.code) {
      ISN("ChapterControl").reqEnterChapter(0)
      normalEvent.emit(ChapterEventDefine.BATTLE_STATE, type, false)
      return
    }
    const { dungeon_id, random_seed, roles, battle_checkout } = reply
    // The fight against the world boss always shows other players, whose data the server sends.
    const data =
      battle_checkout || type === ChapterType.WorldBoss
        ? fightOf(type, dungeon_id, random_seed, roles)
        : cache.createBattleData(type, dungeon_id, 0)
    data.battleCheckout = battle_checkout
    new BattleDataFill(ISN("ConfigMgr").tables).setChapterExt(data, reply.ext)
    cache.curDungeonId = dungeon_id
    cache.fill(data)
  }

  #onEnd({ type, dungeon_id }: Messages["dungeon.dungeon_battle_result_s2c"]): void {
    this.#leave(type, dungeon_id)
  }

  #onResult(message: DungeonResult): void {
    const { type, dungeon_id, result, reward_list } = message
    this.#leave(type, dungeon_id)
    if (silent.includes(type)) return
    const { won, lost = "DungeonDefeatView" } = resultViews[type as ChapterType] ?? {}
    if (result) {
      if (type === ChapterType.StrategyActivity)
        reopen(ActivityType.Strategy, "ActivityStrategyView", "ActivityStrategyDungeonView")
      else if (lost && !wings.includes(type)) openResult(lost)
      return
    }
    if (wings.includes(type)) openResult("WingDungeonView", wings.indexOf(type) + 1)
    if (type === ChapterType.Seven) reopen(ActivityType.SevenBoss, "ActivitySevenView2")
    if (won) openResult(won, message)
    else if (reward_list.length) openResult("GoodsGetView", reward_list)
  }

  /** Returns to the main chapter, unless another fight has been requested since. */
  #leave(type: ChapterType, dungeonId: number): void {
    if (chapterDataCache.leave(type)) chapterDataCache.curDungeonId = dungeonId
  }

  /** In this reply, `dungeon_id` holds the `ChapterType`. */
  #onSweep({ dungeon_id: type, reward_list }: Messages["dungeon.dungeon_sweep_s2c"]): void {
    if (type === ChapterType.Mount) uiMgr.openView("MountDungeonRewardView", reward_list)
    else if (type !== ChapterType.ArtifactGem) uiMgr.openView("GoodsGetView", reward_list)
  }

  #onWorldBoss(info: Messages["dungeon.dungeon_world_boss_info_s2c"]): void {
    chapterDataCache.worldBossInfo = { ...chapterDataCache.worldBossInfo, ...info }
    normalEvent.emit(ChapterEventDefine.WORLD_BOSS_UPDATE)
  }
}

/** Returns to the screens of an event, unless it has ended during the fight or another fight has begun. */
function reopen(event: ActivityType, ...views: readonly ViewName[]): void {
  if (chapterDataCache.chapterType !== ChapterType.Main || !isOpen(event)) return
  for (const view of views) uiMgr.openView(view)
}
