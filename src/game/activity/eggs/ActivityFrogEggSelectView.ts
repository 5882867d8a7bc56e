import { BaseView } from "../../../ui/view/BaseView"
import { ItemGrid } from "../../shared/widgets/ItemGrid"
import type { ActivityType } from "../framework/ActivityDefine"

const WISHES = 4

/** Chooses the grand prize that lies in one of a floor's golden eggs. */
export class ActivityFrogEggSelectView extends BaseView {
  declare openArgs: [type: ActivityType]
  #slots: readonly ItemGrid[] = []
  #choice = 0

  override onInit(): void {
    this.closesOn("btnClose", "imgMask")
    this.#slots = Array.from(
      { length: WISHES },
      (_, i) => new ItemGrid(this, this.need(`wishes/wish${i}`), () => this.#take(this.#slots[i]!.itemId)),
    )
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
    for (const [i, slot] of this.#slots.entries()) {
      const wish = info.choose_list[i]
      slot.node.active = !!wish
      if (wish) slot.SetItemId(wish.gtid, wish.num)
    }
    this.#take(info.choose_goods?.gtid ?? 0)
  }

  #take(gtid: number): void {
    this.#choice = gtid
    for (const [i, slot] of this.#slots.entries())
      this.need(`wishes/wish${i}/select`).active = gtid > 0 && slot.itemId === gtid
  }
}
