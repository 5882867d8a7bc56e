/*
 * Counts down the time limit in whole seconds while the scene's game runs, and shows the rest as
 * text and as a bar. Reaching zero loses the game.
 */
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import { ProgressBar } from "../../../../engine/components/ProgressBar"
import { SmallGame } from "../../center/GameCenterDefine"
import { SceneGameView } from "../scene/SceneGameView"
import { LimitTime } from "./DevourGameDefine"
import { DevourGameMapScene } from "./DevourGameMapScene"

/** The devour game, with a time limit. */
export class DevourGameMapSceneView extends SceneGameView {
  override readonly scene = new DevourGameMapScene(this)
  override readonly game = SmallGame.Devour
  /** Seconds since `#secondsLeft` changed. */
  #time = 0
  #secondsLeft = LimitTime

  protected override updateGame(dt: number): void {
    super.updateGame(dt)
    if (this.scene.completeGame) return
    this.#time += dt
    if (this.#time < 1) return
    // Subtracting a second instead of resetting keeps the fraction: 1.02 becomes 0.02, so the
    // clock doesn't drift with the frame rate.
    this.#time--
    this.#secondsLeft--
    this.need("time/txtTime", Label).text = TimeUtil.formatTimeForSecond(this.#secondsLeft)
    this.need("time/pbTime", ProgressBar).progress = this.#secondsLeft / LimitTime
    if (!this.#secondsLeft) this.lose()
  }
}
