/*
 * Passes the result from its opening arguments to `showOutcome`, which fills the view; it keeps no
 * state of its own.
 */
import { BaseView } from "../../../../ui/view/BaseView"
import type { DuelResult } from "../../../shared/fights/FightControl"
import { showOutcome } from "../../../shared/fights/showOutcome"

/** The result of a robbery. */
export class ParkingPvpResultView extends BaseView {
  declare openArgs: [result: DuelResult]

  override onAfterOpen(): void {
    showOutcome(this, this.openArgs[0])
  }
}
