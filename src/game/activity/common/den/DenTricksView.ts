/*
 * Builds the list afresh on each opening from the den's stored state and the ad counters, with the
 * ad's bonus as the last row.
 */
import { Texts } from "../../../../../build/generated/texts"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import type { Den } from "./DenDefine"
import { TrickRow, trickOf } from "./TrickRow"

/** The tricks that the player has learnt in an event's den. Its prefab is a `TrickWindow`. */
export abstract class DenTricksView extends BaseView {
  abstract readonly rules: Den
  list!: UIList<TrickRow>

  override onInit(): void {
    this.list = this.addList("scroll", TrickRow)
  }

  override onAfterOpen(): void {
    const { type, ad, pictures } = this.rules
    const ads = ISN("AdModel")
    const tricks = ISN("EventDens").stateOf(type).pvpInfo.buff_list.map(trickOf)
    // The bonus needs the full number of ads: with a limit of 3, two are not enough.
    const hasWatchedAds = ads.getAdWatchCount(ad) >= ads.getAdLimit(ad)
    // The bonus is no learnt trick, so its row is written out here instead of coming from
    // `trickOf`.
    const bonus = { skill: 0, name: "", text: GetLanguage(Texts.WellFedBonus), icon: pictures[1], quality: 7 }
    this.list.datas = hasWatchedAds ? [...tricks, bonus] : tricks
    this.need("nothing").active = !tricks.length && !hasWatchedAds
  }
}
