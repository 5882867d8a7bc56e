/*
 * Ticks off the stations of the season that have been reached and lists the possible prizes. It
 * sends no request: both come from the data cache and the configuration at the moment of opening.
 */
import { Texts } from "../../../../../build/generated/texts"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { GVG_LAST_STEP, GVG_ROUNDS } from "../../../../config/contract/guildWar"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { GoodsCell } from "../../../shared/widgets/GoodsCell"

const RULES = [Texts.SeasonRules, Texts.SeasonPrizeRules]

/** The progress of the season and a preview of its rewards. */
export class GvGSeasonDetailView extends BaseView {
  #list!: UIList<GoodsCell>

  override onInit(): void {
    this.onClick("btnHelp", () => uiMgr.openView("GvGRuleTips", RULES.map(GetLanguage)))
    this.#list = this.addList("scroll", GoodsCell)
  }

  override onAfterOpen(): void {
    const { curRound, factStep } = ISN("GvGDataCache")
    // Starts at 2 because station 1 has no tick to switch. In round 3, stations 2 and 3 are
    // ticked.
    for (let station = 2; station <= GVG_ROUNDS; station++)
      this.need(`stations/station${station}/imgReached`).active = curRound >= station
    // The station after the last round also needs that round's last step, so it stays open while
    // the final week is running.
    this.need(`stations/station${GVG_ROUNDS + 1}/imgReached`).active =
      curRound >= GVG_ROUNDS && factStep >= GVG_LAST_STEP
    // Leaves out goods that have no entry in `configGoods`.
    this.#list.datas = ConfigGlobal.familybattle_battle_season_rewardview.filter(([gtid]) =>
      configGoods.getDataByKey(gtid),
    )
  }
}
