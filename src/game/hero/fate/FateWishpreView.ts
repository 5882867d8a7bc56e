/*
 * Turns the draw table into the groups that CardGroupsView shows, and draws and opens their cards
 * by fate id.
 */
import { percent } from "../../../base/numbers"
import { WHOLE } from "../../../base/shares"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import type { Node } from "../../../engine/Node"
import { need } from "../../../ui/view/need"
import { type CardGroup, CardGroupsView } from "./CardGroupsView"
import { cardOfGoods, showCard } from "./showCard"

/** Lists the draw groups of wishes with their probabilities and cards. */
export class FateWishpreView extends CardGroupsView {
  override readonly columns = 4

  protected override groups(): CardGroup[] {
    return ConfigGlobal.fate_draw_weight.map(([id, title, weight]) => {
      const rows = configFate_draw.getDataByList("weights", weight) ?? []
      // A reward without a matching card becomes id 0, which keeps its place in the list.
      const cards = rows.map(({ reward }) => cardOfGoods(reward[0] ?? 0).card?.fate_id ?? 0)
      // The weight counts once for each row of the group: a weight of 1% of WHOLE and five rows
      // make 5.
      return { id, title: GetLanguage(title), note: percent((weight * rows.length * 100) / WHOLE), cards }
    })
  }

  override showCell(cell: Node, card: number): void {
    showCard(this, need(cell, "card"), configFate.getDataByKey(card))
  }

  override onCardClick(card: number): void {
    uiMgr.openView("FateInfoView", card, 1)
  }
}
