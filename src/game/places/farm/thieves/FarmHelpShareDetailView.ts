/*
 * Fills the thief window from the farm passed at opening and refreshes the remaining time once a
 * second. The crop is looked up in that farm on each access, and both the countdown and the click
 * handlers depend on it. The window closes itself only when `fightThief` has started a fight.
 */
import type { FarmCrop } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import type { OtherFarmInfo } from "../PlantDefine"
import { fightThief } from "./fightThief"
import { showThief, showThiefTime } from "./showThief"

/** Shows the thief on the field of a player who has asked for help. */
export class FarmHelpShareDetailView extends BaseView {
  /** The id of the field with the thief, and the farm. */
  declare openArgs: [field: number, farm: OtherFarmInfo]

  override onInit(): void {
    this.onClick("thief/head", () => {
      const { robber } = this.#crop ?? {}
      if (this.#left <= 0) tip(Texts.HelpRequestExpired)
      else if (robber) ISN("FriendControl").reqOtherRoleNotice(robber.id, 1)
    })
    this.onClick("btnGreen", () => {
      const [field, farm] = this.openArgs
      if (this.#crop && fightThief(this.#crop, field, farm, Texts.ThiefAlreadyFought)) this.close()
    })
  }

  override onAfterOpen(): void {
    if (this.#crop) {
      showThief(this, this.#crop)
      // Must follow `showThief`, which writes "Lv.5" into the same label; this leaves the bare
      // number 5.
      this.need("thief/head/level/txtLevel", Label).text = String(this.#crop.robber?.level ?? 0)
    }
    this.every(1, () => this.#showTime())
    this.#showTime()
  }

  get #crop(): FarmCrop | undefined {
    const [field, farm] = this.openArgs
    return farm.landIdToInfo.get(field)?.crop ?? undefined
  }

  /**
   * Seconds left, never below 0. A missing crop also gives 0, so a tap on the head then counts as
   * expired.
   */
  get #left(): number {
    return Math.max(0, (this.#crop?.end_time ?? 0) - TimeUtil.serverTime)
  }

  #showTime(): void {
    // The defaults give a divisor of 1 without a crop, so the bar gets 0 / 1 = 0. With start 1000,
    // end 1600 and server time 1150 it gets 450 / 600 = 0.75, and it shrinks towards 0.
    const { start_time = 0, end_time = 1 } = this.#crop ?? {}
    showThiefTime(this, this.#left, this.#left / (end_time - start_time))
  }
}
