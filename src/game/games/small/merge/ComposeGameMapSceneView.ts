import { SmallGame } from "../../center/GameCenterDefine"
import { SceneGameView } from "../scene/SceneGameView"
import { ComposeGameMapScene } from "./ComposeGameMapScene"

/** The merge game. The player walks up to characters of the same level to merge with them. */
export class ComposeGameMapSceneView extends SceneGameView {
  override readonly scene = new ComposeGameMapScene(this)
  override readonly game = SmallGame.Merge
}
