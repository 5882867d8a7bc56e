import { printLogErr } from "../base/log"
import { platform } from "../engine/platform"
import { leaveGame } from "../engine/shell"

declare global {
  var mainGame: MainGame
}

/** The states of login and connection. The order matters: heartbeats are sent from `EnterLoading` on. */
export enum GameState {
  WaitLogin = 0,
  LoginCentering = 1,
  Logining = 2,
  Disconnect = 3,
  Reconnecting = 4,
  EnterLoading = 5,
  Runing = 6,
}

/** The state of the game. */
export class MainGame {
  state = GameState.WaitLogin
  /** Whether the main screen has opened since the start. */
  enterGame = false
  /** The frames per second that the device could process, at most 60. */
  fps = 0

  exitApp(): void {
    printLogErr("fffffffffffffffffff")
    leaveGame()
  }

  /** Restarts the game from the boot screen. */
  resetApp(): void {
    platform.restart()
  }
}
