/*
 * Shows the wishes on offer for an egg floor and sends the one that the player confirms. Opening
 * fills a slot for each wish from the egg cache and selects the current choice. Selecting changes
 * just the display and `#selected`; nothing is sent before the confirm button, which then closes
 * the window.
 */
import type { ActivityType } from "../../../config/contract/activities"
import { CellRow } from "../../../ui/list/CellRow"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { ItemGrid } from "../../shared/widgets/ItemGrid"

/** Lets the player choose the grand prize that one of the floor's golden eggs contains. */
export class ActivityFrogEggSelectView extends BaseView {
  declare openArgs: [type: ActivityType]
  readonly #slots: ItemGrid[] = []
  #choice!: ItemGrid
  /**
   * The goods id of the selected wish. While it is 0, the confirm button does nothing.
   */
  #selected = 0

  override onInit(): void {
    this.#choice = new ItemGrid(this, this.need("choice/itemGrid"))
    this.onClick("btnEnsure", () => {
      if (!this.#selected) return
      ISN("EggDataCache").send_egg_choose(this.openArgs[0], this.#selected)
      this.close()
    })
  }

  override onAfterOpen(): void {
    const info = ISN("EggDataCache").getEggInfo(this.openArgs[0])
    if (!info) {
      this.close()
      return
    }
    const cells = this.need("wishes", CellRow).show(info.choose_list.map(({ gtid }) => gtid))
    for (const [i, { gtid, num }] of info.choose_list.entries()) {
      // Slots are created once per place and reused at later openings. The callback reads `itemId`
      // when it runs, so a reused slot selects the goods it holds now, not those it was created
      // for.
      this.#slots[i] ??= new ItemGrid(this, cells[i]!, () => this.#select(this.#slots[i]!.itemId))
      this.#slots[i].SetItemId(gtid, num)
    }
    this.#select(info.choose_goods?.gtid ?? 0)
  }

  #select(gtid: number): void {
    this.#selected = gtid
    const info = ISN("EggDataCache").getEggInfo(this.openArgs[0])
    // Falls back to the current choice for its count if the id isn't in the list.
    const prize = info?.choose_list.find(other => other.gtid === gtid) ?? info?.choose_goods
    this.#choice.node.active = gtid > 0
    if (gtid) this.#choice.SetItemId(gtid, prize?.num)
    // Without the check for 0, a slot whose item id is 0 would be marked while nothing is
    // selected.
    for (const { node, itemId } of this.#slots) need(node, "select").active = gtid > 0 && itemId === gtid
  }
}
