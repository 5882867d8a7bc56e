import { Texts } from "../../../../build/generated/texts"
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

/** Goods of the blossom festival with a meaning of their own. */
export enum SakuraGoods {
  Ticket = 1911,
  Coin = 1912,
  /** Comes with each wish, and brings the pass experience. */
  PassItem = 1913,
}

/** What the experience of its pass is called. */
export const BLOSSOM_POINTS = Texts.PointsOfBlossoms

/** Where the device remembers the store that the player has looked at. */
export const STORE_SEEN = "ActivitySakuraStoreRed"
