/*
 * Shows the day's world boss from the cached worldBossInfo and lets the player fight it. Opening
 * the view requests fresh info and draws the cached state at once, and WORLD_BOSS_UPDATE draws it
 * again. The damage of all players moves a bar whose goals come from a table row chosen by the
 * server's day. The rank button just sends a request, and the list opens when the reply arrives as
 * an event.
 */
import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { ChapterType } from "../../../battle/enums"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { RankList } from "../../../config/contract/ranks"
import type { Row } from "../../../config/Tables"
import { StringUtil } from "../../../core/util/StringUtil"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { textWith } from "../../../core/util/textWith"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { ProgressBar } from "../../../engine/components/ProgressBar"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import type { ViewArgs } from "../../../ui/view/enterViews"
import { need } from "../../../ui/view/need"
import { RankDefine } from "../../people/rank/RankDefine"
import { showModeRules } from "../../shared/message/showRules"
import { ItemGrid } from "../../shared/widgets/ItemGrid"
import { ItemSlots } from "../../shared/widgets/ItemSlots"
import { ChapterEventDefine } from "../chapter/ChapterEventDefine"
import { rowsOf } from "./dungeonEntries"

/**
 * Must match the goal nodes in the prefab, since onInit looks up a slot for each index. Places
 * without a reward for the day are hidden later.
 */
const GOALS = [0, 1, 2, 3, 4]

/** The world boss, which all players of the server fight each day, with the goals for their total damage. */
export class WorldBossView extends BaseView {
  override fullScreen = true
  #goals: ItemGrid[] = []
  #rewards!: ItemSlots

  override onInit(): void {
    this.#goals = GOALS.map(i => new ItemGrid(this, this.need(`panel/shared/goal${i}/item`)))
    this.#rewards = new ItemSlots(this, this.need("panel/own/rewards"))
    this.onClick("btnHelp", () => showModeRules(ChapterType.WorldBoss))
    this.onClick("btnRank", () => ISN("RankControl").reqRankList([{ type: RankList.WorldBoss, server: 1, page: 1 }]))
    this.onClick("panel/btnFight", () => this.#fight())
  }

  override registerUpdateHandler(): void {
    this.addEvent(ChapterEventDefine.WORLD_BOSS_UPDATE, this.#show)
    this.addEvent(RankDefine.RankInfoBack, this.#showRanks)
  }

  override onAfterOpen(): void {
    this.need("title/txtTitle", Label).text = configChapter_type.getDataByKey(ChapterType.WorldBoss)?.name ?? ""
    // The 3 is passed to showMonster as it stands, while the model comes from the same getter that
    // #fight uses, so the boss on the stage is the one sent with the fight.
    this.showMonster(this.#model, this.need("stage/model"), 3)
    this.#rewards.show(ConfigGlobal.world_boss_daily_reward)
    ISN("DungeonControl").reqWorldBossInfo()
    this.#show()
  }

  #show(): void {
    // The defaults cover the time before the first info is in the cache: no buff, no damage and no
    // attempts used.
    const { today_buff = 0, total_dmg = 0, my_dmg = 0, times = 0 } = chapterDataCache.worldBossInfo ?? {}
    const weather = configWorld_boss_bufflist.getDataByKey(today_buff)
    this.need("stage/weather").active = !!weather
    this.need("stage/weather/txtBuff", Label).text = weather?.buff_desc ?? ""
    this.need("panel/own/txtOwn", Label).text = textWith(Texts.YourPart, StringUtil.GetNumString(my_dmg))
    this.need("panel/txtTimes", Label).text = format("%s/%s", times, ConfigGlobal.world_boss_challenge_limit)
    // Only the look changes here. #fight checks the attempts itself and answers with a tip when
    // none are left.
    this.need("panel/btnFight", Button).grey = this.#timesLeft <= 0
    this.#showGoals(total_dmg)
  }

  #showGoals(damage: number): void {
    // Without a row for the day both lists are empty, which leaves the bar at 0 and hides all
    // goals.
    const { total_dmg: goals = [], reward_participate: rewards = [] } = goalsOfToday() ?? {}
    this.need("panel/shared/damage", ProgressBar).progress = shareOfGoals(damage, goals)
    this.need("panel/shared/damage/txtDamage", Label).text = StringUtil.GetNumString(damage)
    const { width } = this.need("panel/shared")
    for (const [i, slot] of this.#goals.entries()) {
      const goal = goals[i] ?? 0
      const [gtid = 0, count = 0] = rewards[i]?.[0] ?? []
      const place = this.need(`panel/shared/goal${i}`)
      place.active = gtid > 0
      if (!gtid) continue
      // Puts the goal at the end of its section, measured from the middle of the bar. With five
      // goals and a width of 600, the first is at (1/5 - 0.5) * 600 = -180 and the last at 300.
      place.x = ((i + 1) / goals.length - 0.5) * width
      slot.SetItemId(gtid, count)
      need(place, "txtGoal", Label).text = StringUtil.GetNumString(goal)
      need(place, "done").active = damage >= goal
    }
  }

  get #model(): number {
    return rowsOf(ChapterType.WorldBoss, 1)[0]?.bossModel ?? 0
  }

  get #timesLeft(): number {
    // Stops at 0 if the used attempts exceed the limit, so a limit of 3 with 4 attempts gives 0
    // and not -1, which #fight would take for a free attempt.
    return Math.max(ConfigGlobal.world_boss_challenge_limit - (chapterDataCache.worldBossInfo?.times ?? 0), 0)
  }

  #fight(): void {
    if (this.#timesLeft) ISN("DungeonControl").enter(ChapterType.WorldBoss, 1, this.#model)
    else tip(Texts.EnoughForToday)
  }

  /** Opens the rank list with its first page. Later pages only extend the open list. */
  #showRanks(reply: ViewArgs<"CommonRankView">[0]): void {
    // The event can carry other rankings too, so type and page are checked. An open list is left
    // alone, or the reply would open it a second time.
    const [ranks] = reply.rank_data_list
    if (ranks?.type === RankList.WorldBoss && ranks.page === 1 && !uiMgr.getOpenView("CommonRankView"))
      uiMgr.openView("CommonRankView", reply, { title: GetLanguage(Texts.DamageRanking), desType: 1 })
  }
}

function goalsOfToday(): Row<"World_boss_total_dmg"> | undefined {
  const day = TimeUtil.getServerOpenDay()
  const row = configWorld_boss_total_dmg.getDataByKey(day)
  // Days after the end of the table keep using its last row. A day of 0 or less has no goals.
  return row ?? (day > 0 ? configWorld_boss_total_dmg.rows.at(-1) : undefined)
}

/** Returns the bar's progress. Each goal has an equal section, whatever damage it needs. */
function shareOfGoals(damage: number, goals: readonly number[]): number {
  // Finds the first goal not yet reached, which works only if the goals ascend. With goals of 100,
  // 300, 600 and 1000 and a damage of 450, next is 2, from is 300, and the result is (2 + 150 /
  // 300) / 4 = 0.625.
  const next = goals.findIndex(goal => damage < goal)
  if (next < 0) return goals.length ? 1 : 0
  // In the first section next - 1 is -1, which gives undefined, so the section starts at a damage
  // of 0.
  const from = goals[next - 1] ?? 0
  return (next + (damage - from) / (goals[next]! - from)) / goals.length
}
