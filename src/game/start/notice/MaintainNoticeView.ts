import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"
import { ViewType } from "../../../ui/view/ViewDefine"

/** Longer texts scroll. */
const MAX_TEXT_HEIGHT = 300

type Args = [withTime: 0 | 1, text: string, maintainTime?: number, endTime?: number]

/**
 * Shows why the game is closed, with a countdown if its end is known. The game restarts when the countdown ends. If the
 * end has already passed, the player restarts it with the button.
 */
export class MaintainNoticeView extends BaseView {
  declare openArgs: Args
  override viewType = ViewType.TopView
  override isNeeded = true
  #endTime = 0

  override onInit(): void {
    this.onClick("panel/btnRefresh", () => mainGame.resetApp())
  }

  override onAfterOpen(): void {
    GameLoadingView.instance.close()
    const [withTime, text, , endTime = 0] = this.openArgs
    this.#endTime = withTime ? endTime : 0
    this.need("panel/text/view/content/txtDesc", Label).text = text
    // The text's height is known after the next layout.
    this.after(0, () => {
      this.need("panel/text").height = Math.min(this.need("panel/text/view/content").height + 16, MAX_TEXT_HEIGHT)
    })
    this.need("panel/time").active = this.#endTime > 0
    this.need("panel/btnRefresh").active = true
    if (!this.#endTime || this.#count() <= 0) return
    this.every(1, () => {
      if (this.#count() <= 0) mainGame.resetApp()
    })
  }

  /** Shows the remaining time and returns it in seconds. */
  #count(): number {
    const left = this.#endTime - TimeUtil.serverTime
    this.need("panel/time/txtTime", Label).text = TimeUtil.formatTimeForSecond(left)
    this.need("panel/btnRefresh").active = left <= ConfigGlobal.refresh_appear
    return left
  }
}
