import type { Reward } from "../../../../build/generated/messages"
import { ListItem } from "../../../ui/list/ListItem"
import { BasePopupView } from "../../../ui/view/BasePopupView"
import { RewardSlot } from "./RewardSlot"

/** Seconds from the opening in which rewards come into sight one by one. */
const OPENING = 0.1

/** A pop-up that lays rewards down one after the other. Those that are scrolled to later are just there. */
export abstract class RewardsView extends BasePopupView {
  #time = 0
  /** When the next reward is laid down, in seconds from the opening. */
  #next = 0

  override onUpdate(dt: number): void {
    super.onUpdate(dt)
    this.#time += dt
  }

  place(slot: RewardSlot): void {
    if (this.#time > OPENING) slot.rest()
    else this.#next = slot.place(this.#next)
  }

  /** Lays the first reward down after so many seconds. */
  protected beginAfter(seconds: number): void {
    this.#time = 0
    this.#next = seconds
  }
}

/** A reward in one of its lists. */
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
