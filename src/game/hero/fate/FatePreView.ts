/*
 * Fills the catalogue from the config alone, so it doesn't depend on the cards that the player
 * owns. `groups` supplies the card ids under each quality's title, and `showCell` turns one such
 * id into a finished cell.
 */
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { Label } from "../../../engine/components/Label"
import { RichText } from "../../../engine/components/RichText"
import type { Node } from "../../../engine/Node"
import { need } from "../../../ui/view/need"
import { type CardGroup, CardGroupsView } from "./CardGroupsView"
import { linesOf, showCard } from "./showCard"

/** Catalogue of all fate cards by quality, with their attributes and skills at level 1. */
export class FatePreView extends CardGroupsView {
  override readonly columns = 1

  protected override groups(): CardGroup[] {
    // Groups keep the order of the config list, and a quality without cards still gives a group,
    // with an empty list.
    return ConfigGlobal.fate_quality.map(([id, title]) => ({
      id,
      title: GetLanguage(title),
      cards: (configFate.getDataByList("quality", id) ?? []).map(({ fate_id }) => fate_id),
    }))
  }

  override showCell(cell: Node, card: number): void {
    const template = configFate.getDataByKey(card)
    const row = configFate_level.getDataByKeys("fate_id", card, "level", 1)
    showCard(this, need(cell, "card"), template)
    need(cell, "txtName", Label).text = `${template?.name ?? ""} LV.1`
    // A card without a row for level 1 gets blank text, which also replaces whatever the cell
    // showed before.
    need(cell, "txtLines", RichText).text = row
      ? linesOf(row)
          .map(({ name, now }) => `${name}  <b>${now}</b>`)
          .join("<br/>")
      : ""
  }
}
