/*
 * Connects the runner scene to its panel. Progress is read from the scene on each update, while
 * the strength label changes only when the scene calls `showStrength`. Steering passes through
 * here and loses its vertical part.
 */
import type { Point } from "../../../../base/V2"
import { ProgressBar } from "../../../../engine/components/ProgressBar"
import { UILabel } from "../../../../ui/text/UILabel"
import { SmallGame } from "../../center/GameCenterDefine"
import { SceneGameView } from "../scene/SceneGameView"
import { levelLength, maxLevel } from "./RunningGameDefine"
import { RunningGameMapScene } from "./RunningGameMapScene"

/** The runner game, with the strength and the progress of the squad. */
export class RunningGameMapSceneView extends SceneGameView {
  override readonly scene = new RunningGameMapScene(this)
  override readonly game = SmallGame.Runner

  protected override updateGame(dt: number): void {
    super.updateGame(dt)
    // The scene declares the win at this same total, 9000, so a distance of 4500 shows half a bar.
    this.need("way/pbWay", ProgressBar).progress = this.scene.curDistance / ((maxLevel + 1) * levelLength)
  }

  showStrength(): void {
    this.need("way/txtTotal", UILabel).text = this.scene.totalRoleLevel
  }

  /** The player only steers sideways. */
  protected override steer({ x }: Readonly<Point>): void {
    super.steer({ x, y: 0 })
  }
}
