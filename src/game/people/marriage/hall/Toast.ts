import type { Reward } from "../../../../../build/generated/messages"
import type { BaseView } from "../../../../ui/view/BaseView"

/** Seconds until the glasses meet by themselves, and until they have sounded. */
const [PATIENCE, SOUND] = [5, 1.5]

/** The couple raises a glass. Whoever taps clinks at once, and then sees what the toast has brought. */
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
    this.#timer = this.view.addTimer(PATIENCE, 1, () => this.#clink())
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
    this.#timer = this.view.addTimer(SOUND, 1, () => {
      this.hide()
      uiMgr.openView("GoodsGetView", this.#rewards)
    })
  }
}
