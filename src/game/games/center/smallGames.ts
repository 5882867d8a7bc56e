import type { Opening } from "../../../ui/view/enterViews"
import { SmallGame } from "./GameCenterDefine"

interface Entry {
  id: SmallGame
  /** Name of the folder in `games/small` and of the script. */
  folder: string
  opening: Opening
}

/** The rows of `Gamecentre` that start a game. All other rows are videos. */
export const smallGames: readonly Entry[] = [
  { id: SmallGame.Jumping, folder: "jumping", opening: ["JumpingView", 1] },
  { id: SmallGame.Merge, folder: "merge", opening: ["ComposeGameMapSceneView"] },
  { id: SmallGame.Runner, folder: "runner", opening: ["RunningGameMapSceneView"] },
  { id: SmallGame.Tower, folder: "tower", opening: ["TowerGameMapSceneView"] },
  { id: SmallGame.Hide, folder: "hide", opening: ["HideGameView"] },
  { id: SmallGame.Devour, folder: "devour", opening: ["DevourGameMapSceneView"] },
  { id: SmallGame.Snake, folder: "snake", opening: ["SnakeView", 1] },
]
