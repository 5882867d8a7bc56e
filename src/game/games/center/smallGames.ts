import type { Opening } from "../../../ui/view/enterViews"
import { SmallGame } from "./GameCenterDefine"

interface Entry {
  id: SmallGame
  /** Its folder, after which its script is named. */
  folder: string
  opening: Opening
}

/** What each row of `Gamecentre` starts. All others are ads. */
export const smallGames: readonly Entry[] = [
  { id: SmallGame.Jumping, folder: "jumping", opening: ["JumpingView", 1] },
  { id: SmallGame.Merge, folder: "merge", opening: ["ComposeGameMapSceneView"] },
  { id: SmallGame.Runner, folder: "runner", opening: ["RunningGameMapSceneView"] },
  { id: SmallGame.Tower, folder: "tower", opening: ["TowerGameMapSceneView"] },
  { id: SmallGame.Hide, folder: "hide", opening: ["HideGameView"] },
  { id: SmallGame.Devour, folder: "devour", opening: ["DevourGameMapSceneView"] },
  { id: SmallGame.Snake, folder: "snake", opening: ["SnakeView", 1] },
]
