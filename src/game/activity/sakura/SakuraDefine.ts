import { Texts } from "../../../../build/generated/texts"
import { event } from "../../../base/event"

/** Emitted on `normalEvent`. */
export const ActivitySakuraEvent = {
  /** The list of open puzzles has arrived. With the argument 1: the player has selected a puzzle. */
  OnSakuraGameLevelUpdate: event<[selected?: 1]>("OnSakuraGameLevelUpdate"),
  /** The mark for a new puzzle was set or removed. */
  OnSakuraGameNewLevelUpdate: event("OnSakuraGameNewLevelUpdate"),
  /** The server has started a puzzle. */
  OnSakuraGameStart: event("OnSakuraGameStart"),
  /** The player has confirmed to restart the puzzle. */
  OnSakuraGameReset: event("OnSakuraGameReset"),
  /** The player has closed the window that follows a solved puzzle. */
  OnSakuraGameViewInit: event("OnSakuraGameViewInit"),
}

/** The questions of `ActivitySakuraGameConfirmView`. */
export enum PuzzleQuestion {
  Leave = 1,
  Restart = 2,
}

/** The `gtid` of the festival's currencies. */
export enum SakuraGoods {
  Ticket = 1911,
  Coin = 1912,
  /** Each draw on the wheel gives one. It can be exchanged for experience of the pass. */
  PassItem = 1913,
}

/** The name of the pass's experience. */
export const BLOSSOM_POINTS = Texts.PointsOfBlossoms

/** Storage key for the round whose store the player has opened. */
export const STORE_SEEN = "ActivitySakuraStoreRed"
