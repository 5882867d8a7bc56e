import { printLogErr } from "../base/log"
import { platform } from "../engine/platform"
import { leaveGame } from "../engine/shell"

declare global {
  var mainGame: MainGame
}

/** How far the player has come. The order counts: the heartbeat runs from `EnterLoading` on. */
export enum GameState {
  WaitLogin = 0,
  LoginCentering = 1,
  Logining = 2,
  Disconnect = 3,
  Reconnecting = 4,
  EnterLoading = 5,
  Runing = 6,
}

/** Where the player is, from the login to the running game. */
export class MainGame {
  state = GameState.WaitLogin
  /** True for the rest of the run once the main view has shown. */
  enterGame = false
  /** How many frames a second the work would allow, at most 60. */
  fps = 0

  exitApp(): void {
    printLogErr("fffffffffffffffffff")
    leaveGame()
  }

  /** Starts the script machine again. */
  resetApp(): void {
    platform.restart()
  }
}
