import { CellRow } from "../../../ui/list/CellRow"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { ItemGrid } from "../../shared/widgets/ItemGrid"
import type { ActivityType } from "../framework/ActivityDefine"

/** Chooses the grand prize that lies in one of a floor's golden eggs. */
export class ActivityFrogEggSelectView extends BaseView {
  declare openArgs: [type: ActivityType]
  readonly #slots: ItemGrid[] = []
  #choice = 0

  override onInit(): void {
    this.onClick("btnEnsure", () => {
      if (!this.#choice) return
      ISN("EggDataCache").send_egg_choose(this.openArgs[0], this.#choice)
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
      this.#slots[i] ??= new ItemGrid(this, cells[i]!, () => this.#take(this.#slots[i]!.itemId))
      this.#slots[i].SetItemId(gtid, num)
    }
    this.#take(info.choose_goods?.gtid ?? 0)
  }

  #take(gtid: number): void {
    this.#choice = gtid
    for (const { node, itemId } of this.#slots) need(node, "select").active = gtid > 0 && itemId === gtid
  }
}
