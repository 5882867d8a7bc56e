import { BaseView } from "../../../../ui/view/BaseView"
import { showOutcome } from "../../../shared/fights/showOutcome"

/** The result of a robbery. */
export class ParkingPvpResultView extends BaseView {
  override onAfterOpen(): void {
    const { result } = ISN("FightControl")
    if (result) showOutcome(this, result)
  }
}
