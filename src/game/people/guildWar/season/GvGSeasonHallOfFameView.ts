/*
 * Lists the heroes of past weeks. Opening clears the list and sends a request, and the answer's
 * event fills the rows in the order in which they arrive.
 */
import type { GvGFameRecord } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { POWER } from "../../../../config/contract/guildWar"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { GvGEventDefine } from "../GvGDefine"
import { showFighter } from "../showFighter"

class FameRow extends ListItem<GvGFameRecord> {
  override onRender({ season, round, role: { name, head, score, extra } }: GvGFameRecord): void {
    // Season 2 and round 3 give "S2-" followed by the text for week 3.
    this.need("txtTitle", Label).text = `S${season}-${textWith(Texts.Week, round)}`
    // The power is one of the key and value pairs in `extra`. A record without that pair shows 0.
    showFighter(this.view, this.node, { name, head, power: extra.find(({ k }) => k === POWER)?.v ?? 0 })
    this.need("txtScore", Label).text = String(score)
  }
}

/** The best player of each week. */
export class GvGSeasonHallOfFameView extends BaseView {
  #list!: UIList<FameRow>

  override onInit(): void {
    this.#list = this.addList("scroll", FameRow)
  }

  override registerUpdateHandler(): void {
    this.addEvent(GvGEventDefine.GVG_HALL_OF_FAME_INFO_BACK, ({ hall_list }) => {
      this.#list.datas = [...hall_list]
      // The text for an empty hall appears only after an answer without records.
      this.need("nodeEmpty").active = !hall_list.length
    })
  }

  override onAfterOpen(): void {
    // Removes the rows of an earlier opening, so they don't show while the request is under way.
    this.#list.datas = []
    this.need("nodeEmpty").active = false
    ISN("GvGControl").reqGvGHallOfFame()
  }
}
