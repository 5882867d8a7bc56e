import type { Reward } from "../../../../build/generated/messages"
import { ListItem } from "../../../ui/list/ListItem"
import { BasePopupView } from "../../../ui/view/BasePopupView"
import { RewardSlot } from "./RewardSlot"

/** Seconds after the opening in which new rewards are animated. */
const OPENING = 0.1

/** A pop-up whose rewards appear one after another. Those that are scrolled to later appear at once. */
export abstract class RewardsView extends BasePopupView {
  #time = 0
  /** Delay of the next reward, in seconds after the opening. */
  #next = 0

  override onUpdate(dt: number): void {
    super.onUpdate(dt)
    this.#time += dt
  }

  place(slot: RewardSlot): void {
    if (this.#time > OPENING) slot.rest()
    else this.#next = slot.place(this.#next)
  }

  /** Restarts the animations, with a delay in seconds for the first reward. */
  protected beginAfter(seconds: number): void {
    this.#time = 0
    this.#next = seconds
  }
}

/** A reward in a list of a `RewardsView`. */
export class RewardCell extends ListItem<Reward, RewardsView> {
  #slot!: RewardSlot

  override onInit(): void {
    this.#slot = new RewardSlot(this.view, this.node)
  }

  override onRender(reward: Reward): void {
    this.#slot.show(reward)
    this.view.place(this.#slot)
  }
}
