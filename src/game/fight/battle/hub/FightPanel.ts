import type { Unit } from "../../../../battle/unit/Unit"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Widget } from "../../../../engine/components/Widget"
import { BaseSubView } from "../../../../ui/view/BaseSubView"

/** A part of the HUD that only some fights have. It stays from fight to fight as long as it is wanted. */
export abstract class FightPanel extends BaseSubView {
  /** A fight stands; whoever listened on `battleEvent` has to listen again. */
  abstract begin(): void

  override onAfterOpen(): void {
    this.begin()
  }

  /** The hero whom the HUD follows. */
  protected get hero(): Unit | undefined {
    return battleMain.showMainCtr?.player
  }

  /** How far from the screen's lower edge it lies. */
  protected lift(bottom: number): void {
    const widget = this.node.get(Widget)!
    if (widget.bottom === bottom) return
    widget.bottom = bottom
    widget.updateAlignment()
  }
}

/** What is left of a fight, in minutes and seconds; nothing for one without a limit. */
export function timeLeft(): string {
  const { maxChapterTime = 0, chapterTime = 0 } = battleMain.chapter ?? {}
  return maxChapterTime > 0 ? TimeUtil.formatTimeToMS(Math.ceil(chapterTime)) : ""
}
