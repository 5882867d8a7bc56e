import { event } from "../../../base/event"

/** Events on `normalEvent`. */
export const GameCenterDefine = {
  /** The rewards of the small games have changed. */
  GameCenterInfoUpdate: event("GameCenterInfoUpdate"),
}

/** Ids of the small games, in the table `Gamecentre` and in messages. */
export enum SmallGame {
  Jumping = 1,
  Merge = 2,
  Runner = 3,
  Snake = 4,
  Tower = 5,
  Hide = 6,
  Devour = 7,
}
