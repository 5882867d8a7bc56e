import type { Texts } from "../../../../../build/generated/texts"
import type { Unit } from "../../../../battle/unit/Unit"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Widget } from "../../../../engine/components/Widget"
import { BaseSubView } from "../../../../ui/view/BaseSubView"
import { type BoxResult, TYPE_CLOSE, TYPE_YES } from "../../../shared/message/BoxTipDefine"

/** A panel of the HUD. It stays open between two fights that both need it. */
export abstract class FightPanel extends BaseSubView {
  #isAsking = false

  /** Runs at the start of each fight. Add listeners to `battleEvent` here, because each fight's end removes them. */
  abstract begin(): void

  override onAfterOpen(): void {
    this.begin()
  }

  override onBeforeClose(): void {
    if (this.#isAsking) ISN("MessageView").closeBoxTip(TYPE_CLOSE)
  }

  /** The hero whose skills and values the HUD shows. */
  protected get hero(): Unit | undefined {
    return battleMain.showMainCtr?.player
  }

  /** Asks the player whether to leave the fight. The question closes with the panel if the fight ends before. */
  protected askToLeave(question: Texts): void {
    this.#isAsking = true
    const answer = (result: BoxResult) => {
      this.#isAsking = false
      if (result === TYPE_YES) battleMain.quit()
    }
    ISN("MessageView").showBoxTip({ tip: GetLanguage(question), func: answer })
  }

  /** Sets the distance from the screen's lower edge. */
  protected lift(bottom: number): void {
    const widget = this.node.get(Widget)!
    if (widget.bottom === bottom) return
    widget.bottom = bottom
    widget.updateAlignment()
  }
}

/** Returns the fight's remaining time in minutes and seconds, or "" without a limit. */
export function timeLeft(): string {
  const { maxChapterTime = 0, chapterTime = 0 } = battleMain.chapter ?? {}
  return maxChapterTime > 0 ? TimeUtil.formatTimeToMS(Math.ceil(chapterTime)) : ""
}
