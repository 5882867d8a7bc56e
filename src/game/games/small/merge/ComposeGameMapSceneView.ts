import { SmallGame } from "../../center/GameCenterDefine"
import { SceneGameView } from "../scene/SceneGameView"
import { ComposeGameMapScene } from "./ComposeGameMapScene"

/** The merge game: the stick leads the player to others of the same level. */
export class ComposeGameMapSceneView extends SceneGameView {
  override readonly scene = new ComposeGameMapScene(this)
  override readonly game = SmallGame.Merge
}
