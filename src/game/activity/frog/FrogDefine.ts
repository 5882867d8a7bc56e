import { Texts } from "../../../../build/generated/texts"
import { event } from "../../../base/event"

/** `isNewBest` is 0 or 1. */
type Scored = [score: number, best: number, isNewBest: number]

/** Events on `normalEvent`. */
export const ActivityFrogEvent = {
  /** `hasNewLevel` has changed. */
  OnFrogGameNewLevelUpdate: event("OnFrogGameNewLevelUpdate"),
  /** The levels, best scores and hammer of the hammer game were received. */
  OnTangMoleInfoBack: event("OnTangMoleInfoBack"),
  /** The player has selected a level. */
  OnTangMoleLevelUpdate: event("OnTangMoleLevelUpdate"),
  /** The state of the hammer game has arrived, or the player has chosen another hammer. */
  OnTangMoleHammerUpdate: event("OnTangMoleHammerUpdate"),
  /** The server has accepted the start of a run. */
  OnTangMoleGameStart: event("OnTangMoleGameStart"),
  /** A dialog over the game has closed, and the game continues. */
  OnTangMoleGameContinue: event("OnTangMoleGameContinue"),
  /** The announcement of the skill is over. */
  OnTangMoleAfterSkill: event("OnTangMoleAfterSkill"),
  /** The announcement of a boss is over. */
  OnTangMoleAfterBoss: event("OnTangMoleAfterBoss"),
  /** The server has confirmed the result of a hammer game. */
  OnTangMoleGameResult: event<Scored>("OnTangMoleGameResult"),
  /** The best result of the frog's flight has arrived. */
  OnFlappyFrogInfoUpdate: event<[best: number]>("OnFlappyFrogInfoUpdate"),
  /** The server has confirmed the result of a flight. */
  OnFlappyFrogGameResult: event<Scored>("OnFlappyFrogGameResult"),
}

/** The games that `ActivityFrogGameGuideView` explains. */
export enum FrogGuide {
  Hammer = 1,
  Flying = 2,
}

/** Goods of the frog festival that the code refers to. */
export enum FrogGoods {
  /** Pays for draws. */
  Ticket = 1145,
  /** Received with each draw. Gives experience for the pass. */
  PassItem = 1146,
  /** Pays in the store. */
  Coin = 1149,
  /** Received from golden eggs. Also pays in the store. */
  Shell = 1150,
}

/** Storage key of the round whose store the player has opened. */
export const STORE_SEEN = "ActivityFrogStoreRed"

/** The name of the pass's experience. */
export const FROG_POINTS = Texts.FrogPoints
