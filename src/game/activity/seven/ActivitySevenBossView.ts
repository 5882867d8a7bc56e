/*
 * Shows the boss of the player's next level and starts the fight against it. Opening the page
 * draws what the caches already hold and then asks the server for the ranking. Later changes to
 * the bag or the rank redraw just the tickets or the rank. The level, the model and the rank type
 * are getters without stored copies, so each use reads the current data.
 */
import { Texts } from "../../../../build/generated/texts"
import { ChapterType } from "../../../battle/enums"
import { ActivityType } from "../../../config/contract/activities"
import { BOSS_TICKET } from "../../../config/contract/eventGoods"
import { StringUtil } from "../../../core/util/StringUtil"
import { Label } from "../../../engine/components/Label"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { BagEventDefine } from "../../hero/bag/BagDefine"
import { RankDefine } from "../../people/rank/RankDefine"
import { owned } from "../../shared/prices"
import { ownHead, showHead } from "../../shared/widgets/heads"
import { runClock, timeLeftText } from "../common/clock"
import { runIfOpen } from "../common/gate"
import { withRealm } from "../common/withRealm"

/** Higher numbers of tickets are shown as "99+". */
const MAX_SHOWN = 99

/** The current boss of the trial, with the player's rank and tickets. A page of `ActivitySevenView2`. */
export class ActivitySevenBossView extends BaseView {
  override onInit(): void {
    this.onClick("btnHelp", () => ISN("ActivityDataCache").ShowSysTips(ActivityType.SevenBoss))
    this.onClick("buttons/btnRank", () => uiMgr.openView("ActivityAutumnRankView", ActivityType.SevenBoss))
    this.onClick("buttons/btnFight", () => this.#fight())
  }

  override registerUpdateHandler(): void {
    this.addEvent(BagEventDefine.GOODS_INFO_UPDATE, this.#showTickets)
    this.addEvent(RankDefine.RankInfoBack, this.#showRank)
  }

  override onAfterOpen(): void {
    runClock(this, () => timeLeftText(ActivityType.SevenBoss))
    this.showMonster(this.#bossModel, this.need("stage/model"), 3.4)
    showHead(this, this.need("own/head"), ownHead())
    const role = ISN("RoleDataCache")
    this.need("own/txtName", Label).text = withRealm(role.GetRoleName(), role.GetServerId())
    this.#showTickets()
    this.#showRank()
    // Without a rank type there is no list to ask for. Otherwise `RankInfoBack` redraws the rank
    // that `#showRank` has just filled from the cache.
    if (this.#rankType) ISN("RankControl").reqRankList([{ type: this.#rankType, server: 1, page: 1 }])
  }

  get #rankType(): number {
    // 0 stands for no ranking, which is also the result while the activity has no info or no round
    // config.
    return ISN("ActivityDataCache").GetActivityInfo(ActivityType.SevenBoss)?.roundCfg?.rank_id ?? 0
  }

  /** The level of the next fight. Each win unlocks the next level. */
  get #level(): number {
    // A `max_level` of 0 counts as level 1, so a player without a win still gets a boss.
    return chapterDataCache.getDungeonInfoByID(ChapterType.Seven).max_level || 1
  }

  get #bossModel(): number {
    return configSeven_trial_chapter.getDataByList("index", this.#level)?.[0]?.bossModel ?? 0
  }

  #showTickets(): void {
    // 99 tickets are shown as "99", and 100 as "99+".
    const tickets = owned(BOSS_TICKET)
    this.need("tickets/txtTickets", Label).text = tickets > MAX_SHOWN ? `${MAX_SHOWN}+` : String(tickets)
  }

  #showRank(): void {
    // Without an own entry both values fall back to 0, and a rank of 0 is shown as unranked.
    const { rank = 0, score = 0 } = ISN("RankModel").GetRankInfoByType(this.#rankType)?.my_info ?? {}
    this.need("own/txtRank", Label).text = rank ? String(rank) : GetLanguage(Texts.Unranked)
    const { prefix = "" } = configRanktype.getDataByKey(this.#rankType) ?? {}
    this.need("own/txtScore", Label).text = `${prefix}${StringUtil.GetNumString(score)}`
  }

  #fight(): void {
    // Tickets are checked first, so a player without any gets this tip even when the activity is
    // closed.
    if (!owned(BOSS_TICKET)) tip(Texts.NoAttemptsLeft)
    else
      runIfOpen(ActivityType.SevenBoss, () =>
        ISN("DungeonControl").enter(ChapterType.Seven, this.#level, this.#bossModel),
      )
  }
}
