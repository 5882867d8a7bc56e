import { Texts } from "../../../../build/generated/texts"
import { event } from "../../../base/event"

type Scored = [score: number, best: number, isNewBest: number]

/** On `normalEvent`. */
export const ActivityFrogEvent = {
  /** A level of the hammer game has opened that the player hasn't seen, or all have been seen. */
  OnFrogGameNewLevelUpdate: event("OnFrogGameNewLevelUpdate"),
  /** Levels, best scores and the hammer have been told. */
  OnTangMoleInfoBack: event("OnTangMoleInfoBack"),
  OnTangMoleLevelUpdate: event("OnTangMoleLevelUpdate"),
  OnTangMoleHammerUpdate: event("OnTangMoleHammerUpdate"),
  OnTangMoleGameStart: event("OnTangMoleGameStart"),
  /** A dialog over the game has closed. */
  OnTangMoleGameContinue: event("OnTangMoleGameContinue"),
  OnTangMoleAfterSkill: event("OnTangMoleAfterSkill"),
  OnTangMoleAfterBoss: event("OnTangMoleAfterBoss"),
  OnTangMoleGameResult: event<Scored>("OnTangMoleGameResult"),
  OnFlappyFrogInfoUpdate: event<[best: number]>("OnFlappyFrogInfoUpdate"),
  OnFlappyFrogGameResult: event<Scored>("OnFlappyFrogGameResult"),
}

/** Goods of the frog festival with a meaning of their own. */
export enum FrogGoods {
  Ticket = 1145,
  /** Comes with each draw, and brings the pass experience. */
  PassItem = 1146,
  Coin = 1149,
  /** Out of golden eggs; the store takes it too. */
  Shell = 1150,
}

/** A result comes while the player still taps: it stays for so long at least. */
export const READ_SECONDS = 0.8

/** Where the device remembers the store that the player has looked at. */
export const STORE_SEEN = "ActivityFrogStoreRed"

/** What the experience of its pass is called. */
export const FROG_POINTS = Texts.FrogPoints
