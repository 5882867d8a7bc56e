import { BaseView } from "../../../../ui/view/BaseView"
import type { DuelResult } from "../../../shared/fights/FightControl"
import { showOutcome } from "../../../shared/fights/showOutcome"

/** The result of a robbery. */
export class ParkingPvpResultView extends BaseView {
  declare openArgs: [result?: DuelResult]

  override onAfterOpen(): void {
    const [result = ISN("FightControl").result] = this.openArgs
    if (result) showOutcome(this, result)
  }
}
