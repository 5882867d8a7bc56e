/*
 * Shows whether the daily pebbles are unavailable, ready or taken, as `AutumnShotData` has it. The
 * button just sends the claim, and the window changes when one of the two slingshot events leads
 * to `#show`.
 */
import { PebbleGift } from "../../../config/contract/eventGames"
import { BaseView } from "../../../ui/view/BaseView"
import { AutumnShotEvent } from "./AutumnDefine"

/** The daily gift of pebbles for the slingshot. */
export class ActivityAutumnVitalityFetchView extends BaseView {
  override onInit(): void {
    this.onClick("state/btnGet", () => netManager.send("act.act_autumn_angry_bird_point_c2s", {}))
  }

  override registerUpdateHandler(): void {
    this.addEvent(AutumnShotEvent.OnAutumnShotPointFetch, this.#show)
    this.addEvent(AutumnShotEvent.OnAutumnShotInfoBack, this.#show)
  }

  override onAfterOpen(): void {
    this.#show()
  }

  /**
   * The comparisons exclude one another, so at most one of the three nodes is visible.
   */
  #show(): void {
    const { pointGet } = ISN("AutumnShotData")
    this.need("state/txtNone").active = pointGet === PebbleGift.None
    this.need("state/btnGet").active = pointGet === PebbleGift.Ready
    this.need("state/imgReceived").active = pointGet === PebbleGift.Taken
  }
}
