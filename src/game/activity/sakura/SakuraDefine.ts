import { event } from "../../../base/event"

/** On `normalEvent`. */
export const ActivitySakuraEvent = {
  /** The server has told which puzzles are open. */
  OnSakuraGameLevelUpdate: event("OnSakuraGameLevelUpdate"),
  /** A puzzle has opened that the player hasn't seen, or all have been seen. */
  OnSakuraGameNewLevelUpdate: event("OnSakuraGameNewLevelUpdate"),
  OnSakuraGameStart: event("OnSakuraGameStart"),
  OnSakuraGameReset: event("OnSakuraGameReset"),
  OnSakuraGameViewInit: event("OnSakuraGameViewInit"),
}
