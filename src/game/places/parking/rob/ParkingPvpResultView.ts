import { BaseView } from "../../../../ui/view/BaseView"
import { showOutcome } from "../../../shared/fights/showOutcome"

/** How a fight for a parked mount has ended. */
export class ParkingPvpResultView extends BaseView {
  override onAfterOpen(): void {
    const { result } = ISN("FightControl")
    if (result) showOutcome(this, result)
  }
}
