import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import { ProgressBar } from "../../../../engine/components/ProgressBar"
import { SmallGame } from "../../center/GameCenterDefine"
import { SceneGameView } from "../scene/SceneGameView"
import { LimitTime } from "./DevourGameDefine"
import { DevourGameMapScene } from "./DevourGameMapScene"

/** Eat or be eaten, against the clock. */
export class DevourGameMapSceneView extends SceneGameView {
  override readonly scene = new DevourGameMapScene(this)
  override readonly game = SmallGame.Devour
  #time = 0
  #curTime = LimitTime

  protected override play(dt: number): void {
    super.play(dt)
    if (this.scene.completeGame) return
    this.#time += dt
    if (this.#time < 1) return
    this.#time--
    this.#curTime--
    this.need("time/txtTime", Label).text = TimeUtil.formatTimeForSecond(this.#curTime)
    this.need("time/pbTime", ProgressBar).progress = this.#curTime / LimitTime
    if (!this.#curTime) this.lose()
  }
}
