import { event } from "../../../base/event"

/** On `normalEvent`: what is known of the games' rewards has changed. */
export const GameCenterDefine = {
  GameCenterInfoUpdate: event("GameCenterInfoUpdate"),
}

/** The ids by which table and server know the small games. */
export enum SmallGame {
  Jumping = 1,
  Merge = 2,
  Runner = 3,
  Snake = 4,
  Tower = 5,
  Hide = 6,
  Devour = 7,
}
