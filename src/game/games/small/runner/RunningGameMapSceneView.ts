import type { Point } from "../../../../base/V2"
import { ProgressBar } from "../../../../engine/components/ProgressBar"
import { UILabel } from "../../../../ui/text/UILabel"
import { SmallGame } from "../../center/GameCenterDefine"
import { SceneGameView } from "../scene/SceneGameView"
import { levelLength, maxLevel } from "./RunningGameDefine"
import { RunningGameMapScene } from "./RunningGameMapScene"

/** The run, with how strong the squad is and how far it has come. */
export class RunningGameMapSceneView extends SceneGameView {
  override readonly scene = new RunningGameMapScene(this)
  override readonly game = SmallGame.Runner

  protected override play(dt: number): void {
    super.play(dt)
    this.need("way/pbWay", ProgressBar).progress = this.scene.curDistance / ((maxLevel + 1) * levelLength)
  }

  showStrength(): void {
    this.need("way/txtTotal", UILabel).text = this.scene.totalRoleLevel
  }

  /** Only sideways. */
  protected override steer({ x }: Readonly<Point>): void {
    super.steer({ x, y: 0 })
  }
}
