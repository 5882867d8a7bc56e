import { BaseView } from "../../../../ui/view/BaseView"
import type { DuelResult } from "../../../shared/fights/FightControl"
import { openResult } from "../../../shared/fights/openResult"
import { showOutcome } from "../../../shared/fights/showOutcome"

/** The result of a robbery, and the loot after closing. */
export class ParkingPvpResultView extends BaseView {
  declare openArgs: [result: DuelResult]

  override onAfterOpen(): void {
    showOutcome(this, this.openArgs[0])
  }

  override onBeforeClose(): void {
    const [{ loot = [] }] = this.openArgs
    if (loot.length) openResult("GoodsGetView", loot)
  }
}
