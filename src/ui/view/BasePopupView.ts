import { cameraMgr } from "../../core/cameraMgr"
import { frame } from "../../engine/frame"
import { cloneNode } from "../../engine/Prefab"
import { quickTaps } from "../../engine/quickTaps"
import { BaseView } from "./BaseView"

/** Frames after opening in which taps outside are ignored, so that the tap that opened the view can't close it. */
const IGNORED_FRAMES = 5

/** A small window over the screen. A tap beside it closes it. */
export abstract class BasePopupView extends BaseView {
  protected isClick = false
  #openedAt = Number.POSITIVE_INFINITY

  protected override _openViewInit(): void {
    super._openViewInit()
    const block = cloneNode(cameraMgr.block)
    this.node.addChild(block, 0)
    block.active = true
    this.onClick(block, () => {
      if (uiMgr.isOpenGuide) this.close()
      else if (frame.count - this.#openedAt >= IGNORED_FRAMES) {
        quickTaps.ignoreNext()
        this.isClick = true
      }
    })
  }

  override onAfterOpen(): void {
    this.#openedAt = frame.count
    // Drops a tap from before this opening, which would close the view at once.
    this.isClick = false
  }

  override onUpdate(_dt: number): void {
    if (!this.isClick) return
    this.isClick = false
    this.close()
  }
}
