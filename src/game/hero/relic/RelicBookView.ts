/*
 * Shows the relics grouped by place, with groups that fold. The view hands the rows of
 * `configRelic_pos` to its list, and each `PlaceRow` fetches the relics of its place and shows
 * them as clones of one template. Which places are folded is kept in the view by id, so it doesn't
 * depend on which row shows a place.
 */
import type { Row } from "../../../config/Tables"
import { Label } from "../../../engine/components/Label"
import { ScrollView } from "../../../engine/components/ScrollView"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import { cloneNode } from "../../../engine/Prefab"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { skillText } from "../../shared/loadouts/skills"
import { showRelic } from "./showRelic"

type Place = Row<"Relic_pos">

/** Height of the title. */
const HEAD = 58
/** Height of an entry. */
const ENTRY = 162

/** A place with all its relics. A tap on the header folds it. */
class PlaceRow extends ListItem<Place, RelicBookView> {
  override adaptiveSize = true
  /**
   * Clones of the template, kept for reuse. The list only grows; clones that the current place
   * doesn't need are hidden.
   */
  readonly #entries: Node[] = []

  override onInit(): void {
    // Reads `data` at the time of the tap, so the handler also fits after the row has received
    // another place.
    this.onClick("head", () => {
      const { folded } = this.view
      // `delete` returns false if the place wasn't folded, and only then is it added. One line
      // thus toggles both ways.
      if (!folded.delete(this.data.id)) folded.add(this.data.id)
      this.#showEntries()
    })
  }

  override onRender({ name, icon }: Place): void {
    this.need("head/txtName", Label).text = name
    this.view.loadIcon(this.need("head/imgIcon", Sprite), "icon_relic", icon)
    this.#showEntries()
  }

  #showEntries(): void {
    const isFolded = this.view.folded.has(this.data.id)
    this.need("head/btnFold").active = !isFolded
    this.need("head/btnUnfold").active = isFolded
    // A folded place counts as having no relics, so the code below hides all entries and shrinks
    // the row without a case of its own.
    const ids = isFolded ? [] : (ISN("RelicModel").getCfgIdsBytype(this.data.id) ?? [])
    const template = this.need("itemRelic")
    while (this.#entries.length < ids.length) {
      const entry = cloneNode(template)
      // The length is the index of the new entry, as it isn't in the list yet: the third one sits
      // 2 * 162 = 324 below the template's position.
      entry.y = template.y - ENTRY * this.#entries.length
      this.node.addChild(entry)
      this.#entries.push(entry)
    }
    for (const [i, entry] of this.#entries.entries()) {
      entry.active = i < ids.length
      if (i < ids.length) this.#showEntry(entry, ids[i]!)
    }
    // Three relics give 58 + 3 * 162 = 544, and a folded or empty place gives 58.
    this.node.height = HEAD + ENTRY * ids.length
  }

  #showEntry(entry: Node, id: number): void {
    // Level 1 stands for the relic whether or not the player owns it, so each id needs a row for
    // that level.
    const row = configRelic.getDataByKeys("id", id, "level", 1)!
    const { name, equip, type } = row
    showRelic(this.view, entry, row)
    need(entry, "txtName", Label).text = name
    need(entry, "txtWear", Label).text = skillText(...equip)
    // The type of a relic is also its place. If nothing is worn there, the comparison is with
    // undefined and gives false.
    const isWorn = ISN("RelicModel").getRelicInfoByLocation(type)?.cfg_id === id
    need(entry, "imgWorn").active = isWorn
    this.view.loadIcon(need(entry, "bg", Sprite), "icon_relic", `yw_ui_xinxidi0${isWorn ? 6 : 7}`)
  }
}

/** Lists all relics by place, including those that the player doesn't own. */
export class RelicBookView extends BaseView {
  /** Ids of the folded places. */
  readonly folded = new Set<number>()
  #list!: UIList<PlaceRow>

  override onInit(): void {
    this.#list = this.addList("scroll", PlaceRow)
  }

  override onAfterOpen(): void {
    // `folded` isn't cleared here, so places stay folded for as long as this view object is
    // reused.
    this.#list.datas = configRelic_pos.rows
    this.need("scroll", ScrollView).scrollToTop()
  }
}
