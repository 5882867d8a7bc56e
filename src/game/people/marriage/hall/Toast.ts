import type { Reward } from "../../../../../build/generated/messages"
import type { BaseView } from "../../../../ui/view/BaseView"
import { openResult } from "../../../shared/fights/openResult"
import { joinRewards } from "../../../shared/reward/rewards"

/** Seconds until the toast continues without a tap. */
const WAIT = 5
/** Duration of the toast's sound in seconds. */
const SOUND = 1.5

/** A toast of the couple. A tap clinks glasses, and then the rewards are shown. */
export class Toast {
  #rewards: readonly Reward[] = []
  #timer = 0
  #isPlaying = false

  constructor(
    private readonly view: BaseView,
    private readonly path: string,
  ) {
    view.onClick(path, () => this.#clink())
  }

  /** Shows a toast. Rewards of an earlier one that are still waiting are kept. */
  show(rewards: readonly Reward[]): void {
    this.#reset(true)
    this.#rewards = joinRewards([...this.#rewards, ...rewards])
    this.#timer = this.view.after(WAIT, () => this.#clink())
  }

  /** Hides the toast, and shows the rewards that are still waiting. */
  end(): void {
    this.#reset(false)
    const rewards = this.#rewards
    this.#rewards = []
    if (rewards.length) openResult("GoodsGetView", rewards)
  }

  #reset(isShown: boolean): void {
    this.view.removeTimer(this.#timer)
    this.#isPlaying = false
    this.view.need(this.path).active = isShown
  }

  #clink(): void {
    if (this.#isPlaying) return
    this.#isPlaying = true
    this.view.removeTimer(this.#timer)
    audioMgr.playSound("hunli_pengbei")
    this.#timer = this.view.after(SOUND, () => this.end())
  }
}
