/*
 * Shows the world boss with its daily buff, the shared and own damage and the attempts used, and
 * starts the fight against it. Opening draws the cached state at once and requests fresh data; the
 * update event then runs the same drawing method again. Starting a fight closes most views,
 * requests the battle and tells battleMain to leave the current fight for the next one.
 */
import { format } from "../../base/format"
import { ChapterType } from "../../battle/enums"
import { ConfigGlobal } from "../../config/ConfigGlobal"
import { StringUtil } from "../../core/StringUtil"
import { TimeUtil } from "../../core/TimeUtil"
import { Button } from "../../engine/Button"
import { Label } from "../../engine/Label"
import { ProgressBar } from "../../engine/ProgressBar"
import { UIUnitModelObj } from "../../ui/model/UIUnitModelObj"
import { BaseView } from "../../ui/view/BaseView"
import { ItemGrid } from "../../ui/widgets/ItemGrid"
import { ChapterEventDefine } from "../chapter/ChapterEventDefine"
import { guardOf } from "./dungeonEntries"

const RANKING = 1020
const ON_RANKS = "RankInfoBack"
const stays = ["MainView", "MessageView", "GuideView", "BattleHubView"]

/** The boss that the whole server fights, a little every day. */
export class WorldBossView extends BaseView {
  override fullScreen = true
  #slots: ItemGrid[] = []
  #boss: UIUnitModelObj | null = null

  override onInit(): void {
    this.#slots = [0, 1, 2, 3].map(i => new ItemGrid(this, this.need(`panel/rewards/item${i}`)))
    this.onClick("btnClose", () => this.close())
    this.onClick("btnRank", () => this.#askRanks())
    this.onClick("btnPrizes", () => uiMgr.openView("WorldBossRankRewardView", 0))
    this.onClick("panel/btnFight", () => this.#fight())
  }

  override registerUpdateHandler(): void {
    this.addEvent(ChapterEventDefine.WORLD_BOSS_UPDATE, this.#show)
    this.addEvent(ON_RANKS, this.#showRanks)
  }

  override onAfterOpen(): void {
    // Without RankControl there is nothing to ask for ranks, so the button is hidden.
    this.need("btnRank").active = !!ISN("RankControl")
    const { bossModel = 0 } = guardOf(ChapterType.WorldBoss) ?? {}
    this.#boss = UIUnitModelObj.allocModel(bossModel, this.need("stage/model"))
    this.#boss.scale = 3.2
    this.#boss.direction = -1
    for (const [i, slot] of this.#slots.entries()) {
      const [gtid = 0, num = 0] = ConfigGlobal.world_boss_daily_reward[i] ?? []
      // Slots beyond the configured rewards get the id 0 and are hidden, as are ids without a
      // goods entry.
      slot.node.active = !!configGoods.getDataByKey(gtid)
      if (slot.node.active) slot.SetItemId(gtid, num)
    }
    ISN("DungeonControl").reqWorldBossInfo()
    this.#show()
  }

  override onBeforeClose(): void {
    // The model comes from allocModel, so the view has to give it back when it closes.
    this.#boss?.free()
    this.#boss = null
  }

  get #timesLeft(): number {
    // Before any boss info has arrived, no attempt counts as used and the full limit is left.
    return ConfigGlobal.world_boss_challenge_limit - (chapterDataCache.worldBossInfo?.times ?? 0)
  }

  #show(): void {
    const { today_buff = 0, times = 0, total_dmg = 0, my_dmg = 0 } = chapterDataCache.worldBossInfo ?? {}
    this.need("title/txtTitle", Label).text = configChapter_type.getDataByKey(ChapterType.WorldBoss)?.name ?? ""
    this.need("panel/txtBuff", Label).text = configWorld_boss_bufflist.getDataByKey(today_buff)?.buff_desc ?? ""
    this.need("panel/shared/damage", ProgressBar).progress = shareOfGoals(total_dmg)
    this.need("panel/shared/damage/txtDamage", Label).text = StringUtil.GetNumString(total_dmg)
    this.need("panel/shared/txtOwn", Label).text = format(GetLanguage(910000307), StringUtil.GetNumString(my_dmg))
    this.need("panel/txtTimes", Label).text = format("%s/%s", times, ConfigGlobal.world_boss_challenge_limit)
    // Grey doesn't stop the click handler here: #fight checks the attempts again and explains the
    // refusal with a tip.
    this.need("panel/btnFight", Button).grey = this.#timesLeft <= 0
  }

  #fight(): void {
    if (this.#timesLeft <= 0) {
      ISN("MessageView").showFlyTip(GetLanguage(200384))
      return
    }
    if (chapterDataCache.currentLoadType) return
    uiMgr.closeAllView(stays)
    normalEvent.emit(ChapterEventDefine.DUNGEON_ENTER)
    ISN("DungeonControl").reqDungeonBattleStart(ChapterType.WorldBoss, 1)
    // This only marks the current fight for removal; the next one starts once its data is
    // received. An undefined bossModel falls back to 0, which means no boss announcement and the
    // shorter pause.
    battleMain.enterChapter(guardOf(ChapterType.WorldBoss)?.bossModel)
  }

  #askRanks(): void {
    ISN("RankControl")?.reqRankList([{ type: RANKING, server: 1, page: 1 }])
  }

  #showRanks(reply: unknown): void {
    // A reply that comes while the rank view is already open doesn't open it a second time.
    if (!uiMgr.getOpenView("CommonRankView"))
      uiMgr.openView("CommonRankView", reply, { title: GetLanguage(200153), desType: 1 })
  }
}

/** Each goal of the day is an equal part of the bar, however far apart they lie. */
function shareOfGoals(damage: number): number {
  const day = TimeUtil.getServerOpenDay()
  // Days without a row of their own, such as those past the end of the table, use the last row.
  const row = configWorld_boss_total_dmg.getDataByKey(day) ?? configWorld_boss_total_dmg.getDatas()?.at(-1)
  const goals = row?.total_dmg ?? []
  const next = goals.findIndex(goal => damage < goal)
  // No goal lies above the damage: the bar is full, or empty if there are no goals at all.
  if (next < 0) return goals.length ? 1 : 0
  const from = goals[next - 1] ?? 0
  // With goals 100, 300 and 700, a damage of 200 gives next = 1 and from = 100, so (1 + 100 / 200)
  // / 3 = 0.5. A damage of exactly 100 gives 1 / 3.
  return (next + (damage - from) / (goals[next]! - from)) / goals.length
}
