import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"
import { ActivityType } from "../framework/ActivityDefine"
import { ActivityFrogControl } from "./ActivityFrogControl"
import { ActivityFrogEvent, READ_SECONDS } from "./FrogDefine"

/** What a flight of the frog was worth. */
export class ActivityFlappyFrogGameResultView extends BaseView {
  declare openArgs: [score: number]
  /** The last taps of the game are over. */
  #isRead = false

  override leave(): void {
    if (!this.#isRead) return
    uiMgr.close("ActivityFlappyFrogGameView")
    ISN("ActivityControl").send_24_14(ActivityType.FrogFlappy)
    IS(ActivityFrogControl).send_24_130()
    this.close()
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivityFrogEvent.OnFlappyFrogGameResult, (score, best, isNewBest) => {
      this.need("card/txtScore", Label).text = String(score)
      this.need("card/txtBest", Label).text = format(GetLanguage(Texts.YourBest), best)
      this.need("card/imgNew").active = !!isNewBest
    })
  }

  override onAfterOpen(): void {
    this.#isRead = false
    this.addTimer(READ_SECONDS, 1, () => {
      this.#isRead = true
    })
    this.need("card/txtScore", Label).text = ""
    this.need("card/txtBest", Label).text = ""
    this.need("card/imgNew").active = false
    IS(ActivityFrogControl).send_24_132(this.openArgs[0])
  }
}
