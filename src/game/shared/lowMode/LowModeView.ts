/*
 * Runs the power-saving screen from one prefab instance, which is loaded in the constructor and
 * reused each time. `show` attaches the node, slows the frame rate, turns the interface camera off
 * and starts a timer that refreshes clock, battery and chapter. Slide events redraw the bar and,
 * far enough along, call `#leave`, which undoes those global changes. `isShow` keeps both from
 * running twice, so a new setting changed in `show` needs its counterpart in `#leave`.
 */
import { printLogErr } from "../../../base/log"
import { percent } from "../../../base/numbers"
import { ChapterType } from "../../../battle/enums"
import { cameraMgr } from "../../../core/cameraMgr"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { Camera } from "../../../engine/components/Camera"
import { EditBox } from "../../../engine/components/EditBox"
import { Label } from "../../../engine/components/Label"
import { Slider } from "../../../engine/components/Slider"
import { frame } from "../../../engine/frame"
import { type Node, NodeEvent } from "../../../engine/Node"
import { platform } from "../../../engine/platform"
import { sceneRoot } from "../../../engine/scene"
import { stage } from "../../../engine/stage"
import { stageName } from "../../../ui/text/stageName"
import { need } from "../../../ui/view/need"

declare global {
  interface Singletons {
    LowModeView: LowModeView
  }
}

/**
 * Seconds between two refreshes. `#batteryTime` grows by the same amount, so it stays in seconds
 * if this changes.
 */
const TICK = 5
const NAME = "LowModeView"
const BAR = { width: 582, height: 92 }
/** Slider progress up to which each ghost is shown. */
const ghosts = [0.2, 0.3, 0.45, 0.62]
/** Slider progress from which each hit effect is shown. */
const hits = [0.2, 0.354, 0.65]
/**
 * The player needn't reach the very end: progress 0.85 already leaves the screen.
 */
const UNLOCKED = 0.85

/**
 * The power-saving screen. The interface isn't drawn, the frame rate is lower and sound effects are off while the fight
 * continues. Sliding the bar to its end returns to the game.
 */
export class LowModeView {
  isShow = false
  #node!: Node
  #slider!: Slider
  #timer = 0
  /** Counts seconds until the next request for the battery level. */
  #batteryTime = 0
  #chapterId = 0

  constructor() {
    resourceMgr.loadWithRetries("ui/module/common/LowModeView", "prefab", ({ item }) => {
      if (item) this.#begin(nodeInstantiate.instantiate(item.asset))
      else printLogErr("the power-saving screen did not load")
    })
  }

  show(): void {
    // Until the prefab has loaded there is no node, and the call does nothing. It isn't repeated
    // once loading ends.
    if (this.isShow || !this.#node) return
    this.isShow = true
    EditBox.current?.blur()
    normalTimer.stop(this.#timer)
    this.#timer = normalTimer.start(TICK, -1, () => this.#tick())
    NativeToJs.GetBatteryRate()
    frame.rate = 30
    sceneRoot.addChild(this.#node)
    // The node is reused, so the bar, ghosts and runner still look as they did when the player
    // last left.
    this.#slider.progress = 0
    this.#showProgress()
    this.#showRunner(false)
    cameraMgr.uiCamera.enabled = false
    ISN("GameSetting").setLowMode(true)
    this.#showChapter()
    this.#tick()
    uiMgr.openFullScreenNum.add(NAME)
  }

  #begin(node: Node): void {
    this.#node = node
    this.#slider = need(node, "content/sliderUnlock", Slider)
    this.#slider.node.on(NodeEvent.Slide, this.#onSlide, this)
    // The resize event reports only later changes, so the first fit is made here.
    this.#fitToStage()
    stage.on("resize", this.#fitToStage, this)
  }

  #leave(): void {
    this.#node.removeFromParent()
    ISN("GameSetting").setLowMode(false)
    cameraMgr.uiCamera.enabled = true
    // Further slide events from the same drag now find `isShow` false and can't leave a second
    // time.
    this.isShow = false
    uiMgr.openFullScreenNum.delete(NAME)
    normalTimer.stop(this.#timer)
    frame.rate = platform.os === "ios" ? 45 : 60
    ISN("LoginModel").endRetryPause()
  }

  #tick(): void {
    const time = TimeUtil.ServerDate(TimeUtil.getTimestamp())
    this.#setText("content/txtTime", TimeUtil.formatDate(time, "hh:mm"))
    if (chapterDataCache.curChapterId !== this.#chapterId) this.#showChapter()
    // The check comes before the addition. Counting from 0, the 14th tick finds 65, requests the
    // level and goes on from 5, after which a request follows every 12 ticks, or 60 seconds.
    if (this.#batteryTime > 60) {
      this.#batteryTime -= 60
      NativeToJs.GetBatteryRate()
    }
    this.#batteryTime += TICK
    const rate = Number(NativeToJs.BatteryRate)
    this.#setText("charge/txtCharge", percent(Math.floor(rate)))
    // A rate of 50 gives a width of 30. The cap keeps the bar within its 60 units.
    need(this.#node, "charge/Bar").width = 60 * Math.min(rate / 100, 1)
  }

  #showChapter(): void {
    // In other chapter types the last main chapter's title stays. Its id stays too, so a differing
    // current id makes each tick try again.
    if (chapterDataCache.chapterType !== ChapterType.Main) return
    this.#chapterId = chapterDataCache.curChapterId
    const row = chapterDataCache.getChapterConfig(this.#chapterId)
    const name = row && stageName(row.level)
    if (name) this.#setText("content/title/txtChapter", `${name}  ${row.chapter} - ${row.section} `)
  }

  #onSlide(): void {
    this.#showProgress()
    this.#showRunner(true)
    if (this.isShow && this.#slider.progress >= UNLOCKED) this.#leave()
  }

  #showProgress(): void {
    const { progress, node } = this.#slider
    // At progress 0.4 the bar is 232.8 wide, the first two ghosts are gone and the first two
    // clouds are shown. Sliding back reverses this, since everything follows from the current
    // progress.
    need(node, "Bar").setSize(BAR.width * progress, BAR.height)
    for (const [i, at] of ghosts.entries()) need(node, `gost/${i}`).active = progress <= at
    for (const [i, at] of hits.entries()) need(node, `gostHit/${i}`).active = progress >= at
  }

  #showRunner(runs: boolean): void {
    const { node } = this.#slider
    need(node, "action_slider").active = runs
    need(node, "Handle/action_run").active = runs
    need(node, "Handle/action_idle").active = !runs
  }

  #setText(path: string, text: string): void {
    need(this.#node, path, Label).text = text
  }

  /** The screen isn't part of the interface's layout, so it follows the stage's size itself. */
  #fitToStage(): void {
    this.#node.setSize(stage.width, stage.height)
    // `orthoHeight` is half the visible height, so a stage 1280 high needs 640.
    need(this.#node, "camera", Camera).orthoHeight = stage.height / 2
  }
}
