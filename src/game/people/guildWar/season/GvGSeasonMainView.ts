/*
 * Shows the guild's record in the current season and counts down to its end. Opening sends a
 * request, whose answer is drawn once and kept in `#season`. The timer then needs only the stored
 * end time, so it can tick without asking again.
 */
import type { Messages } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { percent } from "../../../../base/numbers"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { BaseView } from "../../../../ui/view/BaseView"
import { GvGEventDefine } from "../GvGDefine"
import { pointsToNext, showLeague } from "../league"

/** The guild's record in the season, with buttons to its calendar, its rank lists and its hall. */
export class GvGSeasonMainView extends BaseView {
  /**
   * The last answer, undefined before the first one and after closing.
   */
  #season?: Messages["gvg.gvg_season_info_s2c"]

  override onInit(): void {
    this.onClick("btnHelp", () =>
      ISN("MessageView").showBoxTip({ tip: GetLanguage(Texts.SeasonIntroduction), btnCnt: 1 }),
    )
    this.onClick("btnDetail", () => uiMgr.openView("GvGSeasonDetailView"))
    this.onClick("btnRank", () => uiMgr.openView("GvGSeasonRankView"))
    this.onClick("btnHall", () => uiMgr.openView("GvGSeasonHallView"))
  }

  override registerUpdateHandler(): void {
    // News about the war may change the record, so it is requested again while the view is
    // registered for events.
    this.addEvent(GvGEventDefine.GVG_INFO_UPDATE, () => ISN("GvGControl").reqGvGSeasonInfo())
    this.addEvent(GvGEventDefine.GVG_SEASON_INFO_BACK, season => {
      this.#season = season
      this.#show(season)
    })
  }

  override onAfterOpen(): void {
    ISN("GvGControl").reqGvGSeasonInfo()
    this.every(1, () => this.#showTime())
  }

  override onBeforeClose(): void {
    this.#season = undefined
  }

  #show({ season, score, rank, battle_times, win_times, ranking }: Messages["gvg.gvg_season_info_s2c"]): void {
    this.need("imgTitle/txtTitle", Label).text = `${GetLanguage_UI(Texts.SeasonNumber)}${season}`
    // 3 victories in 8 battles give 37.5. Without battles the division would yield NaN, so dashes
    // stand in.
    const rate = battle_times > 0 ? percent(((100 * win_times) / battle_times).toFixed(1)) : "---"
    // The keys are the names of the nodes in the prefab. A new figure needs an entry here and a
    // node of that name there.
    const values = { score, rank, battles: battle_times, wins: win_times, rate }
    for (const [name, value] of Object.entries(values)) this.need(`${name}/txtValue`, Label).text = String(value)
    showLeague(this, this.need("league"), ranking)
    const missing = pointsToNext(ranking, score)
    this.need("txtNext", Label).text = missing === undefined ? "" : textWith(Texts.PointsToTheNextLeague, missing)
    // Shows the time with the answer instead of at the next tick.
    this.#showTime()
  }

  #showTime(): void {
    // The timer starts on opening and may tick before the answer is there.
    if (!this.#season) return
    // Stays at zero once the season's end has passed.
    const left = Math.max(0, this.#season.end_time - TimeUtil.serverTime)
    this.need("time/txtTime", Label).text = TimeUtil.formatTimeStringForSecond(left)
  }
}
