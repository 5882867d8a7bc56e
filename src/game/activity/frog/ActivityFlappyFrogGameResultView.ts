import { Texts } from "../../../../build/generated/texts"
import { ActivityType } from "../../../config/contract/activities"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"
import { ActivityFrogEvent } from "./FrogDefine"

/** Taps of the game must not close the result at once: it stays open for this many seconds. */
const READ_SECONDS = 0.8

/** Reports the score of a flight, and shows the server's reply. */
export class ActivityFlappyFrogGameResultView extends BaseView {
  declare openArgs: [score: number]
  /** False for the first `READ_SECONDS`. */
  #canClose = false

  override leave(): void {
    if (!this.#canClose) return
    uiMgr.close("ActivityFlappyFrogGameView")
    ISN("ActivityControl").send_24_14(ActivityType.FrogFlappy)
    ISN("ActivityFrogControl").send_24_130()
    this.close()
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivityFrogEvent.OnFlappyFrogGameResult, (score, best, isNewBest) => {
      this.need("card/txtScore", Label).text = String(score)
      this.need("card/best/txtBest", Label).text = textWith(Texts.YourBest, best)
      this.need("card/best/imgNew").active = !!isNewBest
    })
  }

  override onAfterOpen(): void {
    this.#canClose = false
    this.after(READ_SECONDS, () => {
      this.#canClose = true
    })
    this.need("card/txtScore", Label).text = ""
    this.need("card/best/txtBest", Label).text = ""
    this.need("card/best/imgNew").active = false
    ISN("ActivityFrogControl").send_24_132(this.openArgs[0])
  }
}
