import type { Reward } from "../../../../../build/generated/messages"
import type { BaseView } from "../../../../ui/view/BaseView"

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

  show(rewards: readonly Reward[]): void {
    this.hide()
    this.#rewards = rewards
    this.view.need(this.path).active = true
    this.#timer = this.view.after(WAIT, () => this.#clink())
  }

  hide(): void {
    this.view.removeTimer(this.#timer)
    this.#isPlaying = false
    this.view.need(this.path).active = false
  }

  #clink(): void {
    if (this.#isPlaying) return
    this.#isPlaying = true
    this.view.removeTimer(this.#timer)
    audioMgr.playSound("hunli_pengbei")
    this.#timer = this.view.after(SOUND, () => {
      this.hide()
      uiMgr.openView("GoodsGetView", this.#rewards)
    })
  }
}
